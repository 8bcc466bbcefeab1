/*
 * Checks the invitation journey from the link to the verified code, with the server calls and the
 * offer lookup mocked but the flow and form state real. As the tests share that state, the
 * jurisdiction and the successful answers are set before each one, and the session is reset
 * afterwards. A table at the end pins the names, icons and colours of some levels.
 */
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import {
  flowActions,
  ID,
  initState$,
  registrationFlowState,
  registrationFormState,
  screens$,
} from '@varantis/sign-up-journey/flow';
import { getTierGradientColors, getTierIconName, mapTierIntegerToName } from '@varantis/sign-up-journey/views';
import { resolveInitialPromo } from '../offers/startingPromo';
import { decodeRewardsInvite, validateRewardsJwt, validateRewardsOtp } from '../prove/proveApi';
import { resolveRewardsInvite } from './resolveRewardsInvite';
import { rewardsStatus$, validateVarantisRewardsOtp } from './rewardsOtp';

jest.mock('../prove/proveApi');
jest.mock('../offers/startingPromo');

/**
 * Carries no bc, so validateBcParam is not reached in these tests.
 */
const invite = { invite: 'token-1', tierParam: '3', jurisdiction: 'ms', isStale: () => false };
/**
 * Has no birthday, which is why the first case of the table below ends in manual entry.
 */
const profile = {
  firstName: 'Ann',
  lastName: 'Lee',
  last4: '1234',
  addresses: [{ address: '1 Main St', city: 'Jackson', region: 'MS', postalCode: '39201' }],
};

beforeEach(() => {
  jurisdiction$.jurisdictionCode.set('ms');
  // Set anew for each test, so that the rejections of one don't carry over to the next.
  jest.mocked(decodeRewardsInvite).mockResolvedValue({ phone: '0199', birthYear: 1990 });
  jest.mocked(validateRewardsJwt).mockResolvedValue({ promoCode: 'MEMBER' });
});
afterEach(() => flowActions.resetSession());

it('leads an invited member through steps of their own', async () => {
  await resolveRewardsInvite(invite);
  expect(initState$.peek()).toBe('ready');
  expect(screens$.peek()[0]).toBe('rewards-sign-up');
  expect(registrationFlowState.context.peek()).toMatchObject({
    rewardsTier: 3,
    rewardsObscuredPhone: '0199',
    rewardsObscuredDobYear: '1990',
  });
  expect(resolveInitialPromo).toHaveBeenLastCalledWith('MEMBER', true, 'MEMBER', invite.isStale);
});

it('lets a member whose invitation can’t be read register as everybody does, with another promotion', async () => {
  // Both readings fail, so a single run covers the regular first screen as well as the replacement
  // sheet.
  jest.mocked(decodeRewardsInvite).mockRejectedValue(new Error('HTTP 400 Bad Request'));
  jest.mocked(validateRewardsJwt).mockRejectedValue(new Error('HTTP 400 Bad Request'));
  await resolveRewardsInvite(invite);
  expect(screens$.peek()[0]).toBe('credentials');
  expect(registrationFlowState.activeOverlay.peek()).toEqual({ kind: 'rewards-decode-error' });
});

it.each([
  ['a birthday is missing', { profile }, {}, { outcome: 'success', route: 'rewards-manual-confirm-identity' }],
  ['all is known', { profile }, { [ID.DOB]: '04/12/1990' }, { outcome: 'success', route: 'rewards-confirm-identity' }],
  ['there is an account', { profile, isDuplicate: true }, {}, { outcome: 'duplicate' }],
  ['the code is wrong', { errorCode: 20 }, {}, { outcome: 'failure' }],
])('goes on from the code when %s', async (_case, answer, known, outcome) => {
  await resolveRewardsInvite(invite);
  // These details are in the form before the code is checked; the birthday here tips the route to
  // the confirmation.
  registrationFormState.values.assign(known);
  jest.mocked(validateRewardsOtp).mockResolvedValue(answer as never);
  expect(await validateVarantisRewardsOtp('123456')).toEqual(outcome);
  // A wrong code leaves a message for the sheet, while success and a duplicate leave null.
  expect(rewardsStatus$.error.peek()).toBe(
    outcome.outcome === 'failure' ? 'Incorrect verification code. Please try again.' : null,
  );
});

// A number without a level of its own, such as 9, falls back to Gold, as does null. The colour
// compared is the first of the gradient.
it.each([
  [3, 'Auren', 'auren', '#3E4243'],
  [5, 'Zenith Crest', 'zenith_crest', '#892031'],
  [9, 'Gold', 'gold', '#1a1a1a'],
  [null, 'Gold', 'gold', '#1a1a1a'],
])('shows the level %s as %s', (tier, name, icon, color) => {
  expect([mapTierIntegerToName(tier), getTierIconName(tier), getTierGradientColors(tier)[0]]).toEqual([
    name,
    `brand_vrn_rewards_${icon}_color`,
    color,
  ]);
});
