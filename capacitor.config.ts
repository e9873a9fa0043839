import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'example.bancoorvalenta.movil',
  appName: 'Banco Orvalenta',
  webDir: 'www',
  plugins: {
    // The application hides the picture itself, once the login screen stands.
    SplashScreen: { launchAutoHide: false },
    FirebaseMessaging: { presentationOptions: ['alert', 'badge', 'sound'] },
  },
};

export default config;
