import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'example.bancoorvalenta.movil',
  appName: 'Banco Orvalenta',
  webDir: 'www',
  // Older ones can't read the build's scripts.
  android: { minWebViewVersion: 111 },
  plugins: {
    // The bank answers to applications, not to pages of another origin, which is what ours is on a phone.
    CapacitorHttp: { enabled: true },
    // The application hides the picture itself, once the login screen stands.
    SplashScreen: { launchAutoHide: false },
    // The clock stands on the dark bar at the top of every screen. Each of the two sets it anew after some events.
    StatusBar: { style: 'DARK' },
    SystemBars: { style: 'DARK' },
    // A folder of its own is kept out of the device's backups. Android would otherwise open none where its keystore fails.
    CapacitorSQLite: { iosDatabaseLocation: 'Library/Database', androidIsEncryption: false },
    FirebaseMessaging: { presentationOptions: ['alert', 'badge', 'sound'] },
  },
};

export default config;
