const MEGABYTE = 1_048_576;

/** Error message if a file can't be used as a picture of the cheque, otherwise an empty text. */
export function reparoDe({ type, size }: Pick<Blob, 'type' | 'size'>, megabytes?: number): string {
  if (!/^image\/(jpe?g|png)$/i.test(type)) return 'Solo se pueden seleccionar archivos de imagen (JPG, JPEG, PNG).';
  if (megabytes && size > megabytes * MEGABYTE)
    return `El archivo es demasiado grande. Por favor, suba una imagen de menos de ${megabytes} MB.`;
  return '';
}
