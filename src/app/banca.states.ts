import { adhesionStates } from './adhesion/adhesion.states';
import { administracionUsuarioStates } from './administracion-usuario/administracion-usuario.states';
import { aliasStates } from './alias/alias.states';
import { autenticacionStates } from './autenticacion/autenticacion.states';
import { billeterasStates } from './billeteras/billeteras.states';
import { cajerosYSucursalesStates } from './cajeros-y-sucursales/cajeros-y-sucursales.states';
import { cargaVirtualStates } from './carga-virtual/carga-virtual.states';
import { celularWhatsappStates } from './celular-whatsapp/celular-whatsapp.states';
import { chancesStates } from './chances/chances.states';
import { chequesStates } from './cheques/cheques.states';
import { claveCajeroStates } from './clave-cajero-automatico/clave-cajero.states';
import { claveMovilStates } from './clave-movil/clave-movil.states';
import { contratarProductoStates } from './contratar-producto/contratar-producto.states';
import { branch } from './core/navigation/states';
import { cuentasStates } from './cuentas/cuentas.states';
import { debinStates } from './debin/debin.states';
import { descuentosStates } from './descuentos/descuentos.states';
import { dinvexaStates } from './dinvexa/dinvexa.states';
import { echeqStates } from './echeq/echeq.states';
import { feDeVidaStates } from './fe-de-vida/fe-de-vida.states';
import { inversionesStates } from './inversiones/inversiones.states';
import { mesaAyudaStates } from './mesa-de-ayuda/mesa-de-ayuda.states';
import { movimientosStates } from './movimientos/movimientos.states';
import { modoStates } from './modo/modo.states';
import { operacionesPreparadasStates } from './operaciones-preparadas/operaciones-preparadas.states';
import { pagoExcedentesStates } from './pago-excedentes/pago-excedentes.states';
import { pagoHaberesStates } from './pago-haberes/pago-haberes.states';
import { pagoProveedoresStates } from './pago-proveedores/pago-proveedores.states';
import { pagoServiciosStates } from './pago-servicios/pago-servicios.states';
import { plataformaComerciosStates } from './plataforma-comercios/plataforma-comercios.states';
import { plazoFijoStates } from './plazo-fijo/plazo-fijo.states';
import { prestamoStates } from './prestamo/prestamo.states';
import { primerIngresoStates } from './primer-ingreso/primer-ingreso.states';
import { promocionesStates } from './promociones/promociones.states';
import { programasStates } from './puntos-orvalenta/programas.states';
import { redStates } from './red-comercios/red.states';
import { registroOperacionStates } from './registro-operaciones/registro-operaciones.states';
import { resumenStates } from './resumen/resumen.states';
import { retiroChequeraStates } from './retiro-chequera/retiro-chequera.states';
import { segurosStates } from './seguros/seguros.states';
import { solicitudesStates } from './solicitudes/solicitudes.states';
import { tarjetasStates } from './tarjetas/tarjetas.states';
import { transferenciasStates } from './transferencias/transferencias.states';
import { turnosStates } from './turnos-filiales/turnos.states';
import { vepStates } from './vep/vep.states';

/**
 * The logged-in screens. After each screen, the code of the next ones in this list is downloaded in advance: so the home and
 * the most used features come first.
 */
export const bancaStates = {
  banca: branch('/banca', () => import('./core/menu/core.ctrl').then((m) => m.CoreCtrl)),
  ...cuentasStates,
  ...movimientosStates,
  ...transferenciasStates,
  ...pagoServiciosStates,

  ...adhesionStates,
  ...administracionUsuarioStates,
  ...aliasStates,
  ...autenticacionStates,
  ...billeterasStates,
  ...cajerosYSucursalesStates,
  ...cargaVirtualStates,
  ...celularWhatsappStates,
  ...chancesStates,
  ...chequesStates,
  ...claveCajeroStates,
  ...claveMovilStates,
  ...contratarProductoStates,
  ...debinStates,
  ...dinvexaStates,
  ...echeqStates,
  ...descuentosStates,
  ...feDeVidaStates,
  ...inversionesStates,
  ...mesaAyudaStates,
  ...modoStates,
  ...operacionesPreparadasStates,
  ...pagoExcedentesStates,
  ...pagoHaberesStates,
  ...pagoProveedoresStates,
  ...plataformaComerciosStates,
  ...plazoFijoStates,
  ...prestamoStates,
  ...primerIngresoStates,
  ...programasStates,
  ...promocionesStates,
  ...redStates,
  ...registroOperacionStates,
  ...resumenStates,
  ...retiroChequeraStates,
  ...segurosStates,
  ...solicitudesStates,
  ...tarjetasStates,
  ...turnosStates,
  ...vepStates,
};
