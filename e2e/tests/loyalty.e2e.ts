/*
 * Follows the loyalty programme through the app: joining it, seeing one's tier and credits, and
 * handing the device to the next player. The tests press through the account menu and the rewards
 * pages, while rules in the sandbox hold back chosen answers so that the moments in between can be
 * looked at. Counting how often the account was read tells when the app has asked for fresh data,
 * which the page alone does not show.
 */
import type { Sandbox } from '../../sandbox/server';
import { logOut } from '../support/account';
import { heading, logIn, seen, submitLogin } from '../support/player';
import { desktop, expect, testWith } from '../support/test';

const BONNIE = 'bonnie@sandbox.test';
const ACCOUNT = '/accounts/[^/]+/rewards$/';

/** How often the app has asked for a loyalty account. */
const readsOf = ({ operator }: Sandbox) =>
  operator.requests.list('/accounts/').filter(({ path }) => path.endsWith('/rewards')).length;

testWith({ address: '/' })(
  'a player joins from the account menu, and reads the welcome in peace',
  async ({ page, sandbox }) => {
    await logIn(page, 'jo@sandbox.test');
    await seen(page, 'button', 'Account').click();
    await seen(page, 'button', 'Varantis Rewards').click();
    await expect(heading(page, 'Get more with Varantis Rewards®')).toBeVisible();

    const { controls, requests } = sandbox.operator;
    // Keeps the request open, so that the message about creating the account stays long enough to
    // be seen.
    const rule = controls.add({ path: '/rewardsOptIn', hold: true });
    await seen(page, 'button', 'Join Varantis Rewards').click();
    await expect(page.getByText('Creating your Varantis Rewards® account')).toBeVisible();
    // Counted before the rule goes, so that the reading which follows the join is surely above
    // this number.
    const readsBefore = readsOf(sandbox);
    controls.remove(rule);

    // The account is read again as soon as the player has joined.
    await expect(heading(page, 'Welcome to Varantis Rewards, Jo!')).toBeVisible();
    await expect.poll(() => readsOf(sandbox)).toBeGreaterThan(readsBefore);
    // Looked at a second time on purpose. The fresh account already says that the player is a
    // member, and this must not swap the welcome for the member's page before it has been read.
    await expect(heading(page, 'Welcome to Varantis Rewards, Jo!')).toBeVisible();
    const [request] = requests.list('/rewardsOptIn');
    expect(request!.headers).toMatchObject({ 'x-platform-type': 'M' });

    await seen(page, 'button', 'View My Varantis Rewards').click();
    await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
    // The same menu entry that led to the offer now leads to the tier, so the menu knows of the
    // membership too.
    await seen(page, 'button', 'Varantis Rewards').click();
    await expect(page.getByTestId('rewards-current-tier-label')).toHaveText('GOLD:');
  },
);

testWith({ address: '/promos/varantis-rewards' })(
  'whoever joins from the account menu is a member on the page below it too',
  async ({ page }) => {
    await logIn(page, 'jo@sandbox.test');
    await expect(heading(page, 'Get more with Varantis Rewards®')).toBeVisible();
    await seen(page, 'button', 'Account').click();
    await seen(page, 'button', 'Varantis Rewards').click();
    // The page and the menu above it both have such a button, and both count as visible. The last
    // one in the document is the menu's.
    const join = page.getByRole('button', { name: 'Join Varantis Rewards' }).locator('visible=true');
    await join.last().click();
    await seen(page, 'button', 'View My Varantis Rewards').click();
    await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
    await seen(page, 'button', 'Close').click();
    // The page below was never left or reloaded, so it must have learnt of the membership from the
    // shared account.
    await expect(page.getByTestId('rewards-current-tier-label')).toHaveText('GOLD:');
    await seen(page, 'button', 'Go to home page to place a bet').click();
    await expect(heading(page, 'Home')).toBeVisible();
  },
);

testWith({ address: '/' })(
  'the member sees the way to the next tier, and back leads out level by level',
  async ({ page }) => {
    await logIn(page, BONNIE);
    await seen(page, 'button', 'Account').click();
    await seen(page, 'button', 'Varantis Rewards').click();
    await expect(page.getByTestId('rewards-tier-credits')).toHaveText('2,500 Tier Credits');
    // The two figures add up: 2,500 earned and 2,500 missing put Platinum at 5,000 tier credits.
    await expect(page.getByTestId('rewards-credits-needed')).toHaveText('2,500 to reach');
    await expect(page.getByTestId('rewards-tier-incentive-text')).toHaveText(
      'Qualify for a monthly $25 Bonus Bet when you reach Platinum.',
    );
    // No casino here: credits are for bets, and for what lies outside the app.
    await expect(page.getByTestId('redeem-play-sportsbook-card')).toBeAttached();
    await expect(page.getByTestId('redeem-play-casino-card')).toHaveCount(0);

    await seen(page, 'button', 'Tiers & Benefits').click();
    await expect(heading(page, 'TIERS AND BENEFITS')).toBeVisible();
    await seen(page, 'menuitem', 'All Tiers').click();
    await expect(page.getByTestId('tier-section-zenith-crest')).toBeAttached();
    // Closing the tiers uncovers the rewards page, and going back from there uncovers the account
    // menu. Neither step may skip a level.
    await seen(page, 'button', 'Close').click();
    await expect(heading(page, 'VARANTIS REWARDS')).toBeVisible();
    await seen(page, 'button', 'Go back').click();
    await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
  },
);

testWith({ address: '/promos', window: desktop })(
  'the next player sees nothing of the last one’s credits',
  async ({ page, sandbox }) => {
    await logIn(page, BONNIE);
    const header = page.getByRole('banner').locator('visible=true');
    // Makes sure that the credits were on show for the first player; otherwise their absence later
    // would prove nothing.
    await expect(header.getByText('5,000 Reward Credits')).toBeVisible();
    await logOut(page);

    const { controls } = sandbox.operator;
    // With the second player's account held back, the header has no figures of its own and would
    // give away any that were kept.
    controls.add({ path: ACCOUNT, hold: true });
    const readsBefore = readsOf(sandbox);
    await seen(page, 'button', 'Log In').click();
    await submitLogin(page);
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    // Waits until the app has asked for the new account. A look at the header before that could
    // come too early to find the old credits.
    await expect.poll(() => readsOf(sandbox)).toBeGreaterThan(readsBefore);
    await expect(header.getByText(/Reward Credits/)).toHaveCount(0);
    controls.remove();
    await expect(header.getByText('0 Reward Credits')).toBeVisible();
  },
);
