// How long she waits, in a browser slowed down to a cheap phone. Each figure stands beside that of an empty screen from
// the same run, so that two machines, or two changes, can be compared by their ratio. npm run bench [-- --rounds 9]

import { spawn } from 'node:child_process';
import { parseArgs } from 'node:util';

import { build } from './build.mjs';
import { findChromium } from './chromium.mjs';
import { installPackages, nodeTool } from './run.mjs';

installPackages();
build('web');
const { chromium } = await import('playwright-core');

const { values } = parseArgs({ options: { rounds: { type: 'string', default: '7' } } });
const SLOWDOWN = 4;

const service = spawn(nodeTool('tsx'), ['service/main.ts', '--port', '0', '--memory']);
const address = await new Promise((resolve) => {
  service.stdout.on('data', (data) => resolve(/listening on (\S+)/.exec(data)?.[1]));
});
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width: 400, height: 860 }, locale: 'en-GB' });

try {
  await signIn();
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

  const empty = await median(() => start('/log-tab', 'Settings'));
  print('start with an empty screen', empty, empty);
  print('start with the Today tab', await median(() => start('/today', /Cycle Day/)), empty);
  print('back to the Today tab', await median(backToToday), empty);
  print('open the log form', await median(openLog), empty);
  print('a key press in the notes', await median(typeNote), empty);
} finally {
  await browser.close();
  service.kill();
}

async function signIn() {
  await page.goto(address);
  await page.getByLabel('Email').fill('tracking@example.com');
  await page.getByLabel('Password').fill(process.env.DEMO_PASSWORD || 'ambrel-demo');
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByText(/Cycle Day/).waitFor();
}

async function start(path, sign) {
  const begin = performance.now();
  await page.goto(address + path);
  await page.getByText(sign).first().waitFor();
  return performance.now() - begin;
}

async function backToToday() {
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.waitForTimeout(600); // the tabs have moved past each other
  return untilDrawn(() => page.getByRole('tab', { name: 'Today' }).click());
}

async function openLog() {
  await page.goto(`${address}/today`);
  const button = page.getByRole('button', { name: "Log today's health data" });
  await button.waitFor();
  await page.waitForTimeout(600);
  const begin = performance.now();
  await button.click();
  await page.getByRole('button', { name: 'Save daily log' }).waitFor();
  return performance.now() - begin;
}

/** Stands on the form that the step before has opened. */
async function typeNote() {
  const notes = page.getByPlaceholder('Any additional notes...');
  if (!(await notes.isVisible())) await page.getByRole('button', { name: /^Notes/ }).click();
  await notes.click();
  await page.waitForTimeout(300);
  return untilDrawn(() => page.keyboard.press('a'));
}

/** From the browser's event to the frame that shows its effect. */
async function untilDrawn(act) {
  await page.evaluate(() => {
    window.drawn = new Promise((resolve) => {
      const measure = () => {
        const begin = performance.now();
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - begin)));
      };
      addEventListener('keydown', measure, { once: true, capture: true });
      addEventListener('pointerdown', measure, { once: true, capture: true });
    });
  });
  await act();
  return page.evaluate(() => window.drawn);
}

async function median(measure) {
  const times = [];
  for (let round = 0; round < Number(values.rounds); round += 1) times.push(await measure());
  return times.sort((a, b) => a - b)[Math.floor(times.length / 2)];
}

function print(name, ms, empty) {
  console.log(`${name.padEnd(28)} ${Math.round(ms).toString().padStart(6)} ms  ${(ms / empty).toFixed(2)}`);
}
