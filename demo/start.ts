import { serve } from '@hono/node-server';
import { Bank, CLAVE } from './ground';
import { createServer } from './server';

const bank = new Bank((line) => console.log(`[banco] ${line}`));
const { server, notas } = createServer(bank);
serve({ fetch: server.fetch, port: Number(process.env['BANK_PORT'] ?? 8101) });

// Print the groups in reverse order: the usual customers then come last, just above the address, and stay visible in the terminal.
for (const [grupo, otras] of [...notas].reverse()) {
  const usuarios = bank.usuarios
    .filter((usuario) => usuario.grupo === grupo)
    .map(({ dni, cliente, muestra }) => `${dni}  ${(cliente.numero ? `adherente ${cliente.numero}` : 'persona').padEnd(15)} ${muestra}`);
  if (usuarios.length + otras.length) console.log([`\n${grupo}`, ...usuarios, ...otras].join('\n  '));
}
console.log(`\nContraseña de todos: ${CLAVE}\nOrvalenta Móvil: http://localhost:${process.env['PORT'] ?? 8100}\n`);
