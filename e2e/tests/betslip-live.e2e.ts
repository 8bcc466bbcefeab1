import type { Page } from '@playwright/test';
import { bettingOf } from '../support/betting';
import { logIn } from '../support/player';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { expect, testWith } from '../support/test';

const test = testWith({ address: '/' });
const { spread } = linesOf(EVENTS.liveBasketball);

const price = (page: Page, id: string) => page.getByTestId(priceButtonId(id)).locator('visible=true').first();

test('a selection stays live on the betslip when its page is left, and is priced again when it moves', async ({
  page,
  sandbox,
}) => {
  await logIn(page);
  const book = sportsbookOf(sandbox);
  const quoted = () => bettingOf(sandbox).quotesSent().at(-1);
  await price(page, spread.away).click();
  await expect.poll(quoted).toMatchObject({ legs: [{ selectionId: spread.away }] });

  await page.getByTestId('tab-rewards').click();
  book.setPrice(spread.away, 175);
  await expect.poll(quoted).toMatchObject({ legs: [{ price: { american: '+175' } }] });
  book.setLine(spread.id, -6.5);
  await expect.poll(quoted).toMatchObject({ legs: [{ line: 6.5 }] });
});
