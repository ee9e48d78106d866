// Everything that CI runs. Installs what is missing, then runs the checks side by side.

import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { findChromium } from './chromium.mjs';
import { collect, installPackages, nodeTool, OFFLINE } from './run.mjs';

installPackages();
const CHROMIUM_PATH = findChromium() ?? '';

const node = (...args) => [process.execPath, args];
const suitesOfAnyZone = join(mkdtempSync(join(tmpdir(), 'ambrel-')), 'suites');
writeFileSync(suitesOfAnyZone, '');
const unitTests = (timeZone, ...flags) => ({
  name: `unit tests in ${timeZone}`,
  command: [nodeTool('jest'), ['--maxWorkers=50%', ...flags]],
  env: {
    TZ: timeZone,
    SUITES_OF_ANY_ZONE: suitesOfAnyZone,
    // each suite loads the whole toolkit anew; with more room for it there is half as much to clean up
    NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --max-semi-space-size=32`,
  },
});

// Each line runs its steps one after the other; the lines run side by side.
const lines = [
  [
    { name: 'types', command: ['npm', ['run', '--silent', 'test:types']] },
    { name: 'lint and format', command: ['npm', ['run', '--silent', 'test:lint']] },
    { name: 'Android project', command: node('tools/androidProject.mjs') },
  ],
  [
    unitTests('America/Los_Angeles'),
    unitTests('Europe/Berlin', '--filter=./src/testing/skipListedSuites.js'), // those that a time zone can touch
  ],
  [
    { name: 'web bundle', command: node('tools/build.mjs', 'web') },
    { name: 'browser journeys', command: node('tools/browser.mjs'), env: { CHROMIUM_PATH } },
    {
      name: 'Android bundle',
      command: node('tools/build.mjs', 'android'),
      env: {
        EXPO_PUBLIC_SERVICE_ORIGIN: 'https://ambrel.example',
        EXPO_PUBLIC_WEB_ORIGIN: 'https://ambrel.example',
      },
    },
  ],
];

const results = (await Promise.all(lines.map(runLine))).flat();
const failed = results.filter(({ isOk }) => !isOk);
console.log(`${results.length - failed.length} passed, ${failed.length} failed`);
process.exit(failed.length === 0 ? 0 : 1);

async function runLine(steps) {
  const done = [];
  for (const { name, command, env } of steps) {
    const start = Date.now();
    const { isOk, output } = await collect(...command, { env: { ...OFFLINE, ...env } });
    const seconds = Math.round((Date.now() - start) / 1000);
    console.log(`${isOk ? '✓' : '✗'} ${name} (${seconds} s)`);
    if (!isOk) console.log(output);
    done.push({ name, isOk });
  }
  return done;
}
