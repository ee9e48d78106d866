// How long she waits, in a browser slowed down to a cheap phone. Each figure stands beside that of an empty app built from
// the same packages and measured in the same run, so that two machines, or two changes, can be compared by their ratio.
// npm run bench [-- --rounds 9]

import { spawn } from 'node:child_process';
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { build } from './build.mjs';
import { findChromium } from './chromium.mjs';
import { buildEmptyApp, serveEmptyApp } from './emptyApp.mjs';
import { installPackages, nodeTool } from './run.mjs';

installPackages();
build('web');
const emptyApp = buildEmptyApp('web');
const { chromium } = await import('@playwright/test');

const { values } = parseArgs({ options: { rounds: { type: 'string', default: '7' } } });
const SLOWDOWN = 4;

const service = spawn(nodeTool('tsx'), ['service/main.ts', '--port', '0', '--memory']);
const address = await new Promise((resolve) => {
  service.stdout.on('data', (data) => resolve(/listening on (\S+)/.exec(data)?.[1]));
});
const empty = await serveEmptyApp(emptyApp);
const browser = await chromium.launch({ executablePath: findChromium() });

try {
  const [bareStart, signInStart, todayStart] = await medians([
    () => start(empty.address, 'Nothing here'),
    () => start(address, 'Log in'),
    async () => start(`${address}/today`, 'Cycle Day', await signIn()),
  ]);
  print('start of an empty app', bareStart, bareStart);
  print('start with the sign-in', signInStart, bareStart);
  print('start with the Today tab', todayStart, bareStart);

  const page = await openPage();
  await page.goto(empty.address);
  const [bareKey] = await medians([() => typeInBareField(page)]);
  await signIn(page);
  const [back, month, log, key] = await medians([
    () => backToToday(page),
    () => nextMonth(page),
    () => openLog(page),
    () => typeNote(page),
  ]);
  print('back to the Today tab', back, bareStart);
  print('turn a month', month, bareStart);
  print('open the log form', log, bareStart);
  print('a key press in a bare field', bareKey, bareKey);
  print('the first one in the notes', key, bareKey);

  printSize('script of an empty app', emptyApp, emptyApp);
  printSize('script of ours', 'dist/web', emptyApp);
} finally {
  await browser.close();
  service.kill();
  empty.close();
}

/** A phone that has never seen the app, or has just what an earlier visit left on it. */
async function openPage(storageState) {
  const context = await browser.newContext({
    viewport: { width: 400, height: 860 },
    locale: 'en-GB',
    storageState,
  });
  const page = await context.newPage();
  const cdp = await context.newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return page;
}

/** Answers what a signed-in phone has stored. */
async function signIn(page) {
  page ??= await openPage();
  await page.goto(address);
  await page.getByLabel('Email').fill('tracking@example.com');
  await page.getByLabel('Password').fill(process.env.DEMO_PASSWORD || 'ambrel-demo');
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByText(/Cycle Day/).waitFor();
  return page.context().storageState();
}

/**
 * From the first byte of the page to the frame that shows the text. The page looks out for it itself: asked from outside,
 * it would answer only now and then.
 */
async function start(url, text, storageState) {
  const page = await openPage(storageState);
  await page.addInitScript((awaited) => {
    window.shown = new Promise((resolve) => {
      const observer = new MutationObserver(() => {
        if (!document.body?.textContent.includes(awaited)) return;
        observer.disconnect();
        requestAnimationFrame(() => {
          document.body.getBoundingClientRect(); // lays out the frame that is about to be painted
          resolve(performance.now());
        });
      });
      observer.observe(document, { childList: true, characterData: true, subtree: true });
    });
  }, text);
  await page.goto(url, { waitUntil: 'commit' });
  const duration = await page.evaluate(() => window.shown);
  await page.context().close();
  return duration;
}

async function backToToday(page) {
  await page.goto(`${address}/today`);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.waitForTimeout(600); // the tabs have moved past each other
  return untilDrawn(page, () => page.getByRole('tab', { name: 'Today' }).click());
}

/** To a month that stood beside the shown one for a moment, as she would turn the page. */
async function nextMonth(page) {
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.waitForTimeout(1200);
  return untilDrawn(page, () => page.getByRole('button', { name: 'Next month' }).click());
}

async function openLog(page) {
  await page.goto(`${address}/today`);
  const button = page.getByRole('button', { name: "Log today's health data" });
  await button.waitFor();
  await page.waitForTimeout(600);
  const begin = performance.now();
  await button.click();
  await page.getByRole('button', { name: 'Save daily log' }).waitFor();
  return performance.now() - begin;
}

async function typeInBareField(page) {
  await page.getByPlaceholder('A bare field').click();
  await page.waitForTimeout(300);
  return untilDrawn(page, () => page.keyboard.press('a'));
}

/** Stands on the form that the step before has opened. */
async function typeNote(page) {
  const notes = page.getByPlaceholder('Any additional notes...');
  if (!(await notes.isVisible())) await page.getByRole('button', { name: /^Notes/ }).click();
  await notes.click();
  await page.waitForTimeout(300);
  return untilDrawn(page, () => page.keyboard.press('a'));
}

/** From the browser's event to the frame that shows its effect. */
async function untilDrawn(page, act) {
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

/** Takes the measurements in turns, so that a moment when the machine is busy weighs on all of them. */
async function medians(measures) {
  const times = measures.map(() => []);
  for (let round = 0; round < Number(values.rounds); round += 1) {
    for (const [index, measure] of measures.entries()) times[index].push(await measure());
  }
  return times.map((all) => all.sort((a, b) => a - b)[Math.floor(all.length / 2)]);
}

function print(name, ms, floor) {
  console.log(`${name.padEnd(28)} ${Math.round(ms).toString().padStart(6)} ms  ${(ms / floor).toFixed(2)}`);
}

function printSize(name, folder, emptyFolder) {
  const [size, floor] = [folder, emptyFolder].map((built) => scriptBytes(join(built, '_expo')));
  const kilobytes = Math.round(size / 1000).toString();
  console.log(`${name.padEnd(28)} ${kilobytes.padStart(6)} kB  ${(size / floor).toFixed(2)}`);
}

function scriptBytes(path) {
  if (!statSync(path).isDirectory()) return /\.(js|hbc)$/.test(path) ? statSync(path).size : 0;
  return readdirSync(path).reduce((sum, name) => sum + scriptBytes(join(path, name)), 0);
}
