import { defineConfig } from '@playwright/test';

// Only the runner is Playwright's: these tests open no browser.
export default defineConfig({
  testMatch: '*.e2e.ts',
  outputDir: '../../dist/android-results',
  fullyParallel: true,
  workers: 2,
  forbidOnly: Boolean(process.env.CI),
  timeout: 180_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
});
