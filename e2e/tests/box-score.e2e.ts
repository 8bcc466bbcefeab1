/*
 * Turns a live box score to its second page with a drag and back with the keyboard, and checks
 * each time whether the periods are in view. Time is passed by hand between the steps, so that a
 * turn can come to rest before it is judged.
 */
import { handOf } from '../support/hand';
import { gallery } from '../support/routes';
import { expect, test, testWith } from '../support/test';

test.use({ hasMotion: true });

testWith({ movesTime: true, address: gallery('BoxScore', 'as it comes') })(
  'a live box score turns to its periods under a finger, and back by its dots with the keyboard',
  async ({ page }) => {
    const periods = page.getByTestId('scoreboard-s-0');
    const spotlight = page
      .getByRole('group', { name: /^Live: / })
      .getByText('AUS 12')
      .first();
    // The abbreviation comes with the teams file, and a finger on the splash would reach nothing.
    await expect(spotlight).toBeInViewport();
    await expect(page.getByTestId('splash')).toHaveCount(0);
    await expect(periods).not.toBeInViewport();

    const hand = await handOf(page);
    await hand.pass(200);
    // The drag starts on the dots and goes 140 pixels to the left, which brings the next page in
    // from the right.
    await hand.drag(page.getByRole('button', { name: 'Page 2 of 2' }), { x: -140 });
    await hand.pass(1000);
    // A ratio of 1 asks for the periods in full, so a page that stopped halfway would fail.
    await expect(periods).toBeInViewport({ ratio: 1 });

    await page.getByRole('button', { name: 'Page 1 of 2' }).press('Enter');
    await hand.pass(1000);
    await expect(periods).not.toBeInViewport();
  },
);
