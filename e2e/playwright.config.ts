import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: '.',
  testMatch: '*.journey.ts',
  outputDir: '../test-results',
  fullyParallel: true,
  workers: process.env.CI ? 4 : '50%',
  retries: process.env.CI ? 1 : 0, // a busy machine stalls now and then; a fault fails twice
  forbidOnly: Boolean(process.env.CI),
  reporter: process.env.CI ? 'line' : 'list',
  timeout: process.env.CI ? 120_000 : 45_000, // a long journey must not fail for a slow machine
  expect: { timeout: 10_000 },
  use: {
    launchOptions: { executablePath: process.env.CHROMIUM_PATH },
    viewport: { width: 400, height: 860 },
    locale: 'en-GB',
    timezoneId: 'America/Los_Angeles', // west of Greenwich, where a day read as UTC is the day before
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
});
