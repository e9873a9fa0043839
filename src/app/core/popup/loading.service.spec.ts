import { expect, it } from 'vitest';
import { LoadingService } from './loading.service';

it('a download that has ended leaves a request covered, and a change of screen nothing of the last one', () => {
  const loading = new LoadingService();
  const answered = loading.show();
  const downloaded = loading.show('Descargando...', 15_000);
  expect(loading.text).toBe('Descargando...');
  downloaded();
  expect([loading.visible, loading.text]).toEqual([true, '']);
  answered();
  expect(loading.visible).toBe(false);
  loading.show();
  loading.changingScreen = true;
  loading.changingScreen = false;
  expect(loading.visible).toBe(false);
});
