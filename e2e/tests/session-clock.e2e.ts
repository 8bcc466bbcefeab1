import { placeBetButton, pressPrice } from '../support/betslip';
import { logIn, seen } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { desktop, expect, phone, testWith } from '../support/test';

for (const [name, window] of Object.entries({ phone, desktop })) {
  testWith({ window, address: '/' })(
    `on a ${name} the session's clock is in sight on every page`,
    async ({ page, open }) => {
      await logIn(page);
      const clock = page.getByTestId('session-timer-footer').locator('visible=true').last();
      await expect(clock).toBeInViewport({ ratio: 1 });
      for (const path of ['/promos', '/account', '/racebook', '/daily_swing']) {
        await open(path);
        await expect(clock, path).toBeInViewport({ ratio: 1 });
      }
    },
  );
}

testWith({ address: '/', movesTime: true })(
  'the reminder of how long one has played leaves the keys of the quick bet free',
  async ({ page, advance }) => {
    await logIn(page);
    await pressPrice(page, linesOf(EVENTS.liveBasketball).spread.away);
    await expect(placeBetButton(page)).toBeVisible();
    await advance(31 * 60_000);
    await expect(page.getByTestId('session-toast-container')).toBeInViewport({ ratio: 1 });
    for (const key of ['1', '5', '0', 'Decimal point']) await seen(page, 'button', key).click({ trial: true });
  },
);
