import { join } from 'node:path';
import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/lib/chromium.mjs';
import { root } from './scripts/lib/run.mjs';

export default defineConfig({
  testDir: 'e2e',
  // Builds the browser app. In full, since the screenshots' config takes it over into another folder.
  globalSetup: join(root, 'scripts/lib/browser-app.mjs'),
  outputDir: 'test-results',
  fullyParallel: true,
  workers: 4,
  timeout: 120_000,
  expect: { timeout: 15_000 },
  retries: 0,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  use: {
    // The size of the design; the app reads it once, while it loads.
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    locale: 'en-US',
    launchOptions: { executablePath: findChromium() ?? undefined },
    // A trace doubles the work of every story: ask for one with --trace on.
    screenshot: 'only-on-failure',
  },
});
