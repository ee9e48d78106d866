// Finds the Chromium that the browser journeys run in, or installs one.

import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

export function findChromium() {
  const found = process.env.CHROMIUM_PATH || onPath();
  if (found) return found;
  console.log('No Chromium found: installing one');
  return install();
}

function onPath() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders
    .flatMap((folder) => NAMES.map((name) => join(folder, name)))
    .find((path) => existsSync(path));
}

function install() {
  const isRoot = process.getuid?.() === 0;
  const apt = (...args) => spawnSync('apt-get', args, { stdio: 'inherit' }).status === 0;
  if (isRoot && apt('update', '-qq') && apt('install', '-y', '-qq', 'chromium')) return onPath();

  const installer = spawnSync('node_modules/.bin/playwright', ['install', 'chromium'], { stdio: 'inherit' });
  if (installer.status === 0) return undefined; // the test library knows where it put its own
  console.error('Install Chromium, or name one in CHROMIUM_PATH.');
  process.exit(1);
}
