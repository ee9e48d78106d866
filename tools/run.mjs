// What the commands of package.json have in common. Plain JavaScript without dependencies: on a fresh clone it is what
// installs them.

import { spawn, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

/** The app's tools ask no network and no questions. */
export const OFFLINE = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Installs the packages that the lock file names, unless that has been done since it last changed. */
export function installPackages() {
  const done = 'node_modules/.package-lock.json';
  const isDone = existsSync(done) && statSync(done).mtimeMs >= statSync('package-lock.json').mtimeMs;
  if (isDone && existsSync(nodeTool('tsx'))) return; // an interrupted installation leaves no tools
  run('npm', ['ci', '--no-audit', '--no-fund']);
}

/** Runs a command to its end and stops the whole script when it fails. */
export function run(command, args, options = {}) {
  const { status } = spawnSync(command, args, { stdio: 'inherit', ...options });
  if (status !== 0) process.exit(status ?? 1);
}

/** Runs a command and collects what it prints, so that several can run side by side. */
export function collect(command, args, options = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, { stdio: ['ignore', 'pipe', 'pipe'], ...options });
    let output = '';
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('close', (code) => resolve({ isOk: code === 0, output }));
  });
}

export const nodeTool = (name) => `node_modules/.bin/${name}`;

if (process.platform === 'win32') {
  console.error("Ambrel's commands run on Linux and macOS. On Windows, run them in its Subsystem for Linux.");
  process.exit(1);
}
