// Opens Ambrel in the browser, with a local service behind it.

import { spawn } from 'node:child_process';

import { build } from './build.mjs';
import { installPackages, nodeTool } from './run.mjs';

installPackages();
build('web');

const service = spawn(nodeTool('tsx'), ['service/main.ts', ...process.argv.slice(2)], {
  stdio: ['inherit', 'pipe', 'inherit'],
});
service.stdout.on('data', (data) => {
  process.stdout.write(data);
  const address = /listening on (\S+)/.exec(data)?.[1];
  if (address) greet(address);
});
service.on('exit', (code) => process.exit(code ?? 1));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => service.kill(signal));

function greet(address) {
  console.log(`
  Ambrel is ready at ${address}

  Sign in as one of the demo accounts, all with the password "${process.env.DEMO_PASSWORD || 'ambrel-demo'}":
    tracking@example.com       six finished cycles, day 12 today
    period@example.com         the second day of her period
    fresh@example.com          no cycle yet
    trying@example.com         hopes for a pregnancy
    perimenopause@example.com  uneven cycles
    pregnant@example.com       week 24
    postpartum@example.com     has a baby
    partner@example.com        follows tracking@ and pregnant@
    longtime@example.com       two years with Ambrel, and something of everything
    paul@example.com           follows longtime@ and keeps a diary of his own
    new@example.com            has not finished onboarding

  These accounts move on with the calendar, and the days in them too, so that each stays where it is. One that you
  register stays as you write it. All is kept for the next time; to begin afresh: npm start -- --fresh
`);
  if (!process.env.CI && process.stdout.isTTY) openBrowser(address);
}

function openBrowser(address) {
  const opener = { darwin: 'open', win32: 'explorer' }[process.platform] ?? 'xdg-open';
  spawn(opener, [address], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}
