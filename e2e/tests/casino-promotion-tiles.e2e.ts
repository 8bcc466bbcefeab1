import { findCasinoOffer } from '../../sandbox/world/casino/casinoOffers';
import { logIn, seen } from '../support/player';
import { setFlag } from '../support/steer';
import { expect, testWith } from '../support/test';

const JERSEY = 'jersey@sandbox.test';

testWith({ page: { edition: 'varantis-sportsbook' } })(
  'in the newer design a promotion turns over, and one of its games is played from the back',
  async ({ page, sandbox, open }) => {
    const { world } = sandbox.operator;
    world.casinoBonuses.claim(world.accountByUsername(JERSEY)!, findCasinoOffer('bc-4103')!);
    await setFlag(sandbox, 'ff_casinoUnifiedDesign', true);
    await open('/us/nj/promos');
    await logIn(page, JERSEY);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();

    await seen(page, 'button', 'Turn over: Play $50 Get $10').press('Enter');
    const back = page.getByTestId('promo-flipper-back-bc-4103').locator('visible=true').last();
    await expect(seen(page, 'button', 'Turn back: Play $50 Get $10')).toBeFocused();
    await expect(back.getByText('$0 of $50')).toBeVisible();
    await back.getByRole('button').first().click();
    await expect(page).toHaveURL(/\/casino\/play/);
  },
);
