/*
 * Checks the last request of many operations, the one that carries them out or hands them on,
 * against answers that refuse it, get lost or come late. Each entry of `pasos` knows how to get
 * from the accounts home to the button that sends this request, and the loop at the end builds one
 * test from it. That test repeats the operation from the start for every answer, installs the
 * answer once the button is in reach, and then checks the message, the absence of a false success
 * or the number of requests. The helpers at the top are steps that several operations share.
 */
import { codigosValidos, dia, diaHabil, esHabil } from '../demo/ground';
import { comitentes } from '../demo/features/inversiones';
import { billeteraDe } from '../demo/features/modo/billetera';
import { CONTADOR } from '../demo/features/vep';
import { App, event, expect, test } from './app';

/**
 * Describes one operation to the loop at the end. `llegar` runs once per answer within the same
 * test, so it has to work again after earlier rounds and must stop before the last button, which
 * the loop presses itself.
 */
interface UltimoPaso {
  dni: string;
  /** Goes from the accounts home to the screen with the button that sends the last step. */
  llegar: (app: App) => Promise<void>;
  /**
   * The accessible name, matched exactly: "Firmar" doesn't find "Firmar 3 operaciones".
   */
  boton: string;
  /**
   * Used twice: to replace the answer to the last request, and to count how often it was sent.
   */
  path: string;
  /** Where the customer should check the operation after a lost answer, according to the error message. */
  consulta: string;
  /** The application doesn't read the answer, so an empty one is a success. */
  sinLeer?: true;
}

const pesos = (app: App) => app.page.getByLabel('parte entera').first().fill('1500');

/**
 * Stops at the verification screen, before any button there is pressed, because the entries go on
 * differently from it: some sign, one sends the transfer to the signers.
 */
async function transferir(app: App): Promise<void> {
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias');
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  await pesos(app);
  await app.tap('Continuar');
  await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
}

/**
 * Two buttons share the name, as case does not count in the first search: one belongs to the sheet
 * with the choice, the other sends the form on. Each is therefore looked up within its own
 * container.
 */
async function pagarA(app: App, beneficiario: string): Promise<void> {
  await app.tap('Agregar Beneficiario');
  await app.page.getByRole('checkbox', { name: beneficiario }).click();
  await app.page.locator('ion-modal .eleccion').getByRole('button', { name: 'continuar' }).click();
  await pesos(app);
  await app.page.locator('form').getByRole('button', { name: 'Continuar', exact: true }).click();
}

async function elegirEcheq(app: App, lista: string, estado: string, importe: string, accion: string): Promise<void> {
  await app.menu('Acceso a cheques electronicos', 'Cheques Electrónicos', 'Consulta y Gestión', lista);
  await app.choose('Elegí el Estado de los Echeq:', estado);
  // The amount picks out the cheque, and the action is then searched within its row, so a button
  // of the same name at another cheque isn't pressed.
  const echeq = app.page.locator('li.con-tilde', { hasText: importe });
  await echeq.locator('.fila').click();
  await echeq.getByRole('button', { name: accion }).click();
}

/**
 * Goes as far as the typed factor and does not send it. That leaves the sending button to the
 * loop, unlike `app.sign`, which the entries use when the signature itself has to go through.
 */
async function firmar(app: App, confirmar: string): Promise<void> {
  await app.tap(confirmar);
  await app.typeFactor();
}

/** Opens the wallet. The first time, the application asks whether to activate it on this device. */
async function abrirBilletera(app: App): Promise<void> {
  await app.menu('Acceso a MODO');
  const inicio = app.button('Desvincular billetera');
  const pregunta = app.page.locator('ion-alert');
  // `count` below doesn't wait, so one of the two has to be on the screen first; otherwise the
  // question could come up after it was judged absent.
  await expect(inicio.or(pregunta)).toBeVisible();
  if (await pregunta.count()) await app.dismiss('Si');
  await expect(inicio).toBeVisible();
}

const movimientos = 'Últimos Movimientos';
const preparadas = 'Operaciones Preparadas';
const registro = 'Registro de Operaciones';
const pagos = 'Acceso a tus pagos y compras';
/**
 * Many entries share this path, so what tells them apart is the way to it and the place named in
 * `consulta`.
 */
const firmarYActivar = '/privado/operaciones/firmarYActivar';

/**
 * The key becomes the start of the test's title. Several entries walk the same operation but stop
 * at a different request: a company's transfer appears as sending to the signers, as signature and
 * as activation.
 */
