import { defineConfig } from '@playwright/test';
import { forShortVisits, launchOptions } from './e2e/support/browser';

export default defineConfig({
  testDir: 'e2e/tests',
  testMatch: '**/*.e2e.ts',
  outputDir: 'dist/e2e-results',
  fullyParallel: true,
  workers: '75%',
  // A test that passes on its second try has found a fault.
  retries: 0,
  forbidOnly: Boolean(process.env.CI),
  timeout: 120_000,
  expect: { timeout: 15_000 },
  reporter: 'list',
  use: {
    launchOptions: launchOptions(forShortVisits),
    actionTimeout: 15_000,
    geolocation: { latitude: 32.3, longitude: -90.2 },
    // Filming every test costs more than the test; the trace's DOM snapshots show the same.
    trace: { mode: 'retain-on-failure', screenshots: false },
    screenshot: 'only-on-failure',
  },
});
