/*
 * Starts the service from command-line flags and environment variables. The order matters: error
 * handling comes first, then the folder is locked before the service is built on it, and the web
 * build is mounted before the server listens.
 */
import { existsSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';

import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';

import { identityProvidersSchema } from './accounts/identityProviders';
import { lockFolder } from './folderLock';
import { DEMO_PASSWORD } from './seeds/demoAccounts';
import { LocalService } from './service';

const { values: flags } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT || '4100' },
    /** Who can reach it. Another address than the loopback one opens it to the network. */
    host: { type: 'string', default: '127.0.0.1' },
    memory: { type: 'boolean', default: false },
    /** Forgets what was kept and begins with the demo accounts. */
    fresh: { type: 'boolean', default: false },
    'test-controls': { type: 'boolean', default: false },
  },
});

const WEB_BUILD = './dist/web';

// Holds for the start alone: a failure until the server listens ends the process with one line and
// code 1. The listen callback removes it, and later errors get Node's default handling.
process.once('uncaughtException', ({ message, code }: NodeJS.ErrnoException) => {
  const reason = code === 'EADDRINUSE' ? `Port ${flags.port} is taken: name another in PORT.` : message;
  console.error(`The service can't start. ${reason}`);
  process.exit(1);
});
// A signal without a handler would end Node without its exit event; process.exit() lets exit
// listeners run.
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

const folder = flags.memory ? undefined : '.local/service';
if (folder) lockFolder(folder);

/**
 * IDENTITY_PROVIDERS has to be JSON that fits the schema. Anything else throws here and ends the
 * start through the handler above.
 */
const service = new LocalService({
  folder,
  hasTestControls: flags['test-controls'],
  demoPassword: process.env.DEMO_PASSWORD || DEMO_PASSWORD,
  telegramBotSecret: process.env.TELEGRAM_BOT_SECRET,
  identityProviders: identityProvidersSchema.parse(JSON.parse(process.env.IDENTITY_PROVIDERS || '{}')),
});

// Looked up once, so a build made later is served after a restart.
if (existsSync(WEB_BUILD)) {
  service.app.use('*', serveStatic({ root: WEB_BUILD }));
  service.app.get('*', serveStatic({ path: `${WEB_BUILD}/index.html` })); // the app's own routes
}

serve(
  { fetch: service.app.fetch, port: Number(flags.port), hostname: flags.host },
  ({ port }: AddressInfo) => {
    if (flags.fresh) service.reset(); // not before it is clear that this one answers
    process.removeAllListeners('uncaughtException');
    console.log(`listening on http://${flags.host === '127.0.0.1' ? 'localhost' : flags.host}:${port}`);
  },
);