const pasos: Record<string, UltimoPaso> = {
  'a transfer, signed': {
    dni: '30111222',
    // The factor is typed but not sent: "Transferir" sends it, and signature and activation travel
    // in that one request.
    llegar: async (app) => {
      await transferir(app);
      await firmar(app, 'Continuar');
    },
    boton: 'Transferir',
    path: firmarYActivar,
    consulta: movimientos,
  },
  'a transfer, left to the signers': {
    dni: '20333444',
    llegar: transferir,
    boton: 'Enviar a la firma',
    path: '/privado/transferencias/orvalenta/propias/n',
    consulta: preparadas,
  },
  'a signature of several': {
    dni: '20333444',
    llegar: async (app) => {
      await transferir(app);
      await firmar(app, 'Firmar');
    },
    boton: 'Continuar',
    path: '/privado/operaciones/firmar',
    consulta: preparadas,
  },
  'an activation': {
    dni: '20333444',
    // Here the signature has to succeed, so `app.sign` completes it and the replaced answer meets
    // the activation alone.
    llegar: async (app) => {
      await transferir(app);
      await app.tap('Firmar');
      await app.sign();
    },
    boton: 'Activar',
    path: '/privado/operaciones/activar',
    consulta: movimientos,
  },
  'an activation of what others have signed': {
    dni: '20333444',
    llegar: async (app) => {
      // The number of the operation is looked up in the bank's data by its beneficiary, so the
      // entry doesn't depend on the order in which operations were numbered.
      const { id } = app.bank.operaciones.todas.find(({ atributos }) => atributos?.['Beneficiario'] === 'Marta Gil')!;
      await app.menu('Acceso a operaciones preparadas');
      await app.page.locator('summary', { hasText: `Nro. Op. ${id}` }).click();
    },
    boton: 'Activar',
    path: '/privado/operaciones/activar',
    consulta: movimientos,
  },
  'several signatures at once': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Acceso a operaciones preparadas');
      await app.choose('Operaciones a la vista', 'Pendientes de firma');
      await app.page.getByRole('checkbox', { name: 'Todas' }).click();
      // The label counts the selected operations, so this tap also checks that "Todas" has
      // selected three of them in each round.
      await firmar(app, 'Firmar 3 operaciones');
    },
    boton: 'Continuar',
    path: '/privado/operaciones/firmarMultiples',
    consulta: preparadas,
  },
  'several activations at once': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Acceso a operaciones preparadas');
      await app.choose('Operaciones a la vista', 'Pendientes de activación');
      await app.page.getByRole('checkbox', { name: 'Todas' }).click();
      await app.tap('Activar 5/5');
    },
    boton: 'Aceptar',
    path: '/privado/operaciones/activarMultiples',
    consulta: registro,
  },
  'a PIN for the ATM': {
    dni: '30555666',
    llegar: async (app) => {
      await app.menu('Acceso a Claves para Cajeros');
      await app.page.locator('app-menu button').first().click();
      await app.page.getByRole('radio').first().check();
      await app.tap('Continuar');
      // Asked from the demo anew in each round, so the entry holds no fixed code.
      await app.page.getByLabel('Ingrese los 6 dígitos').fill(codigosValidos(app.usuario)[0]);
    },
    boton: 'Generar',
    path: '/privado/debito/generarPin',
    consulta: 'Claves para Cajeros',
  },
  'an eCheq, into custody': {
    dni: '20333444',
    llegar: async (app) => {
      await elegirEcheq(app, 'Cheques Recibidos', 'Endosar, depositar o', '$ 33.000,00', 'Poner en Custodia');
      await app.choose('Cuenta Custodia', 'Cuenta corriente en pesos');
      await app.tap('Custodiar');
      await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
    },
    boton: 'Custodiar',
    path: '/privado/echeq/custodiar',
    consulta: 'eCheqs',
  },
  "an eCheq's deposit": {
    dni: '20333444',
    llegar: async (app) => {
      // "Depositar" is pressed twice, first at the cheque and then in the form; the request leaves
      // with the third button, "Confirmar".
      await elegirEcheq(app, 'Cheques Recibidos', 'Endosar, depositar o', '$ 123.456,50', 'Depositar');
      await app.choose('Cuenta de Depósito', 'Cuenta corriente en pesos');
      await app.tap('Depositar');
      await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
    },
    boton: 'Confirmar',
    path: '/privado/echeq/confirmarYActivar',
    consulta: 'eCheqs',
  },
  'a cancellation of an eCheq, signed': {
    dni: '30111222',
    // "Anular" appears three times: at the cheque, in the form and, after the factor, as the
    // button that sends. The loop presses the last.
    llegar: async (app) => {
      await elegirEcheq(app, 'Cheques Generados', 'EMITIDO-PENDIENTE', '$ 84.500,00', 'Anular');
      await app.page.getByRole('textbox', { name: 'Motivo' }).fill('Error de carga');
      await app.tap('Anular');
      await firmar(app, 'Continuar');
    },
    boton: 'Anular',
    path: firmarYActivar,
    consulta: registro,
  },
  'an account, enabled for eCheqs': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a cheques electronicos', 'Cheques Electrónicos', 'Habilitación de Cuentas');
      await app.page.getByRole('radio').first().click();
      await app.tap('Habilitar');
      await firmar(app, 'Continuar');
    },
    boton: 'Aceptar',
    path: firmarYActivar,
    consulta: registro,
  },
  'a discount of eCheqs, left to the signers': {
    dni: '21650001',
    llegar: async (app) => {
      await app.menu('Acceso a cheques electronicos', 'Cheques Electrónicos', 'Descuento y Negociación', 'Negociación');
      await app.tap('Buscar');
      await app.page.getByRole('checkbox', { name: 'Seleccionar todos' }).click();
      await app.tap('Continuar');
      // The option is found by the amount it shows, so the entry needs an account with 900.000,00
      // in the demo's data.
      await app.choose('Cuenta a utilizar', '900.000,00');
      await app.page.getByRole('checkbox', { name: 'Tasa de referencia' }).click();
      await app.tap('Continuar');
      await app.page.getByLabel('Acepto en forma expresa').check();
      await app.tap('Continuar');
    },
    boton: 'Enviar a la firma',
    path: '/privado/echeq/operacion-negociado/false',
    consulta: preparadas,
  },
  'the authorisation of mobile cheques': {
    dni: '20555666',
    llegar: async (app) => {
      await app.menu('Acceso a cheques electronicos', 'Cheques Físicos', 'Cheque Móvil', 'Autorizar Operaciones');
      const terminos = app.page.getByLabel('He leído y acepto');
      const todos = app.page.getByRole('checkbox', { name: 'Seleccionar todos' });
      await expect(terminos.or(todos)).toBeVisible();
      // The terms stand in the way until they have been accepted, so a later round may find the
      // list at once. As with the wallet, something must be visible before `count` is asked.
      if (await terminos.count()) {
        await terminos.check();
        await app.tap('Continuar');
        await app.sign();
      }
      await todos.click();
      await expect(todos).toBeChecked();
    },
    boton: 'Autorizar',
    path: '/privado/cheques/autorizarDeposito',
    consulta: 'Cheques Digitalizados',
  },
  'a discount of paper cheques, left to the signers': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Acceso a cheques electronicos', 'Cheques Físicos', 'Descuento de CPD');
      await app.choose('Selección de cuenta', 'Cuenta corriente');
      await app.tap('Continuar');
      await app.page
        .getByRole('checkbox', { name: /^Cheque/ })
        .first()
        .click();
      await app.tap('Descontar');
      await app.dismiss('Confirmar');
      for (const acepta of ['Acepto todos', 'Acepto anexo']) await app.page.getByLabel(acepta).check();
    },
    boton: 'Enviar a la firma',
    path: '/privado/echeq/operacion-cheque-CPD/false',
    consulta: preparadas,
  },
  'an alias': {
    dni: '30111222',
    llegar: async (app) => {
      await app.tap('Menú contextual', 'Administración Alias');
      // Counting starts at 0, so this is the third such menu on the screen. The two fields below
      // get the same text, as the second repeats the alias.
      await app.button('Abrir menú contextua').nth(2).click();
      await app.tap('Asignar Alias');
      for (const campo of [0, 1]) await app.page.getByPlaceholder('Ingrese').nth(campo).fill('MIS.DOLARES');
      await firmar(app, 'Continuar');
    },
    boton: 'Firmar',
    path: '/privado/administraralias/firmar',
    consulta: 'Alias',
  },
  'accounts, linked': {
    dni: '30111222',
    llegar: async (app) => {
      await app.enter('banca.adhesion.vincularCuentas', {});
      await app.tap('Vincular');
      await app.page.getByRole('checkbox').last().click();
      await app.tap('Guardar Cambios');
    },
    boton: 'Aceptar',
    path: '/privado/adherentes/vincularCuentasIndividuo',
    consulta: 'Cuentas',
    sinLeer: true,
  },
  'a cheque book': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a cheques electronicos', 'Cheques Físicos', 'Solicitud de Chequeras Físicas');
      await app.choose('Solicitud de Cuenta', 'Cuenta corriente en pesos');
      await app.choose('Tipo de Chequera', 'Cheques comunes');
      await app.tap('Continuar');
      await firmar(app, 'Continuar');
    },
    boton: 'Solicitar',
    path: firmarYActivar,
    consulta: registro,
  },
  salaries: {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Acceso a transferencias', 'Pago de Haberes', 'A Cuentas del Banco');
      await app.choose('Cuenta Origen', 'Cuenta corriente en pesos');
      await pagarA(app, 'Inés Roldán');
    },
    boton: 'Enviar a la firma',
    path: '/privado/haberes/pagoMismoBanco/n',
    consulta: preparadas,
  },
  'a surplus': {
    dni: '21900001',
    llegar: async (app) => {
      await app.menu('Acceso a transferencias', 'Pago de Excedente');
      // Takes the customer's last account by its formatted number, read from the demo's data
      // instead of being written here.
      await app.choose('Cuenta a Debitar', app.usuario.cuentas.at(-1)!.cuentaFormateada);
      await pagarA(app, 'Camila Arce');
    },
    boton: 'Enviar a la firma',
    path: '/privado/haberes/pagoExcedente/n',
    consulta: preparadas,
  },
  'beneficiaries, into the agenda': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Acceso a transferencias', 'Agendar beneficiarios pendientes');
      await app.page.getByRole('checkbox', { name: 'Imprenta Colón' }).click();
      await app.tap('Agendar');
      await app.dismiss('Confirmar');
      // The dialog's "Confirmar" already leads to the factor, so `firmar`, which taps a button on
      // the screen first, does not fit here.
      await app.typeFactor();
    },
    boton: 'Firmar',
    path: '/privado/transferenciaCuentasTerceros/TransferenciaCuentasTercerosConfirmar',
    consulta: 'Beneficiarios pendientes',
  },
  'consents, withdrawn': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a billeteras', 'Adm. Cuentas / Consentimiento', 'Mis Cuentas Orvalenta');
      await app.page.getByRole('checkbox', { name: 'MODO' }).click();
      await app.tap('Desasociar cuentas');
    },
    boton: 'Aceptar',
    path: '/privado/consentimientos/otorgados/revocar',
    consulta: 'Consentimientos',
  },
  'a DEBIN, asked for': {
    dni: '30111222',
    llegar: async (app) => {
      await app.enter('banca.ordenDeDebin', {});
      await app.page.getByRole('radio', { name: 'Alias' }).check();
      // The alias is read from the demo's data, so the search in the next line finds Félix Luna
      // even when that data changes.
      await app.page.getByPlaceholder('Ingrese el Alias').fill(app.bank.habituales.felix.cuentas[0].alias!);
      await app.tap('Consultar', 'Félix Luna CUIT');
      await app.choose('Cuenta Donde se Acreditará', 'Caja de ahorro en pesos');
      await app.choose('Titularidad', 'No soy titular');
      await app.page.getByLabel('Parte entera del importe').fill('1500');
      await app.choose('La Solicitud de Pago Expira en', '72 horas');
      await app.choose('Concepto', 'Alquileres');
    },
    boton: 'Solicitar',
    path: '/privado/debin/crearDebin',
    consulta: 'DEBIN',
  },
  'a recurrence, cancelled': {
    dni: '30111222',
    llegar: async (app) => {
      await app.enter('banca.autorizaRechazaRecurrencia', {});
      await app.button('Solicitar Baja').first().click();
      await app.page.getByRole('checkbox', { name: 'Baja Normal' }).click();
      await firmar(app, 'Continuar');
    },
    boton: 'Aceptar',
    path: firmarYActivar,
    consulta: registro,
  },
  'an advance on coupons, left to the signers': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Acceso a Plataforma de Comercios', 'Pago Anticipado de Cupones', 'Omitir');
      await app.choose('Cuenta:', 'Cuenta corriente');
      await app.choose('Adquirente', 'Fiserv');
      await app.page.getByRole('textbox', { name: 'Monto' }).fill('500000');
      // Each name passed to `app.tap` is one tap, so the same name may be given twice for two
      // steps in a row.
      await app.tap('Continuar', 'Continuar');
      await app.page.getByLabel('Acepto en forma expresa').check();
    },
    boton: 'Enviar a la firma',
    path: '/privado/plataformaComercio/crearOperacionPagoQuelvarCupones/false',
    consulta: preparadas,
  },
  'a loan': {
    dni: '30111222',
    llegar: async (app) => {
      await app.enter('banca.prestamo.solicitud', {});
      await app.tap('Solicitar');
      await app.page.getByLabel('Acepto los Términos').check();
      await firmar(app, 'Solicitar préstamo');
    },
    boton: 'Solicitar',
    path: firmarYActivar,
    consulta: movimientos,
  },
  'an order of cash': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a transferencias', 'De dinvexa');
      await app.button('Crear orden').last().click();
      await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
      await app.choose('Monto', '5.000,00');
      await app.page.getByLabel('dirección de email').fill('rosa@correo.com');
      await app.tap('Continuar');
      await firmar(app, 'Continuar');
    },
    boton: 'Crear',
    path: firmarYActivar,
    consulta: 'Órdenes de Extracción',
  },
  'a time deposit': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a tus Inversiones', 'Plazo Fijo', 'Constituir Plazo Fijo');
      await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
      await app.choose('Tipo de Plazo Fijo', 'Tradicional');
      await pesos(app);
      // Tries terms from 30 to 35 days and types the first whose end `esHabil` accepts. If days 30
      // and 31 fall on a weekend and 32 is a working day, it types "32". Six days in a row give
      // room for a weekend with a holiday beside it, and the result follows the day on which the
      // test runs.
      await app.page.getByLabel('Plazo en días').fill(String([30, 31, 32, 33, 34, 35].find((dias) => esHabil(dia(dias)))));
      await app.tap('Continuar');
      await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
      await firmar(app, 'Constituir');
    },
    boton: 'Constituir',
    path: firmarYActivar,
    consulta: movimientos,
  },
  'a time deposit, cancelled early': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a tus Inversiones', 'Plazo Fijo');
      await app.page.locator('summary', { hasText: '700101' }).click();
      await app.tap('Precancelar', 'Confirmar');
      await app.typeFactor();
    },
    boton: 'Firmar',
    path: '/privado/plazofijo/v2/precancelar',
    consulta: 'Plazos Fijos',
  },
  "a certificate's crediting, changed": {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Acceso a tus Inversiones', 'Plazo Fijo', 'Gestión de CEDIP', 'Mis CEDIP');
      await app.choose('Seleccione un Estado', 'ACTIVO Depositar');
      await app.page.locator('summary', { hasText: '810001' }).click();
      await app.tap('Modificar Acreditación');
      // No factor is typed here and the request leaves straight from the form, so the entry waits
      // until the form shows the present account.
      await expect(app.page.getByText('Cuenta de Acreditación Actual')).toBeVisible();
    },
    boton: 'Modificar',
    path: '/privado/cedip/modificarAcreditacion',
    consulta: 'CEDIP',
  },
  'a product, contracted': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Contratar Producto');
      // Exact, so that a longer name with this word in it, such as "Contratar Producto", is not
      // taken for it.
      await app.page.getByRole('button', { name: 'Contratar', exact: true }).first().click();
      for (const termino of ['Declaro que mis datos', 'Acepto las condiciones']) await app.page.getByLabel(termino).check();
      await app.tap('Continuar');
      await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
      await firmar(app, 'Continuar');
    },
    boton: 'Contratar',
    path: firmarYActivar,
    consulta: registro,
  },
  'the proof of life': {
    dni: '31100002',
    llegar: async (app) => {
      await app.tap('Hacerla ahora');
      await app.page.getByLabel('Acepto términos').check();
      await firmar(app, 'Firmar');
    },
    boton: 'Continuar',
    path: firmarYActivar,
    consulta: registro,
  },
  'a custody account': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a tus Inversiones', 'Menú contextual', 'Solicitud Cuenta Comitente');
      await app.choose('Asociar a Cuenta', 'Cuenta corriente en pesos');
      await app.choose('Correo electrónico de verificación', '@correo.example');
      await app.page.getByLabel('Acepto expresamente').check();
      await firmar(app, 'Continuar');
    },
    boton: 'Solicitar',
    path: firmarYActivar,
    consulta: registro,
  },
  dollars: {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a tus Inversiones', 'Moneda Extranjera', 'Comprar Moneda Extranjera');
      await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
      await app.choose('Cuenta Destino', 'Caja de ahorro en dólares');
      await app.page.getByLabel('Ingrese el monto a debitar').fill('100');
      await app.tap('Continuar');
      await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
      await firmar(app, 'Continuar');
    },
    boton: 'Comprar',
    path: firmarYActivar,
    consulta: movimientos,
  },
  'units of a fund, rescued': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a tus Inversiones', 'Fondos Comunes de Inversión', 'Rescatar FCI');
      // The number of the custody account is computed from the customer with the demo's own
      // function, so it agrees with what the application lists.
      await app.choose('Cuenta Origen', comitentes(app.usuario.cliente)[0].numero);
      await app.choose('Seleccione el Fondo a Rescatar', 'Ahorro Pesos');
      await app.choose('Cuenta Destino', 'Caja de ahorro en pesos');
      await app.page.getByRole('textbox', { name: 'Por monto' }).fill('5000');
      await app.tap('Continuar');
      await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
      await firmar(app, 'Continuar');
    },
    boton: 'Rescatar',
    path: firmarYActivar,
    consulta: registro,
  },
  'links of a custody account, left to the signers': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Acceso a tus Inversiones', 'Cuentas Comitentes', comitentes(app.usuario.cliente)[0].numero);
      await app.choose('Vincular otras cuentas', 'CA$');
      await app.tap('Continuar');
      await expect(app.page.getByText('Verificá los datos')).toBeVisible();
    },
    boton: 'Enviar a la firma',
    path: '/privado/titulos/vincularCtasComitente/false',
    consulta: preparadas,
  },
  'points, for a reward': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a programa puntos y millas', 'Puntos Orvalenta', 'Canjear');
      await app.choose('Seleccione un rubro', 'Transporte');
      await app.choose('Seleccione un rango', 'entre 1 y 5000');
      await app.tap('Buscar', 'Carga SUBE');
      await app.page.getByPlaceholder('XXXXXXXXXX').fill('1234567890');
      await app.tap('Canjear');
    },
    boton: 'Continuar',
    path: '/privado/puntos/canjear',
    consulta: 'Puntos',
    sinLeer: true,
  },
  'the points, joined': {
    dni: '30333444',
    llegar: async (app) => {
      await app.menu('Acceso a programa puntos y millas', 'Puntos Orvalenta', 'Adherir');
      await app.choose('Correo Electrónico', 'cliente30333444');
      await app.page.getByLabel('Acepto bases').check();
    },
    boton: 'Adherir',
    path: '/privado/puntos/adherir',
    consulta: 'Puntos',
  },
  'an appointment': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a turnos para filiales', 'Solicitar Turno');
      await app.dismiss();
      await app.tap('Lista', 'Casa Central', 'Solicitar Turno', 'Tesoro', 'Cajas de seguridad');
      // The day is computed rather than fixed: the appointment has to lie ahead on whatever day
      // the test runs.
      await app.chooseDay('Fecha de Turno', diaHabil(dia(1)));
      await app.choose('Hora de Turno', '11:00 a 11:30');
      await app.tap('Continuar');
      await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
    },
    boton: 'Continuar',
    path: '/privado/turnosFiliales/generarTurnos',
    consulta: 'Turnos Vigentes',
  },
  'a user name': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Seguridad Móvil', 'Administrar Usuario');
      // Exact, because "Usuario" is also part of "Repetir Usuario" and would match both fields.
      for (const campo of ['Usuario', 'Repetir Usuario']) await app.page.getByLabel(campo, { exact: true }).fill('elena1');
      await app.tap('Continuar');
      await app.typeFactor();
    },
    boton: 'Continuar',
    path: '/privado/administracionusuario/firmar',
    consulta: 'en el próximo ingreso',
  },
  'a WhatsApp contact, removed': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu('Celulares Whatsapp', 'Contacto Oficial', 'Eliminar a Omar');
      await app.dismiss();
      await app.typeFactor();
    },
    boton: 'Firmar',
    path: '/privado/celularesWhatsApp/firmarBajaContacto',
    consulta: 'Celulares Whatsapp',
  },
  'a bill, left to the signers': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu(pagos, 'Acceso a sus pagos de servicios');
      // The bill is found by its company and paid with the button in its own row, since other rows
      // may have a "Pagar" too.
      await app.page.locator('main li', { hasText: 'Energía del Litoral' }).getByRole('button', { name: 'Pagar' }).click();
      await app.choose('Cuenta a Debitar', 'Caja de ahorro en pesos');
      await app.tap('Continuar');
    },
    boton: 'Enviar a la firma',
    path: '/privado/pagoservicios/pagar',
    consulta: preparadas,
  },
  'a tax slip, left to the signers': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu(pagos, 'Acceso a los pagos de VEP', 'Consulta y Pago de VEP', 'Generados para su Usuario', 'Pagos Pendientes');
      await app.page.locator('main li', { hasText: 'IVA' }).getByRole('button', { name: 'Pagar' }).click();
      await app.choose('Cuenta a Debitar', 'Caja de ahorro en pesos');
      await app.tap('Continuar');
    },
    boton: 'Enviar a la firma',
    path: '/privado/VEP/generarPagoVEP',
    consulta: preparadas,
  },
  'a top-up, left to the signers': {
    dni: '20333444',
    llegar: async (app) => {
      await app.menu(pagos, 'Acceso a carga virtual');
      await app.choose('Rubro:', 'Transporte');
      await app.choose('Empresa:', 'Tarjeta Sube');
      await app.tap('Continuar', 'Cargar');
      await pesos(app);
      await app.choose('Cuenta a Debitar', 'Caja de ahorro en pesos');
      await app.tap('Continuar');
    },
    boton: 'Enviar a la Firma',
    path: '/privado/cargaVirtual/cargar/n',
    consulta: preparadas,
  },
  'a contributor, adhered': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu(pagos, 'Acceso a los pagos de VEP', 'ARCA Contribuyentes', 'Nueva Adhesión');
      await app.page.getByLabel('primeros dos dígitos').fill(CONTADOR);
      await app.page.getByLabel('Referencia').fill('Contador');
    },
    boton: 'Adherir',
    path: '/privado/VEP/adherirContribuyente',
    consulta: 'Contribuyentes',
  },
  'money, sent with the wallet': {
    dni: '30111222',
    llegar: async (app) => {
      await abrirBilletera(app);
      // The screen gets its recipient as a parameter instead of from a list of contacts, so the
      // phone number must be the one that Félix's wallet has in the demo.
      const phoneNumber = billeteraDe(app.bank.habituales.felix.cliente).celular!;
      await app.enter('banca.modo.envia.detalle-envio', { contacto: { modoUserPhoneNumber: { phoneNumber, firstName: 'Félix' } } });
      // The category fills itself in; the entry waits for it before typing, so that the form is
      // complete when it goes on.
      await expect(app.button('Categoría')).toContainText('Varios');
      await pesos(app);
      await app.tap('Continuar');
      await expect(app.page.getByText('Verificá los datos')).toBeVisible();
      await firmar(app, 'Continuar');
    },
    boton: 'Firmar',
    path: firmarYActivar,
    consulta: movimientos,
  },
  'a QR payment': {
    dni: '30111222',
    llegar: async (app) => {
      await abrirBilletera(app);
      // Enters the state with the content of the code as a parameter, which spares the test a
      // camera.
      await app.enter('qr-waiting', { qr: 'PROMOS' });
      await app.tap('CA$ ***', 'Continuar');
      await firmar(app, 'Confirmar pago');
    },
    boton: 'Pagar',
    path: '/privado/modo/pagar/pagar',
    consulta: 'Actividad',
  },
  'a travel notice': {
    dni: '30111222',
    llegar: async (app) => {
      await app.menu('Acceso a tus tarjetas', 'Cuenta: 003-111-22/2', 'Aviso de Viaje', 'Nuevo Aviso de Viaje');
      await app.page.getByRole('checkbox').first().click();
      await app.tap('Continuar');
      await app.choose('Destino', 'Uruguay');
      // Both dates get the last day that the calendar lets the customer choose. The sheet must be
      // gone before the next date, or the locator could still find the first calendar and click in
      // it.
      for (const campo of ['Fecha desde', 'Fecha hasta']) {
        await app.tap(campo);
        await app.page.locator('ion-modal app-calendar [aria-disabled=false]').last().click();
        await expect(app.page.getByRole('dialog')).toBeHidden();
      }
      await app.tap('Continuar');
    },
    boton: 'Confirmar',
    path: '/privado/tarjeta/cabal/avisoViaje',
    consulta: 'Avisos de Viaje',
    sinLeer: true,
  },
  'a virtual card': {
    dni: '30333444',
    llegar: async (app) => {
      await app.menu('Acceso a tus tarjetas', 'Cuenta: 003-333-44/4', 'Tarjeta Virtual', 'Crear una nueva tarjeta virtual', '2001');
      await app.tap('Botón para crear');
      await firmar(app, 'Botón para confirmar');
    },
    boton: 'Crear Tarjeta',
    path: '/privado/tarjeta/cabal/firmarAltaTarjetaVirtual',
    consulta: 'Tarjetas Virtuales',
  },
  'an instalment plan': {
    dni: '30333444',
    llegar: async (app) => {
      await app.menu('Acceso a tus tarjetas', 'Cuenta: 003-333-44/4', 'Cuotificación', 'Nueva Cuotificación', '3444');
      await app.page.getByLabel('Ingrese un importe entre').fill('9000');
      await app.choose('cuotas entre 2 y 12', '06');
      await app.tap('Calcular Cuota', 'Cuotificar');
      await app.page.getByLabel('Código de Seguridad').fill('123');
      await app.page.getByLabel('Fecha de Vencimiento').fill('12/30');
      await firmar(app, 'Confirmar');
    },
    boton: 'Crear Cuotificacion',
    path: '/privado/tarjeta/cabal/firmarCuotificacion',
    consulta: 'Cuotificaciones',
  },
};

