import type { Page } from '@playwright/test';
import { heading, logIn, seen } from '../support/player';
import { expect, testWith } from '../support/test';

/** Whatever covers the app until its player has answered. */
interface Cover {
  player: string;
  /** Words that nothing else says. */
  shows: string;
  answer: string;
  /** Where the answer goes. */
  path: string;
  logOut?: string;
}

const covers: Record<string, Cover> = {
  'the notice about high deposits': {
    player: 'theo@sandbox.test',
    shows: 'deposited over',
    answer: 'Confirm',
    path: '/ack-ny-deposit',
  },
  'new terms': {
    player: 'terry@sandbox.test',
    shows: 'Updated Terms of Service',
    answer: 'I Agree',
    path: '/profile',
    logOut: 'I disagree, log me out',
  },
  'details to confirm': {
    player: 'reese@sandbox.test',
    shows: 'Is this still right?',
    answer: 'Confirm',
    path: '/re-attestation',
  },
};

const expectedErrors = [/status of 5\d\d/, /ERR_|Failed to load/];

for (const [name, { player, shows, answer, path, logOut = 'Not now, log me out' }] of Object.entries(covers)) {
  const cover = (page: Page) => page.getByRole('dialog').filter({ hasText: shows }).locator('visible=true');

  testWith({ address: '/', expectedErrors })(
    `${name}: the player can log out while the service is silent`,
    async ({ page, sandbox }) => {
      await logIn(page, player);
      await expect(cover(page)).toBeVisible();
      sandbox.operator.controls.add({ path, hold: true });
      await seen(page, 'button', answer).click();
      await seen(page, 'button', logOut).click();
      await expect(seen(page, 'button', 'Log In')).toBeVisible();
      await expect(cover(page)).toBeHidden();
    },
  );

  testWith({ address: '/', expectedErrors })(
    `${name}: while the service refuses, the player gets at their money and the self-exclusion`,
    async ({ page, sandbox }) => {
      await logIn(page, player);
      await expect(cover(page)).toBeVisible();
      sandbox.operator.controls.add({ path, status: 500 });
      await seen(page, 'button', answer).click();
      await seen(page, 'link', 'withdraw').click();
      await expect(cover(page)).toBeHidden();
      await expect(heading(page, /withdraw/i)).toBeVisible();
      await seen(page, 'button', 'Close').click();
      await seen(page, 'link', 'exclude yourself').click();
      await expect(heading(page, /self.exclusion/i)).toBeVisible();
    },
  );
}
