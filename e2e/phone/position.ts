import { Phone, Refusal, StandIn } from './phone';

/** Returns the position of the test's browser. If the browser gives none, the phone's location service counts as switched off. */
export const position = (phone: Phone): Record<string, StandIn> => ({
  'Geolocation.getCurrentPosition': async () => {
    if (!(await phone.ask('ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION')))
      throw new Refusal('Location permission request was denied.', 'OS-PLUG-GLOC-0003');
    const coords = await phone.page.evaluate(
      () =>
        new Promise<object | undefined>((resolve) =>
          navigator.geolocation.getCurrentPosition(
            ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
            () => resolve(undefined),
          ),
        ),
    );
    if (!coords) throw new Refusal('Location services are not enabled.', 'OS-PLUG-GLOC-0007');
    return { timestamp: Date.now(), coords };
  },
});
