import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'example.bancoorvalenta.movil',
  appName: 'Banco Orvalenta',
  webDir: 'www',
  // Older web views can't run the scripts of the build.
  android: { minWebViewVersion: 111 },
  plugins: {
    // Sends requests through native code: the bank rejects those of pages with another origin, such as the page on a phone.
    CapacitorHttp: { enabled: true },
    // The application hides the splash screen itself (`start-up.ts`).
    SplashScreen: { launchAutoHide: false },
    // White symbols in the status bar, because the top of every screen is dark. `StatusBar` and `SystemBars` both need this setting,
    // because each sets the colour again after some events.
    StatusBar: { style: 'DARK' },
    SystemBars: { style: 'DARK' },
    // On iOS, the plug-in excludes this folder from backups. On Android, encryption would block every database if the keystore fails.
    CapacitorSQLite: { iosDatabaseLocation: 'Library/Database', androidIsEncryption: false },
    FirebaseMessaging: { presentationOptions: ['alert', 'badge', 'sound'] },
  },
};

export default config;
