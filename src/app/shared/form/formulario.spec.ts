/*
 * Runs the form, field and button directives together in one small form, through real clicks,
 * typing and key events. `formulario` renders it into the document and returns helpers: `cambiar`
 * changes the screen's data and waits for the rendering, `enviar` taps the button and reads the
 * messages. Each test then checks what is shown, sent or asked.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { isHeldBack, show, testApp, typeInto } from '../../../testing/app';
import { BackButton } from '../../core/navigation/back-button';
import { TextoHastaDirective } from '../directives/texto-hasta.directive';
import { SelectorComponent } from '../selector/selector.component';
import { FormsModule } from './forms.module';

/**
 * The starting data fails on purpose in three places: no choice in "Titular", a rejected "Correo",
 * and conditions not accepted. "Detalle" adds a fourth once it is rendered.
 */
@Component({
  imports: [FormsModule, SelectorComponent, TextoHastaDirective],
  template: `
    <form id="pago" [soloToque]="soloToque" [enCurso]="enCurso" [sinPerdida]="sinPerdida" (ngSubmit)="pagar()">
      <div campo>
        <span>Titular</span>
        <app-selector name="titular" required etiqueta="¿Sos titular?" [opciones]="opciones" [(ngModel)]="titular" />
      </div>
      @if (pideDetalle) {
        <label campo>Detalle<input name="detalle" required [(ngModel)]="detalle" /></label>
      }
      <label campo
        >Correo:<input name="correo" avisa="alDejar" [impide]="correo === 'x' && 'No es un correo.'" [(ngModel)]="correo"
      /></label>
      <label campo>Nota<input name="nota" textoHasta="5" [(ngModel)]="nota" /></label>
    </form>
    <button type="submit" form="pago" [impide]="!acepta && 'Acepte las condiciones.'">Pagar</button>
  `,
})
class Formulario {
  opciones = [{ value: 'S', title: 'Sí' }];
  titular: string | false = false;
  pideDetalle = false;
  /**
   * A blank counts as empty, because `CampoDirective` trims the value before it judges a required
   * field.
   */
  detalle = ' ';
  correo = 'x';
  nota = '';
  acepta = false;
  soloToque = false;
  enCurso = false;
  sinPerdida = false;
  readonly pagar = vi.fn();
}

async function formulario() {
  const app = testApp({ user: { tipo: 'persona', token: 'abc' } });
  const screen = await show(Formulario);
  // The directives drop messages for elements outside the document, and focus works only inside
  // it, so the screen must be attached before any tap.
  document.body.append(screen.nativeElement);
  const element = screen.nativeElement as HTMLElement;
  const boton = [...element.querySelectorAll('button')].at(-1)!;
  const cambiar = async (datos: Partial<Formulario>) => {
    Object.assign(screen.componentInstance, datos);
    screen.changeDetectorRef.markForCheck();
    await screen.whenStable();
  };
  // The messages can be read right after the click, without waiting: the directives write them
  // straight into the page.
  const enviar = () => {
    boton.click();
    return [...element.querySelectorAll('[role=alert]')].map(({ textContent }) => textContent);
  };
  return { ...app, element, boton, cambiar, enviar, form: screen.componentInstance };
}

it('a button outside its form names the first thing that is missing, and sends once nothing is', async () => {
  const { boton, cambiar, enviar, form } = await formulario();
  // The focus lands on the selector's inner button, since a scripted click moves no focus by
  // itself.
  expect([isHeldBack(boton), enviar(), document.activeElement?.tagName]).toEqual([true, ['Completar “Titular” para continuar.'], 'BUTTON']);
  // "Detalle" is rendered later than "Correo", but is above it in the page.
  await cambiar({ titular: 'S', pideDetalle: true });
  expect(enviar()).toEqual(['Completar “Detalle” para continuar.']);
  await cambiar({ detalle: 'Cena' });
  expect(enviar()).toEqual(['No es un correo.']);
  // "Correo" is not required, so emptying it satisfies the last field. Only then does the button's
  // own reason get its turn.
  await cambiar({ correo: '' });
  expect(enviar()).toEqual(['Acepte las condiciones.']);
  expect(form.pagar).not.toHaveBeenCalled();
  await cambiar({ acepta: true });
  expect([isHeldBack(boton), enviar(), form.pagar.mock.calls.length]).toEqual([false, [], 1]);
});

