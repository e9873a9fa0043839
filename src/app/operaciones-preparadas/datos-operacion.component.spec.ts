/*
 * Renders the component with a base operation plus the changes of each case, and compares the text
 * of the rows that are not hidden. The expected order is that of the page, so moving a row in the
 * template breaks these cases.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { DatosOperacionComponent } from './datos-operacion.component';

const operacion = { tipoOperacion: 5, tipoCuentaDebito: 'CC$', cuentaDebtio: '12/3', monedaSimbolo: '$', importeTotal: '1,00' };
/**
 * The empty value must lose its row, while the number 0 must keep it.
 */
const atributos = [
  { titulo: 'Monto', valor: '2,00' },
  { titulo: 'Vacío', valor: '' },
  { titulo: 'Legajo', valor: 0 },
  { titulo: '<b>A</b>', valor: '<i>Ana</i><img src=x onerror=a()><br><a href="https://x.example">Importe</a><p>$ 1,00</p>' },
];

// In euros, a prepared operation shows neither account nor amount, and a count of '1' or a missing
// reason adds no row. The log shows the same currency, writes '-' for the missing reason, and
// drops the attribute "Monto" of 2,00.
it.each<[string, boolean, object, object, string[]]>([
  [
    'prepared',
    false,
    {},
    { atributos, cantidadTefs: '3' },
    ['Cuenta débito:CC$ 12/3', 'Monto$ 1,00', 'Cantidad de operaciones3', 'Monto2,00', 'Legajo0', 'AAna Importe $ 1,00'],
  ],
  ['prepared, in euros', false, { tipoCuentaDebito: 'CA€', monedaSimbolo: '€', mostrarEstadoMensaje: true }, { cantidadTefs: '1' }, []],
  [
    'logged',
    true,
    { cuentaDebtio: null, mostrarEstadoMensaje: true },
    { atributos },
    ['Motivo-', 'Cuenta débito:N/D', 'Monto$ 1,00', 'Legajo0', 'AAna Importe $ 1,00'],
  ],
  ['logged, a credit', true, { tipoOperacion: 132, monedaSimbolo: '€' }, {}, ['Cuenta crédito:CC$ 12/3', 'Monto€ 1,00']],
])('the rows of an operation that is %s', (_, registro, cambios, detalle, filas) => {
  const { componentRef, nativeElement, changeDetectorRef } = TestBed.createComponent(DatosOperacionComponent);
  componentRef.setInput('registro', registro);
  componentRef.setInput('detalle', { ...detalle, operacion: { ...operacion, ...cambios } });
  changeDetectorRef.detectChanges();
  const element = nativeElement as HTMLElement;
  expect([...element.querySelectorAll('dl > :not([hidden])')].map(({ textContent }) => textContent!.replace(/\s+/g, ' ').trim())).toEqual(
    filas,
  );
  // Of the markup in a value, only `i` may survive; the text of the link and the paragraph stays.
  expect(element.querySelector('dd :not(i)')).toBeNull();
});
