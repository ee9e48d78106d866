// The app with fast refresh, in the browser and on phones in the same network, and the local service beside it.

import { spawn } from 'node:child_process';
import { networkInterfaces } from 'node:os';

import { installPackages, nodeTool } from './run.mjs';

installPackages();

const port = process.env.PORT || '4100';
const host = Object.values(networkInterfaces())
  .flat()
  .find((address) => address?.family === 'IPv4' && !address.internal)?.address;
const origin = `http://${host ?? 'localhost'}:${port}`;

const service = spawn(nodeTool('tsx'), ['watch', 'service/main.ts', '--host', '0.0.0.0', '--port', port], {
  stdio: ['inherit', 'pipe', 'inherit'],
});
service.on('exit', (code) => process.exit(code ?? 1));

let app;
service.stdout.on('data', (data) => {
  process.stdout.write(data);
  if (String(data).includes('listening on')) app ??= startApp(); // without the service it would only show failures
});

function startApp() {
  const child = spawn(nodeTool('expo'), ['start', ...process.argv.slice(2)], {
    stdio: 'inherit',
    env: { ...process.env, EXPO_PUBLIC_SERVICE_ORIGIN: origin },
  });
  child.on('exit', () => service.kill());
  return child;
}
