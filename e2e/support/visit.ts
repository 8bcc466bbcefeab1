import { join } from 'node:path';
import type { Browser, BrowserContext, Page } from '@playwright/test';
import { startSandbox, type Sandbox, type SandboxOptions } from '../../sandbox/server';

export interface VisitOptions extends Pick<SandboxOptions, 'page'> {
  /** A phone unless the journey asks for a desktop window. */
  window?: { width: number; height: number };
  dark?: boolean;
  permissions?: string[];
  /** Console errors that this journey causes on purpose. */
  expectedErrors?: RegExp[];
  address?: string;
}

export interface Visit {
  page: Page;
  context: BrowserContext;
  sandbox: Sandbox;
  /** What the app wrote to the console as an error, other than expected ones. */
  errors: string[];
  open(address: string): Promise<void>;
  close(): Promise<void>;
}

/** Another export can be walked through without touching the one of `npm test`. */
const webFolder = process.env.WEB_FOLDER ?? join(__dirname, '..', '..', 'dist', 'sandbox-web');
export const phone = { width: 390, height: 844 };
export const desktop = { width: 1280, height: 900 };

/** A new player on a new device: an empty browser profile and a sandbox of its own. */
export async function visit(browser: Browser, options: VisitOptions = {}): Promise<Visit> {
  const sandbox = await startSandbox({ webFolder, page: options.page });
  const window = options.window ?? phone;
  const context = await browser.newContext({
    viewport: window,
    hasTouch: window.width < 700,
    isMobile: window.width < 700,
    colorScheme: options.dark ? 'dark' : 'light',
    // A player who has answered the first start's questions, unless the journey is about them.
    permissions: options.permissions ?? ['geolocation', 'notifications'],
    geolocation: { latitude: 32.3, longitude: -90.2 },
    reducedMotion: 'no-preference',
  });
  const page = await context.newPage();
  page.setDefaultTimeout(15_000);
  const errors: string[] = [];
  const note = (text: string) => {
    if (!options.expectedErrors?.some((expected) => expected.test(text))) errors.push(text);
  };
  page.on('console', (message) => {
    if (message.type() === 'error') note(`${message.text()} (${message.location().url})`);
  });
  page.on('pageerror', (error) => note(error.stack ?? error.message));

  const open = async (address: string) => {
    await page.goto(sandbox.origin + address);
  };
  if (options.address !== undefined) await open(options.address);
  return {
    page,
    context,
    sandbox,
    errors,
    open,
    close: async () => {
      await context.close();
      await sandbox.close();
    },
  };
}