it('a form that was out of the page, as that of a closed sheet, comes back without a word', async () => {
  const { boton, element, cambiar, enviar } = await formulario();
  const dichos = () => element.querySelectorAll('[role=alert]').length;
  const volver = async () => {
    element.remove();
    // This change detection must run while the element is out of the page: that is when
    // `ngDoCheck` finds it disconnected and clears the messages.
    await cambiar({});
    document.body.append(element);
    return dichos();
  };
  expect([enviar().length, await volver()]).toEqual([1, 0]);
  await cambiar({ titular: 'S', correo: '' });
  // Here the message belongs to the button, not to a field, so `BotonDirective` has to clear it.
  // The button stays held back, as the conditions are still not accepted.
  expect([enviar(), isHeldBack(boton), await volver()]).toEqual([['Acepte las condiciones.'], true, 0]);
  // Only typing creates this message, so it has to stay.
  typeInto([...element.querySelectorAll('input')].at(-1)!, 'Demasiado');
  expect(await volver()).toBe(1);
});

it('a field that is left with a fault tells it until that is mended', async () => {
  const { element, cambiar } = await formulario();
  const correo = element.querySelector('input')!;
  correo.dispatchEvent(new Event('focusout', { bubbles: true }));
  const dicho = () => element.querySelector('[role=alert]')?.textContent;
  // Leaving the field only sets `dejado`, and a moment later. The message needs another change
  // detection after that, so each attempt triggers one.
  await vi.waitFor(() => cambiar({}).then(() => expect(dicho()).toBe('No es un correo.')));
  await cambiar({ correo: 'a@b.example' });
  expect(dicho()).toBeUndefined();
  typeInto(correo, 'x');
  // The screen empties the field while the focus is elsewhere, so the typed "x" no longer counts
  // as the customer's change and the field is pristine again.
  await cambiar({ correo: '' });
  expect(correo.classList).toContain('ng-pristine');
});

it.each([
  [false, false],
  [true, true],
])('where a tap alone may send it (%s), Enter in a field is stopped: %s', async (soloToque, stopped) => {
  const { element, cambiar } = await formulario();
  await cambiar({ soloToque });
  // The event must bubble to reach the form's listener, and be cancelable for `preventDefault` to
  // leave a trace.
  const enter = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true });
  element.querySelector('input')!.dispatchEvent(enter);
  expect(enter.defaultPrevented).toBe(stopped);
});

it('asks before what was entered is lost, here or on the steps before, and never untouched or put back', async () => {
  const { element, cambiar, popups, navigation } = await formulario();
  const button = TestBed.inject(BackButton);
  const correo = element.querySelector('input')!;
  popups.answer = false;
  // The counts add up over the whole test: first the questions asked, then the times the screen
  // was left. As the answer is no, each press raises just one of them.
  const atras = async () => {
    await button.press();
    return [popups.confirm.mock.calls.length, navigation.go.mock.calls.length];
  };
  expect(await atras()).toEqual([0, 1]);
  typeInto(correo, 'ana');
  expect(await atras()).toEqual([1, 1]);
  // "x" is the initial value, so the field is dirty but not changed, and nothing is asked.
  typeInto(correo, 'x');
  expect(await atras()).toEqual([1, 2]);
  // Without the focus, the emptying would be taken for the screen's own and would reset the field
  // to pristine, so no question would come.
  correo.focus();
  typeInto(correo, '');
  expect(await atras()).toEqual([2, 2]);
  await cambiar({ sinPerdida: true });
  expect(await atras()).toEqual([2, 3]);
  // `enCurso` asks even though `sinPerdida` is still set, because the two are registered as
  // separate conditions.
  await cambiar({ enCurso: true });
  expect(await atras()).toEqual([3, 3]);
});
