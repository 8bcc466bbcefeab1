/*
 * Checks the casino promotion tiles of the newer design, which a feature flag turns on. Each test
 * claims a bonus in the sandbox world and sets the flag before it opens the page and logs in. The
 * tiles are then turned, played from or used to replace a bonus.
 */
import { findCasinoOffer } from '../../sandbox/world/casino/casinoOffers';
import { logIn, seen } from '../support/player';
import { setFlag } from '../support/steer';
import { expect, testWith } from '../support/test';

const JERSEY = 'jersey@sandbox.test';

// No address is given, because the test opens the page itself once the flag is set.
testWith({ page: { edition: 'varantis-sportsbook' } })(
  'in the newer design a promotion turns over, and one of its games is played from the back',
  async ({ page, sandbox, open }) => {
    const { world } = sandbox.operator;
    world.casinoBonuses.claim(world.accountByUsername(JERSEY)!, findCasinoOffer('bc-4103')!);
    await setFlag(sandbox, 'ff_casinoUnifiedDesign', true);
    await open('/us/nj/promos');
    await logIn(page, JERSEY);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();

    // The key is used instead of the mouse because turning the tile must also carry the focus to
    // the button that turns it back.
    await seen(page, 'button', 'Turn over: Play $50 Get $10').press('Enter');
    const back = page.getByTestId('promo-flipper-back-bc-4103').locator('visible=true').last();
    await expect(seen(page, 'button', 'Turn back: Play $50 Get $10')).toBeFocused();
    // The bonus was claimed just now and nothing has been wagered, so the progress starts at zero.
    await expect(back.getByText('$0 of $50')).toBeVisible();
    await back.getByRole('button').first().click();
    await expect(page).toHaveURL(/\/casino\/play/);
  },
);

testWith({ page: { edition: 'varantis-sportsbook' }, expectedErrors: [/status of 409/] })(
  'in the newer design a bonus that stands in the way of another is shown as its tile',
  async ({ page, sandbox, open }) => {
    const { world } = sandbox.operator;
    const account = world.accountByUsername(JERSEY)!;
    // This held bonus is what the next opt-in runs into, hence the expected 409.
    world.casinoBonuses.claim(account, findCasinoOffer('bc-4102')!);
    await setFlag(sandbox, 'ff_casinoUnifiedDesign', true);
    await open('/us/nj/promos');
    await logIn(page, JERSEY);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();
    await seen(page, 'button', 'Opt In and Deposit: Double Your Deposit up to $100').click();
    await expect(page.getByTestId('deposit-limit-old-promo')).toBeVisible();
    await expect(page.getByTestId('deposit-limit-new-promo')).toBeVisible();
    await seen(page, 'button', 'Yes, Opt In and Deposit').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    // The exact list proves both halves of the replacement: the old bonus is gone and the new one
    // is held.
    await expect.poll(() => world.casinoBonuses.heldBy(account).map(({ offer }) => offer.id)).toEqual(['bc-4101']);
  },
);
