import { serve } from '@hono/node-server';
import { Bank } from './bank';
import { createServer } from './server';

const bank = new Bank((line) => console.log(`[banco] ${line}`));
serve({ fetch: createServer(bank).fetch, port: Number(process.env['BANK_PORT'] ?? 8101) });

const usuarios = bank.usuarios.map(({ tipo, numero, dni, usuario, muestra }) => ({
  banca: tipo === 'persona' ? 'Personal' : 'Empresaria',
  adherente: numero ?? usuario ?? '',
  documento: dni,
  muestra,
}));
console.log(`\nOrvalenta Móvil: http://localhost:${process.env['PORT'] ?? 8100}\nContraseña de todos: ${bank.usuarios[0].clave}\n`);
console.table(usuarios);
