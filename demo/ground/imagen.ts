/** An answer with a picture that shows its own name. */
export const imagen = (nombre: string): Response =>
  new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 400"><rect width="360" height="400" fill="#3b3f92"/>
     <text x="180" y="210" text-anchor="middle" font-family="sans-serif" font-size="30" fill="#fff">${nombre.replace(/[<&]/g, '')}</text></svg>`,
    { headers: { 'Content-Type': 'image/svg+xml' } },
  );
