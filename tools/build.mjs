// Builds the app for the browser or for Android into dist/. An up-to-date build is left as it is.

import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

import { installPackages, nodeTool, OFFLINE, run } from './run.mjs';

const SOURCES = ['src', 'assets', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'];

/** What the environment puts into the app. */
const variables = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_') || name === 'ANDROID_VERSION_CODE')
    .sort(),
);

export function build(platform, { force = false } = {}) {
  const folder = `dist/${platform}`;
  const record = `${folder}.variables.json`; // beside the folder: the service hands out all that lies in it
  if (!force && isUpToDate(folder, record)) return;
  rmSync(folder, { recursive: true, force: true });
  mkdirSync('dist', { recursive: true });
  writeFileSync(record, variables); // first, so that what changes during the build is newer
  run(nodeTool('expo'), ['export', '-p', platform, '--output-dir', folder], { env: OFFLINE });
}

function isUpToDate(folder, record) {
  return (
    existsSync(join(folder, 'metadata.json')) &&
    existsSync(record) &&
    readFileSync(record, 'utf8') === variables &&
    SOURCES.every((source) => newest(source) <= statSync(record).mtimeMs)
  );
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
