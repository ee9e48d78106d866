// Builds the app for the browser or for Android into dist/. An up-to-date build is left as it is.

import { existsSync, readdirSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

import { installPackages, nodeTool, OFFLINE, run } from './run.mjs';

const SOURCES = ['src', 'assets', 'app.config.ts', 'metro.config.js', 'package-lock.json'];

export function build(platform, { force = false } = {}) {
  const folder = `dist/${platform}`;
  if (!force && isUpToDate(folder)) return;
  rmSync(folder, { recursive: true, force: true });
  run(nodeTool('expo'), ['export', '-p', platform, '--output-dir', folder], { env: OFFLINE });
}

function isUpToDate(folder) {
  const built = join(folder, 'metadata.json');
  return existsSync(built) && SOURCES.every((source) => newest(source) <= statSync(built).mtimeMs);
}

function newest(path) {
  if (!existsSync(path)) return 0;
  const { mtimeMs } = statSync(path);
  if (!statSync(path).isDirectory()) return mtimeMs;
  return Math.max(mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  installPackages();
  build(process.argv[2] ?? 'web', { force: true });
}
