import { join } from 'node:path';
import { test as base, type BrowserContext, type Page } from '@playwright/test';
import { startSandbox, type Sandbox, type SandboxOptions } from '../../sandbox/server';
import { followRequests } from './audit';

export { expect } from '@playwright/test';

export const phone = { width: 390, height: 844 };
export const desktop = { width: 1280, height: 900 };

export interface Setup extends Pick<SandboxOptions, 'page'> {
  /** A phone unless the test asks for a desktop window. */
  window?: { width: number; height: number };
  dark?: boolean;
  permissions?: string[];
  /** Console errors that the test causes on purpose. Any other one fails it. */
  expectedErrors?: RegExp[];
  /** The test moves time with `advance`, for which the browser's timers are taken over at the start. */
  movesTime?: boolean;
  /** Opened before the test begins. */
  address?: string;
}

/** The fixtures in one object, for helpers that need several of them. */
export interface Visit {
  page: Page;
  context: BrowserContext;
  sandbox: Sandbox;
  /** Unexpected console errors and uncaught exceptions so far, from every tab. */
  errors: string[];
  open(address: string): Promise<void>;
}

interface Fixtures extends Pick<Visit, 'sandbox' | 'errors' | 'open'> {
  setup: Setup;
  /** For tests about movements: drags, and what slides or fades. Others spare the time for them. */
  hasMotion: boolean;
  visit: Visit;
  /** Lets time pass for the sandbox and the browser alike. Each of the app's timers fires at most once. */
  advance(ms: number): Promise<void>;
}

/** Another export can be tested without touching the one of `npm test`. */
const webFolder = process.env.WEB_FOLDER ?? join(__dirname, '..', '..', 'dist', 'sandbox-web');
const registrationSiteFolder = join(__dirname, '..', '..', 'dist', 'registration-site');
const isPhone = ({ window = phone }: Setup) => window.width < 700;

/** A new player on a new device: an empty browser profile and a sandbox of its own, whose clock is frozen. */
export const test = base.extend<Fixtures>({
  setup: [{}, { option: true }],
  hasMotion: [false, { option: true }],
  viewport: ({ setup }, provide) => provide(setup.window ?? phone),
  hasTouch: ({ setup }, provide) => provide(isPhone(setup)),
  isMobile: ({ setup }, provide) => provide(isPhone(setup)),
  colorScheme: ({ setup }, provide) => provide(setup.dark ? 'dark' : 'light'),
  contextOptions: ({ hasMotion }, provide) => provide({ reducedMotion: hasMotion ? 'no-preference' : 'reduce' }),
  // A player who has answered the onboarding's questions, unless the test is about them.
  permissions: ({ setup }, provide) => provide(setup.permissions ?? ['geolocation', 'notifications']),

  sandbox: async ({ setup }, provide) => {
    const sandbox = await startSandbox({
      webFolder,
      registrationSiteFolder,
      page: setup.page,
      clock: { frozen: true },
    });
    await provide(sandbox);
    await sandbox.close();
  },

  // Depends on the sandbox so that it stops listening first: a closing server makes the app log errors.
  errors: async ({ context, setup, sandbox: _sandbox }, provide) => {
    const errors: string[] = [];
    const note = (text: string) => {
      if (!setup.expectedErrors?.some((expected) => expected.test(text))) errors.push(text);
    };
    context.on('console', (message) => {
      if (message.type() === 'error') note(`${message.text()} (${message.location().url})`);
    });
    context.on('weberror', (failure) => note(failure.error().stack ?? failure.error().message));
    await provide(errors);
    // A test may end before its routes have had their answers.
    await Promise.all(context.pages().map((page) => page.unrouteAll({ behavior: 'ignoreErrors' })));
    base.expect([...errors], 'errors in the console').toEqual([]);
  },

  open: ({ page, sandbox }, provide) =>
    provide(async (address) => {
      await page.goto(sandbox.origin + address);
    }),

  advance: ({ context, page, sandbox, setup }, provide) => {
    const settle = followRequests(page, sandbox);
    return provide(async (ms) => {
      if (!setup.movesTime) throw new Error('advance() needs testWith({ movesTime: true })');
      // A request on its way would run out of time.
      await settle(5000);
      // The sandbox first, so that whatever the app's timers ask for is already the later world.
      const { controls, world } = sandbox.operator;
      controls.keepsTimeBack = true;
      world.clock.advance(ms);
      await context.clock.fastForward(ms);
      controls.keepsTimeBack = false;
    });
  },

  visit: [
    async ({ page, context, sandbox, errors, open, setup }, provide) => {
      if (setup.movesTime) await context.clock.install();
      if (setup.address !== undefined) await open(setup.address);
      await provide({ page, context, sandbox, errors, open });
    },
    { auto: true },
  ],
});

/** `test` with another window, edition or first address: `testWith({ address: '/login' })('…', …)`. */
export const testWith = (setup: Setup) => test.extend({ setup });
