// The least that can be built from our packages: the router and one screen with a text. What it costs is the floor for every figure of ours.

import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { nodeTool, OFFLINE, run } from './run.mjs';

const FILES = {
  'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'expo-router/entry' }),
  'app.json': JSON.stringify({
    expo: { name: 'Empty', slug: 'empty', platforms: ['web', 'android'], plugins: ['expo-router'] },
  }),
  'babel.config.js': "module.exports = { presets: ['babel-preset-expo'] };",
  'app/index.js': `
    import { createElement } from 'react';
    import { Text, TextInput, View } from 'react-native';
    export default function Empty() {
      return createElement(View, null,
        createElement(Text, null, 'Nothing here'),
        createElement(TextInput, { placeholder: 'A bare field', multiline: true }));
    }`,
};

/** Builds it once for each set of packages, into the system's temporary folder. Answers the folder of the build. */
export function buildEmptyApp(platform) {
  const packages = createHash('sha256')
    .update(readFileSync('package-lock.json'))
    .update(JSON.stringify(FILES));
  const project = join(tmpdir(), `ambrel-empty-app-${packages.digest('hex').slice(0, 12)}`);
  const built = join(project, 'dist', platform);
  if (existsSync(join(built, 'metadata.json'))) return built;

  mkdirSync(join(project, 'app'), { recursive: true });
  for (const [name, content] of Object.entries(FILES)) writeFileSync(join(project, name), content);
  const modules = resolve('node_modules');
  writeFileSync(
    join(project, 'metro.config.js'),
    `const config = require('expo/metro-config').getDefaultConfig(__dirname);
     config.watchFolders = [${JSON.stringify(modules)}];
     module.exports = config;`,
  );
  if (!existsSync(join(project, 'node_modules'))) symlinkSync(modules, join(project, 'node_modules'));
  run(resolve(nodeTool('expo')), ['export', '-p', platform, '--output-dir', built], {
    env: OFFLINE,
    cwd: project,
    stdio: 'ignore',
  });
  return built;
}

/** Serves it on a free port of this machine, the way the local service serves ours. */
export async function serveEmptyApp(folder) {
  const { serve } = await import('@hono/node-server');
  const { serveStatic } = await import('@hono/node-server/serve-static');
  const { Hono } = await import('hono');
  const app = new Hono().use('*', serveStatic({ root: folder }));
  return new Promise((resolve) => {
    const server = serve({ fetch: app.fetch, port: 0, hostname: '127.0.0.1' }, ({ port }) =>
      resolve({ address: `http://localhost:${port}`, close: () => server.close() }),
    );
  });
}
