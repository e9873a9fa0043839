import { expect, it } from 'vitest';
import { openScreen } from '../../testing/screen';
import { PromocionDestacadaComponent } from './promocion-destacada.component';

it.each([
  [{ id: 1, descripcion: 'Dos por uno' }, true],
  [{ id: null, descripcion: null, imagenPromocion: null }, false],
  [null, false],
])('the promotion %j opens its sheet: %s', async (promocion, open) => {
  const { ctrl, answer } = await openScreen(PromocionDestacadaComponent);
  await answer('/publico/promociones/destacada', promocion);
  expect(ctrl.abierto).toBe(open);
});
