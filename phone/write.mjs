import { MobileProject } from '@trapezedev/project';
import { execFileSync } from 'node:child_process';
import { appendFileSync, cpSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import config from '../capacitor.config.ts';
import { android, colours, ios } from './native.mjs';

process.env.VERBOSE = 'false';

const { version } = JSON.parse(readFileSync('package.json', 'utf8'));
/** The stores require a number that increases with each version: 10.7.0 becomes 100700. */
const build = version.split('.').reduce((number, part) => number * 100 + Number(part), 0);

const run = (script, ...args) => execFileSync(process.execPath, [script, ...args], { stdio: ['ignore', 'ignore', 'inherit'] });
const cap = (...args) => run('node_modules/@capacitor/cli/bin/capacitor', ...args);

/** Replaces text in a generated file. It fails if a newer generator no longer writes that text. */
function edit(file, pattern, replacement) {
  const text = readFileSync(file, 'utf8');
  if (!pattern.test(text)) throw new Error(`${file} has no ${pattern}`);
  writeFileSync(file, text.replace(pattern, replacement));
}

async function change(platform, how) {
  const project = new MobileProject('.', { android: { path: 'android' }, ios: { path: 'ios/App' }, enableIos: platform === 'ios' });
  await project.load();
  await how(project[platform]);
  await project.commit();
}

async function writeAndroid() {
  cap('add', 'android');
  cpSync('phone/android', 'android/app/src/main/res', { recursive: true });
  // The page for phones whose web view is too old for the application. Only for Android: an iPhone would show it after every
  // link to an external page.
  const page = readFileSync('phone/actualizar.html', 'utf8').replace('MINIMUM', config.android.minWebViewVersion);
  writeFileSync('android/app/src/main/assets/public/actualizar.html', page);
  edit('android/app/src/main/assets/capacitor.config.json', /^\{/, '{ "server": { "errorPath": "actualizar.html" },');
  edit('android/variables.gradle', /minSdkVersion = \d+/, `minSdkVersion = ${android.minSdkVersion}`);
  edit('android/app/build.gradle', /versionCode \d+(\s+)versionName ".*"/, `versionCode ${build}$1versionName "${version}"`);
  // This colour shows behind the status bar if the web view is too old to draw there.
  edit(
    'android/app/src/main/res/values/styles.xml',
    /<item name="android:background">@null<\/item>/,
    `$&\n        <item name="android:windowBackground">${colours.splash}</item>`,
  );
  const activity = `android/app/src/main/java/${config.appId.replaceAll('.', '/')}/MainActivity.java`;
  edit(
    activity,
    /^import com.getcapacitor.BridgeActivity;\s+public class MainActivity extends BridgeActivity \{\s*\}/m,
    readFileSync('phone/MainActivity.java', 'utf8'),
  );
  await change('android', (project) => {
    const manifest = project.getAndroidManifest();
    manifest.setAttrs('manifest/application', android.applicationAttributes);
    for (const name of android.permissions)
      manifest.injectFragment('manifest', `<uses-permission android:name="android.permission.${name}" />`);
    for (const [parent, elements] of Object.entries(android.manifest))
      elements.forEach((element) => manifest.injectFragment(parent, element));
  });
}

async function writeIos() {
  // The code scanner needs CocoaPods. At first the shell command `true`, which does nothing, runs in place of `pod`, so that nothing is
  // installed before the deployment target is set.
  process.env.CAPACITOR_COCOAPODS_PATH = 'true';
  cap('add', 'ios', '--packagemanager', 'CocoaPods');
  delete process.env.CAPACITOR_COCOAPODS_PATH;
  edit('ios/App/Podfile', /platform :ios, '.*'/, `platform :ios, '${ios.deploymentTarget}'`);
  edit('ios/App/App.xcodeproj/project.pbxproj', /(IPHONEOS_DEPLOYMENT_TARGET = ).*;/g, `$1${ios.deploymentTarget};`);
  edit('ios/App/App/AppDelegate.swift', /\/\/ Override point for customization.*/, 'keepDataOutOfBackups()\n        cacheNoRequests()');
  edit('ios/App/App/SceneDelegate.swift', /var window: UIWindow\?/, '$&\n    var cover: UIWindow?');
  for (const file of ['AppDelegate.swift', 'SceneDelegate.swift']) appendFileSync(`ios/App/App/${file}`, readFileSync(`phone/ios/${file}`));
  cpSync('phone/ios/PrivacyInfo.xcprivacy', 'ios/App/App/PrivacyInfo.xcprivacy');
  await change('ios', async (project) => {
    await project.setVersion('App', null, version);
    await project.setBuild('App', null, build);
    await project.updateInfoPlist('App', null, ios.info);
    for (const configuration of ['Debug', 'Release']) await project.addEntitlements('App', configuration, ios.entitlements);
    await project.addFile('App/PrivacyInfo.xcprivacy');
  });
  cap('update', 'ios');
}

for (const folder of ['android', 'ios']) rmSync(folder, { recursive: true, force: true });
await writeAndroid();
await writeIos();
run(
  'phone/node_modules/@capacitor/assets/bin/capacitor-assets',
  ...['generate', '--android', '--ios', '--assetPath', 'phone/pictures'],
  ...['--iconBackgroundColor', colours.icon, '--iconBackgroundColorDark', colours.icon],
  ...['--splashBackgroundColor', colours.splash, '--splashBackgroundColorDark', colours.splash],
);
console.log('Written: android/ for Android Studio, ios/App/App.xcworkspace for Xcode');
