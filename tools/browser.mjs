// The journeys through the app in a browser. Takes the test runner's arguments: npm run test:browser -- session

import { build } from './build.mjs';
import { findChromium } from './chromium.mjs';
import { installPackages, nodeTool, run } from './run.mjs';

installPackages();
build('web');
const env = { ...process.env, CHROMIUM_PATH: findChromium() ?? '' };
run(nodeTool('playwright'), ['test', '--config', 'e2e/playwright.config.ts', ...process.argv.slice(2)], {
  env,
});
