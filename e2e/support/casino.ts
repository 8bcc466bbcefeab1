import { expect, type Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { logIn, seen } from './player';
import { rememberState } from './device';

/** Has an account in New Jersey, where there is a casino. */
export const JERSEY = 'jersey@sandbox.test';

/** For `testWith`: the edition that has a casino. */
export const withCasino = { page: { edition: 'varantis-sportsbook' as const } };

/** What a game's page shows: the studio's own, in a frame. */
export const gamePage = (page: Page, name: string) => page.frameLocator(`iframe[title="${name}"]`);

export const gameTile = (page: Page, name: string) => seen(page, 'button', name);

interface Start {
  page: Page;
  open: (address: string) => Promise<void>;
}

/** Opens the casino in New Jersey, for a guest unless a player is named. */
export async function openCasino({ page, open }: Start, address = '/casino', username?: string): Promise<void> {
  await rememberState(page, 'nj');
  if (username) {
    // The lightest page that has the header.
    await open('/casino/category/favorites');
    await logIn(page, username);
  }
  await open(address);
}

/** The app's requests to a path of the casino, or to one whose path holds this part. */
export const calls = ({ operator }: Sandbox, path: string, method?: string) =>
  operator.requests.list(path).filter((request) => !method || request.method === method);

/** Launches that reached the casino. */
export const launches = (sandbox: Sandbox) => calls(sandbox, '/launcher', 'POST');

export const expectGame = (page: Page, name: string) =>
  expect(gamePage(page, name).getByRole('button', { name: 'Spin' })).toBeVisible();

/** On the page of a game in the credit shop: ten spins for 250 credits, the cheapest there are. */
export async function chooseTenSpins(page: Page): Promise<void> {
  await page.getByRole('radio', { name: '$0.10' }).click();
  await page.getByRole('radio', { name: /^10 Spins/ }).click();
  await seen(page, 'button', 'Continue').click();
}
