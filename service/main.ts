import { existsSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';

import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';

import { identityProvidersSchema } from './accounts/identityTokens';
import { DEMO_PASSWORD } from './seeds/demoAccounts';
import { Service } from './service';

const { values: flags } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT || '4100' },
    /** Who can reach it. Another address than the loopback one opens it to the network. */
    host: { type: 'string', default: '127.0.0.1' },
    memory: { type: 'boolean', default: false },
    'test-controls': { type: 'boolean', default: false },
  },
});

const WEB_BUILD = './dist/web';

const service = new Service({
  folder: flags.memory ? undefined : '.local/service',
  hasTestControls: flags['test-controls'],
  demoPassword: process.env.DEMO_PASSWORD || DEMO_PASSWORD,
  telegramBotSecret: process.env.TELEGRAM_BOT_SECRET,
  identityProviders: identityProvidersSchema.parse(JSON.parse(process.env.IDENTITY_PROVIDERS || '{}')),
});

if (existsSync(WEB_BUILD)) {
  service.app.use('*', serveStatic({ root: WEB_BUILD }));
  service.app.get('*', serveStatic({ path: `${WEB_BUILD}/index.html` })); // the app's own routes
}

serve(
  { fetch: service.app.fetch, port: Number(flags.port), hostname: flags.host },
  ({ port }: AddressInfo) => {
    console.log(`listening on http://${flags.host === '127.0.0.1' ? 'localhost' : flags.host}:${port}`);
  },
);
