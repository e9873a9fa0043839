import type { Phone, StandIn } from './phone';

/** The application among the phone's others, and what the phone says of itself. */
export const device = (phone: Phone): Record<string, StandIn> => {
  const { isIOS, seen } = phone;
  let clipboard = '';
  return {
    'App.exitApp': () => void seen.push('exit'),
    'SplashScreen.hide': () => undefined,
    'StatusBar.setStyle': () => undefined,
    'StatusBar.show': () => undefined,
    'ScreenReader.isEnabled': () => ({ value: false }),
    'Keyboard.setAccessoryBarVisible': () => undefined,
    'Clipboard.write': ({ string }) => void (clipboard = string),
    'Clipboard.read': () => ({ type: 'text/plain', value: clipboard }),
    'Device.getId': () => ({ identifier: 'a1b2c3d4e5f60718' }),
    'Device.getInfo': () => ({
      model: isIOS ? 'iPhone14,5' : 'Pixel 8',
      platform: phone.system,
      operatingSystem: phone.system,
      osVersion: isIOS ? '17.4' : '14',
      manufacturer: isIOS ? 'Apple' : 'Google',
      isVirtual: false,
    }),
    'FirebaseMessaging.requestPermissions': () => ({ receive: phone.permits ? 'granted' : 'denied' }),
    'FirebaseMessaging.getToken': () => ({ token: 'push-token' }),
    'FirebaseMessaging.subscribeToTopic': () => undefined,
  };
};
