/*
 * Defines the navigation states of the top-up flow, from the choice of company to the
 * confirmation. The screens load their code through dynamic imports and pass the data along in the
 * carga parameter. The state names are also used by the controllers when they navigate, so a
 * renamed state must be changed there too.
 */
import { branch, screen } from '../core/navigation/states';
import type { Carga, CargaParams } from './carga';

const inicio = 'banca.cargavirtual.inicio';
const cargar = () => import('./cargar.ctrl').then((m) => m.CargarCtrl);
/**
 * Builds a state for the shared form. Because nueva is preset by the state, callers navigate with
 * carga alone and choose the variant by the state's name. The confirmation has no preset, so the
 * form passes nueva to it explicitly.
 */
const formulario = (url: string, nueva: boolean) => screen<CargaParams>(url, cargar).needs('carga', inicio).preset({ nueva });

export const cargaVirtualStates = {
  'banca.cargavirtual': branch('/cargavirtual', () => import('../shared/adhesiones/tarjeta-debito').then((m) => m.ConTarjetaComponent)),
  'banca.cargavirtual.inicio': screen('/', () => import('./carga-virtual.ctrl').then((m) => m.CargaVirtualCtrl)),
  'banca.cargavirtual.listado': screen<{ carga: Carga }>('/listado', () =>
    import('./listado-cargas.ctrl').then((m) => m.ListadoCargasCtrl),
  ).needs('carga', inicio),
  'banca.cargavirtual.cargar': formulario('/cargar', false),
  'banca.cargavirtual.adhesionCarga-nueva': formulario('/adherir/detalle', true),
  'banca.cargavirtual.adhesionCarga': formulario('/adherir', true),
  'banca.cargavirtual.adhesionCarga-detalle': screen<CargaParams>('/adherir/detalle', () =>
    import('./detalle-carga.ctrl').then((m) => m.DetalleCargaCtrl),
  ).needs('carga', inicio),
};
