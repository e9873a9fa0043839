/*
 * Declares the states of a cash request, from the pictures through the form and the detail to the
 * result, each screen loaded on demand. The states after the first declare what they need and name
 * the first one beside it.
 */
import { screen } from '../core/navigation/states';
import type { Datos } from './solicitud';

/**
 * Two states share this component and its address; the screen tells them apart by whether `datos`
 * already has the front picture.
 */
const fotos = () => import('./fotos.ctrl').then((m) => m.RetiroDineroDocCtrl);
const INICIO = 'retiroDineroDigDoc';
type Params = { datos: Datos };

/** No other screen opens this flow: it starts only with the address of its first screen. */
export const retiroDineroStates = {
  retiroDineroDigDoc: screen('/retiro-dinero-digDoc', fotos),
  'retiro-dinero-digDorso': screen<Params>('/retiro-dinero-digDoc', fotos).needs('datos', INICIO),
  'retiro-dinero-solicitud': screen<Params>('/retiroDinero', () => import('./formulario.ctrl').then((m) => m.RetiroDineroCtrl)).needs(
    'datos',
    INICIO,
  ),
  'retiro-dinero-detalle': screen<Params>('/retiro-dinero-detalle', () => import('./detalle.ctrl').then((m) => m.RetiroDetalleCtrl)).needs(
    'datos',
    INICIO,
  ),
  'retiro-dinero-final': screen<{ resultado: { error?: string } }>('/retiro-dinero-final', () =>
    import('./final.ctrl').then((m) => m.RetiroFinalCtrl),
  ).needs('resultado', INICIO),
};
