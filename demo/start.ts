import { serve } from '@hono/node-server';
import { Bank } from './bank';
import { createServer } from './server';

const bank = new Bank((line) => console.log(`[banco] ${line}`));
serve({ fetch: createServer(bank).fetch, port: Number(process.env['BANK_PORT'] ?? 8101) });