/**
 * A refusal in the body: a code with the bank's own words, which must reach the customer as they
 * are.
 */
const rechazo = { codigoError: -1, mensaje: 'El banco dice que no' };

for (const [nombre, { dni, llegar, boton, path, consulta, sinLeer }] of Object.entries(pasos)) {
  test(`${nombre}: whatever the answer, nothing is lost, repeated or told wrongly`, async ({ app, page }) => {
    // Triples the time limit, because the whole operation is repeated for each answer: two
    // refusals, three or four lost answers and a late one, so six or seven rounds.
    test.slow();
    await app.home(dni);
    const enviar = page.getByRole('button', { name: boton, exact: true });
    const motivo = page.getByText(rechazo.mensaje);
    // The message has to name the place to check, so for `movimientos` it matches a text such as
    // "ERROR DE COMUNICACIÓN. Verifique en Últimos Movimientos".
    const sinRespuesta = page.getByText(new RegExp(`ERROR DE COMUNICACIÓN. Verifique .*${consulta}`));

    /** Repeats the whole operation, and gives this answer to its last step. */
    const probar = async (answer: Parameters<App['answer']>[1]) => {
      // A round may begin on the home screen, where the last one ended, or on another screen that
      // a refusal left open; in the second case the home is entered directly.
      if (!(await page.locator('cuentas-view').count())) await app.enter('banca.cuentas', {});
      await expect(app.screen('Cuentas')).toBeVisible();
      await llegar(app);
      // Installed after `llegar`, so that requests on the way there are not answered with it; in
      // some entries the way includes a signature.
      await app.answer(path, answer);
      await enviar.click();
    };

    // The same refusal comes once with an error status and once with 200, and the customer must
    // see its message either way. Success can't be read from the status alone.
    for (const status of [400, 200]) {
      await test.step(`refused with status ${status}`, async () => {
        await probar({ status, body: rechazo });
        await expect(motivo).toBeVisible();
        // Give a second message enough time: an alert needs 400 ms to open.
        await page.waitForTimeout(600);
        // The check above was content with the first message; now that a second one would have
        // opened, there must still be one.
        await expect(motivo).toHaveCount(1);
        // This icon is what the late round below accepts as success, so it must not appear after a
        // refusal.
        await expect(page.locator('[data-icono="0"]')).toHaveCount(0);
        // The refusal may stand in an alert or on the screen itself, and just the alert has to be
        // closed before the next round.
        if (await page.locator('ion-alert').count()) await app.dismiss();
      });
    }

    // These answers leave open whether the bank carried out the operation: a timeout, no answer,
    // an error without content, and a success without content. The last is left out where
    // `sinLeer` is set, since the application takes it as done there.
    for (const answer of [{ status: 504 }, { status: 0 }, { status: 500, body: null }, ...(sinLeer ? [] : [{ status: 200, body: null }])]) {
      await test.step(`unanswered: ${JSON.stringify(answer)}`, async () => {
        await probar(answer);
        await expect(sinRespuesta).toBeVisible();
        await page.waitForTimeout(600);
        // At most one alert: the message may also stand on the screen without one, so 0 is
        // allowed.
        expect(await page.locator('ion-alert').count()).toBeLessThan(2);
        // An invitation to try again could lead to a second payment, because the first may have
        // gone through.
        await expect(page.getByText('inténtelo más tarde').or(page.getByText('reintentá'))).toHaveCount(0);
        await app.tap('Ir al inicio');
        await expect(app.screen('Cuentas')).toBeVisible();
      });
    }

    await test.step('answered late, after the back button', async () => {
      // Earlier rounds used the same path, so the requests are compared with the number before: if
      // 6 were recorded, there must be 7 in the end.
      const antes = app.asked(path).length;
      const { until, happen: answer } = event();
      // No status is given: the request is held back until `answer()` and is then expected to
      // succeed, so this round may really carry the operation out. It therefore comes last.
      await probar({ until });
      // An iPhone has no back button, so there the presses are left out. Elsewhere two of them are
      // sent while the request is open.
      const sinBoton = app.phone?.isIOS;
      // In a plain browser `app.phone` is undefined, so `??` falls back to the browser's history;
      // on a phone the promise of `pressBack` is awaited instead.
      for (let vez = 0; vez < 2 && !sinBoton; vez++) await (app.phone?.pressBack() ?? page.goBack());
      answer();
      // Success shows as the icon or, for operations left to the signers, as a sentence. `first`
      // keeps the check valid when both are there.
      await expect(page.locator('[data-icono="0"]').or(page.getByText('fue enviada a la firma')).first()).toBeVisible();
      // Neither the back button nor the long wait may have sent the request a second time.
      expect(app.asked(path)).toHaveLength(antes + 1);
      // Going back from the result must not lead to the sending button again, or the operation
      // could be repeated from there.
      if (!sinBoton) await app.back();
      await expect(enviar).toHaveCount(0);
    });
  });
}
