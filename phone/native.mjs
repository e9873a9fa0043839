import { SETTINGS } from '../src/settings.ts';

const linkHosts = Object.values(SETTINGS.links);

/** Settings that the Android project needs in addition to the generated ones. The files of `phone/android/` become its resources. */
export const android = {
  /** The in-app browser requires this version. */
  minSdkVersion: 26,
  // The contacts plug-in requests reading and writing together, so both are needed.
  permissions: ['CAMERA', 'ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'READ_CONTACTS', 'WRITE_CONTACTS', 'POST_NOTIFICATIONS'],
  applicationAttributes: {
    'android:allowBackup': 'false',
    // Otherwise another application could put its screen into our task, where it looks like ours.
    'android:taskAffinity': '',
    'android:fullBackupContent': 'false',
    'android:dataExtractionRules': '@xml/data_extraction_rules',
  },
  /** Elements to add to the manifest, by their parent element. */
  manifest: {
    manifest: [
      '<uses-feature android:name="android.hardware.camera" android:required="false" />',
      `<queries>${['https', 'tel', 'mailto'].map((scheme) => `<intent><action android:name="android.intent.action.VIEW" /><data android:scheme="${scheme}" /></intent>`).join('')}</queries>`,
    ],
    'manifest/application': [
      '<meta-data android:name="com.google.mlkit.vision.DEPENDENCIES" android:value="barcode_ui" />',
      '<meta-data android:name="com.google.firebase.messaging.default_notification_icon" android:resource="@drawable/notice" />',
    ],
    'manifest/application/activity': linkHosts.map(
      (host) => `<intent-filter android:autoVerify="true">
        <action android:name="android.intent.action.VIEW" />
        <category android:name="android.intent.category.DEFAULT" />
        <category android:name="android.intent.category.BROWSABLE" />
        <data android:scheme="https" android:host="${host}" />
      </intent-filter>`,
    ),
  },
};

const position = 'Usamos tu ubicación para mostrarte los cajeros y las filiales más cercanos.';

/** The same for iOS. The Swift files of `phone/ios/` are appended to the generated ones. */
export const ios = {
  /** Older versions of iOS can't run the scripts of the build. */
  deploymentTarget: '16.4',
  info: {
    CFBundleDevelopmentRegion: 'es',
    NSCameraUsageDescription: 'Usamos la cámara para leer códigos, fotografiar documentos y verificar tu identidad.',
    NSMicrophoneUsageDescription: 'La verificación de identidad por video puede usar el micrófono.',
    NSPhotoLibraryUsageDescription: 'Usamos tus fotos para que elijas la imagen que querés enviarnos.',
    NSPhotoLibraryAddUsageDescription: 'Guardamos en tus fotos las imágenes que elijas conservar.',
    NSLocationWhenInUseUsageDescription: position,
    NSLocationAlwaysAndWhenInUseUsageDescription: position,
    NSContactsUsageDescription: 'Usamos tus contactos para que elijas a quién enviarle o pedirle dinero.',
    UIBackgroundModes: ['remote-notification'],
  },
  entitlements: {
    'aps-environment': 'production',
    'com.apple.developer.associated-domains': linkHosts.map((host) => `applinks:${host}`),
  },
};

export const colours = { icon: '#ffffff', splash: '#14213d' };
