import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { chromium, type Browser, type LaunchOptions } from '@playwright/test';

/** The first one draws no window of its own around the page, which halves the time of most tests. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Chromium from the setting CHROMIUM_PATH, or found on PATH. No browser is downloaded. */
function findChromium(): string | undefined {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  for (const name of names) {
    try {
      const path = execFileSync('which', [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
      if (existsSync(path)) return path;
    } catch {
      // The next name may be there.
    }
  }
  return undefined;
}

/**
 * For visits of a few seconds, which don't pay for compiling hot code or for reading scripts on further threads: tests
 * take a fifth less time. Of several lists of features the last one counts, so this one repeats Playwright's.
 */
export const forShortVisits = [
  '--js-flags=--no-turbofan,--no-maglev',
  `--disable-features=${[
    'ScriptStreaming',
    'AvoidCorsURLLoaderRestartOnRedirect',
    'AvoidUnnecessaryBeforeUnloadCheckSync',
    'DestroyProfileOnBrowserClose',
    'HttpsFirstBalancedModeAutoEnable',
    'HttpsUpgrades',
    'MediaRouter',
    'OptimizationHints',
    'PaintHolding',
    'SuppressFullscreenFromUnfocusedView',
    'ThirdPartyStoragePartitioning',
  ].join()}`,
];

export function launchOptions(args: string[] = []): LaunchOptions {
  const executablePath = findChromium();
  if (!executablePath) {
    throw new Error(
      'No Chromium was found. Install it ("apt-get install chromium-headless-shell" on Debian) or set CHROMIUM_PATH to a Chromium or Chrome.',
    );
  }
  return {
    executablePath,
    args: [
      '--disable-quic',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      ...args,
    ],
  };
}

export const openBrowser = (args?: string[]): Promise<Browser> => chromium.launch(launchOptions(args));
