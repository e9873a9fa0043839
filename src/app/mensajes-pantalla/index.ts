export { MensajeComponent } from './mensaje.component';
