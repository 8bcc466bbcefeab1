/*
 * Follows referrals from the shared link to the reward, the cards that show how far friends have
 * come, and the end of a referral once its player logs out. The first test plays both sides in one
 * browser and finishes in the sandbox's own world, where a deposit and a bet are made without the
 * page. The last hands a link to an app that is already open, so the referral has to join a
 * registration in progress.
 */
import { logOut } from '../support/account';
import { handOver } from '../support/device';
import { heading, logIn, seen, VERA } from '../support/player';
import { navigate } from '../support/routes';
import { codeField, enterBirthdayAndPhone, fillCredentials, goToTerms, NEWCOMER } from '../support/signUp';
import { expect, test, testWith } from '../support/test';

testWith({ permissions: ['clipboard-read', 'clipboard-write', 'geolocation', 'notifications'] })(
  'a friend joins by the link that a player shared, and both are awarded',
  async ({ page, sandbox, open }) => {
    test.setTimeout(120_000);
    await open('/promos/refer');
    await logIn(page);
    await expect(page.getByTestId('referral-step-3')).toBeVisible();
    await page.getByTestId('refer-friend-button').click();
    await expect(page.getByText('Your invite link was copied')).toBeVisible();
    const message = await page.evaluate(() => navigator.clipboard.readText());
    // Takes the address at the end of the copied message, from `http` up to the last character,
    // with no space between. Without a match the link is an empty string, and the next line fails
    // with a clear difference.
    const link = /http\S+$/.exec(message)?.[0] ?? '';
    expect(link).toContain('?AR=RAF-VERA2026');

    // The friend has a device of their own.
    await page.evaluate(() => localStorage.clear());
    await page.goto(link);
    await expect(page.getByRole('heading', { name: 'Vera has invited you' })).toBeVisible();
    await page.getByRole('link', { name: 'Join Now' }).click();
    await expect(page.getByText('Your friend referred you!')).toBeVisible();
    // Leaves the page of the invitation and loads the app anew, so the referral must have been
    // kept to count at the end of the sign-up.
    await open('/');
    await goToTerms(page);
    await seen(page, 'button', 'Confirm').click();
    await expect(page).toHaveURL(/verification\/success/);

    const { world } = sandbox.operator;
    const vera = world.accountByUsername(VERA)!;
    const [referral] = world.referrals.madeBy(vera);
    const friend = referral!.account!;
    // Amounts are in cents, so this is a deposit of $50. It must not bring the reward on its own,
    // which the next line checks before a bet is placed.
    world.ledger.post(friend, { reference: 'first', kind: 'deposit', cents: { cash: 5000 } });
    expect(world.bonuses.freeBetsOf(vera)).toEqual([]);
    // Announces the bet on the bus directly instead of placing one through the page. The cast lets
    // an event with just these two fields through the type check.
    world.bus.emit('bet.placed', { account: friend, paidBy: 'cash' } as never);
    for (const each of [vera, friend]) {
      // Both sides get 2500 cents, which is $25. `toContain` leaves room for other free bets that
      // an account may hold.
      expect(world.bonuses.freeBetsOf(each).map(({ amountCents }) => amountCents)).toContain(2500);
    }
  },
);

test('a player sees how far each friend has come', async ({ page, open }) => {
  await open('/promos/refer');
  await logIn(page, 'frida@sandbox.test');
  const cards = page.getByTestId('referral-card');
  await expect(cards).toHaveCount(6);
  // Three of the six cards stand for the three states: still running, awarded and expired.
  await expect(cards.filter({ hasText: 'Nora Whitfield' })).toContainText('5 Days Left');
  await expect(cards.filter({ hasText: 'Marcus Bell' })).toContainText('Awarded on');
  await expect(cards.filter({ hasText: 'Dale Hutchins' })).toContainText('Expired on');

  await seen(page, 'button', 'How it Works').click();
  const drawer = page.getByTestId('referral-how-it-works-overlay');
  await expect(drawer.getByText('Share your link')).toBeVisible();
  await drawer.getByRole('button', { name: 'Close', exact: true }).last().click();
  await expect(drawer).toBeHidden();
  await expect(heading(page, 'Invite friends and you both get rewarded!')).toBeVisible();
});

/**
 * Carries a referral and a promo code at once. The parameter is written `ar` here and `AR` in the
 * link shared above, so both spellings have to work.
 */
const LINK = 'https://sportsbook.varantis.example/us/ms/registration?ar=RAF-VERA2026&bc=BOOST25';

test('a friend’s link counts also for whoever had begun to join, and for nobody after them', async ({ page, open }) => {
  test.setTimeout(120_000);
  // The text may be in the document more than once, so copies that can't be seen are left out.
  const referred = page.getByText('Your friend referred you!').locator('visible=true');
  const offer = seen(page, 'button', 'View welcome offer details');
  await open('/');
  await seen(page, 'button', 'Join').click();
  await page.getByLabel('Email address').fill('typed@new.test');
  // The link reaches the page while the form is half filled. It must add the friend and the code
  // without clearing the address typed just before.
  await handOver(page, 'OPEN_LINK', LINK);
  await expect(referred).toBeVisible();
  await expect(offer).toContainText('BOOST25');
  await expect(page.getByLabel('Email address').locator('visible=true')).toHaveValue('typed@new.test');

  await fillCredentials(page);
  await enterBirthdayAndPhone(page);
  await codeField(page).fill(NEWCOMER.code);
  await seen(page, 'button', "Yes, that's me").click();
  await seen(page, 'button', 'Confirm').click();
  await expect(heading(page, "You're verified!")).toBeVisible();
  // Not by one of its buttons.
  await navigate({ page }, '/promos');
  await logOut(page);
  await seen(page, 'button', 'Join').click();
  // Waits for the default offer to show that the new registration has been drawn. Only then does
  // the absence of the referral on the next line mean anything.
  await expect(offer).toContainText('WELCOME50');
  await expect(referred).toHaveCount(0);
});
