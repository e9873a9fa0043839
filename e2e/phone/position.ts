import { Phone, Refusal, StandIn } from './phone';

/** Where the test's browser is. One that doesn't tell is a phone whose location service is off. */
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
