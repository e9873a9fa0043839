import { Component } from '@angular/core';
import { IconComponent } from '../core/screen/icon.component';

@Component({
  selector: 'clave-movil-preguntas',
  imports: [IconComponent],
  host: { class: 'lista' },
  template: `
    @for (pregunta of preguntas; track $index) {
      <details name="pregunta">
        <summary class="fila">
          <span>{{ pregunta.texto }}</span><app-icon name="chevron-down" />
        </summary>
        @for (parrafo of pregunta.respuesta; track $index) {
          <p class="suave">{{ parrafo }}</p>
        }
      </details>
    }
  `,
  styles: ':host { display: block; } p { padding: 0 var(--espacio) 12px; }',
})
export class PreguntasComponent {
  readonly preguntas = [
    {
      texto: '¿Cuándo debo utilizar la Clave Móvil?',
      respuesta: [
        'Se solicita en cada transacción monetaria y en toda operación que requiera mayor seguridad, como transferencias, pagos de servicios y plazos fijos.',
      ],
    },
    {
      texto: '¿Sirve para Banca Internet y para Banca Móvil?',
      respuesta: [
        'Sí. Una vez solicitada y activada en su celular, Banca Móvil le pedirá la clave de 4 dígitos cuando realice operaciones monetarias.',
        'Para operar en Banca Internet, genere el código de 6 dígitos desde el acceso "Clave Móvil" de la pantalla de ingreso de esta aplicación.',
      ],
    },
    {
      texto: '¿Qué hago con mi Tarjeta de Coordenadas o con la aplicación externa de Clave Móvil?',
      respuesta: [
        'Sólo puede utilizarse un tipo de segundo factor: al activar la Clave Móvil en esta aplicación dejan de funcionar los dispositivos que usaba antes. Desde entonces podrá hacer todo desde aquí.',
      ],
    },
  ];
}
