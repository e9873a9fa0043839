import { Phone, Refusal, StandIn } from './phone';

/** Stand-ins for the plug-ins of the device itself: its bars, keyboard, clipboard, description and push notifications. */
export const device = (phone: Phone): Record<string, StandIn> => {
  const { isIOS, seen } = phone;
  const only = (system: boolean) => {
    if (!system) throw new Refusal('not implemented', 'UNIMPLEMENTED');
  };
  return {
    'App.exitApp': () => {
      only(!isIOS);
      seen.push('exit');
    },
    'App.getState': () => ({ isActive: phone.isActive }),
    'SplashScreen.hide': () => undefined,
    'StatusBar.show': () => undefined,
    // An iPhone has only the status bar, whatever `bar` says.
    'SystemBars.setStyle': ({ style, bar }: { style: string; bar: keyof Phone['bars'] }) =>
      void (phone.bars[isIOS ? 'StatusBar' : bar] = style),
    'ScreenReader.isEnabled': () => ({ value: false }),
    'Keyboard.setAccessoryBarVisible': () => only(isIOS),
    'Clipboard.write': ({ string }) => void seen.push(`copied ${string}`),
    'Device.getId': () => ({ identifier: 'a1b2c3d4e5f60718' }),
    'Device.getInfo': () => ({
      model: isIOS ? 'iPhone14,5' : 'Pixel 8',
      platform: phone.system,
      operatingSystem: phone.system,
      osVersion: isIOS ? '16.7' : '14',
      manufacturer: isIOS ? 'Apple' : 'Google',
      isVirtual: false,
    }),
    'FirebaseMessaging.requestPermissions': () => ({ receive: phone.permits ? 'granted' : 'denied' }),
    'FirebaseMessaging.getToken': () => {
      const token = { token: 'push-token' };
      if (!isIOS) return token;
      // On iOS, Firebase needs a token from Apple first: this call fails, and the token comes later as an event.
      void phone.tell('FirebaseMessaging', 'tokenReceived', token, { kept: true });
      throw new Refusal('No APNS token specified before fetching FCM Token');
    },
    'FirebaseMessaging.subscribeToTopic': () => undefined,
  };
};
