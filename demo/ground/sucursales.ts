const sucursal = (
  numero: number,
  description: string,
  calleDomicilio: string,
  localidad: string,
  provincia: string,
  posicion: number[] = [],
) => ({
  id: numero,
  businessPK: String(numero).padStart(3, '0'),
  description,
  calleDomicilio,
  numeroDomicilio: 100 + numero * 37,
  sucursal: 100 + numero * 37,
  localidad,
  provincia,
  ...(numero % 2 ? { horarios: '10 a 15 hs.', telefono: `011 4555-010${numero}`, tieneCajeroAutomatico: true } : {}),
  latitude: posicion.at(0) ?? null,
  longitude: posicion.at(1) ?? null,
});

/** Sorted by distance from the position that the application uses if the device gives none. The last one has no coordinates. */
export const sucursales = [
  sucursal(1, 'Casa Central', 'San Martín', 'Buenos Aires', 'Capital Federal', [-34.6037, -58.3742]),
  sucursal(2, 'Tribunales', 'Lavalle', 'Buenos Aires', 'Capital Federal', [-34.6027, -58.3851]),
  sucursal(3, 'San Telmo', 'Defensa', 'Buenos Aires', 'Capital Federal', [-34.6177, -58.3716]),
  sucursal(4, 'Almagro', 'Av. Corrientes', 'Buenos Aires', 'Capital Federal', [-34.6031, -58.4208]),
  sucursal(5, 'Quilmes', 'Rivadavia', 'Quilmes', 'Buenos Aires', [-34.7206, -58.2546]),
  sucursal(6, 'Rosario', 'Córdoba', 'Rosario', 'Santa Fe', [-32.9468, -60.6393]),
  sucursal(7, 'Paraná', 'Urquiza', 'Paraná', 'Entre Ríos'),
];

/** Searches by distance, in kilometres. Places without coordinates are always found. */
export const aMenosDe =
  ({ lat, lon, delta }: Record<'lat' | 'lon' | 'delta', string>) =>
  ({ latitude, longitude }: { latitude: number | null; longitude: number | null }): boolean =>
    latitude === null || longitude === null || Math.hypot((latitude - Number(lat)) * 111, (longitude - Number(lon)) * 92) < Number(delta);
