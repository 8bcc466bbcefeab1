/*
 * Checks the sign-up flow as a whole: which steps a context leads to, which rules hold in which
 * state, and what the stores keep or forget. The stores are shared by the tests, so each one
 * starts from a fresh flow in "ms" and resets the session afterwards.
 */
import { SUPPORTED_JURISDICTION_CODES } from '@varantis/core-buildtime-config';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { flowActions } from './flowActions';
import { getScreensForFlow } from './getScreensForFlow';
import { ID, registrationFormState } from './form';
import {
  getHasDirectMarketing,
  getJurisdictionFlags,
  getRegionJurisdictionFlags,
  isRegistrationWithDocUploadEnabled,
  isRewardsRegistrationEnabled,
  requiresEthnicity,
  requiresGender,
} from './jurisdictionFlags';
import { kycActions } from './kycStore';
import { PATHS } from './stepNames';
import { registrationFlowState } from './flowStore';

const active = () => registrationFlowState.activeOverlay.peek()?.kind;

beforeEach(() => flowActions.initialize({ jurisdiction: 'ms' }));
afterEach(() => flowActions.resetSession());

// Each row pairs a context with its steps. Gender alone and gender with ethnicity lead to
// different screens, and an existing national ID cuts the journey to a single step, even where
// gender is required.
it.each([
  [{}, 'credentials, find-info, identity-review, terms'],
  [
    { showWelcomeOfferChoice: true, registrationWithDocUpload: true },
    'welcome-offer-choice, credentials, doc-upload-intro, find-info, doc-upload-capture, identity-review, terms',
  ],
  [
    { manualProve: true, requiresGender: true, requiresEthnicity: true },
    'credentials, alternate-verify, confirm-identity, gender-ethnicity, terms',
  ],
  [{ manualProveConfirmIdentity: true, requiresGender: true }, 'credentials, find-info, details, gender, terms'],
  [
    { requiresPRScreens: true, isPRResident: true },
    'credentials, find-info, identity-review, pr-more-about-you, terms',
  ],
  [{ existingNationalId: true, requiresGender: true }, 'existing-national-id'],
])('leads through the steps that %j asks for', (context, steps) => {
  // Comparing the joined names checks the order of the steps as well as their presence.
  expect(getScreensForFlow('prove', context).join(', ')).toBe(steps);
});

it.each([
  [requiresGender, 'ma nj ny'],
  [requiresEthnicity, 'ny'],
  [isRegistrationWithDocUploadEnabled, 'mo pa'],
  [getHasDirectMarketing, 'ab ma on'],
  [isRewardsRegistrationEnabled, ''],
])('%p holds in %s alone', (holds, states) => {
  // Runs through every supported code, so a rule that starts to hold in one more state fails here.
  // An empty string means that it holds in none.
  expect(SUPPORTED_JURISDICTION_CODES.filter(holds).join(' ')).toBe(states);
  // Codes are matched in lower case: "NY" fails even for the rules that hold in "ny".
  expect([holds(null), holds('NY')]).toEqual([false, false]);
});

it('knows the rules of the current state, and none without one', () => {
  setCurrentJurisdiction('ny');
  expect(getRegionJurisdictionFlags()).toMatchObject({ region: 'ny', requiresGender: true, showPlayerRights: true });
  // The region is taken out so that what remains can be checked as flags, none of which may be
  // set.
  const { region, ...flags } = getJurisdictionFlags(null);
  expect([region, ...Object.values(flags).filter(Boolean)]).toEqual([null]);
});

it('shows one overlay at a time, each kind once, in the order in which they came', () => {
  const { showOverlay, closeOverlay } = flowActions;
  // Five requests leave three overlays. The repeated kinds neither queue again nor change their
  // place.
  for (const kind of ['exit-registration', 'promo-code', 'prohibited', 'promo-code', 'exit-registration'] as const) {
    showOverlay({ kind });
  }
  const shown = [active()];
  while (active()) {
    closeOverlay();
    shown.push(active());
  }
  expect(shown).toEqual(['exit-registration', 'promo-code', 'prohibited', undefined]);
});

it('forgets who the player is not, and keeps the rest', () => {
  registrationFormState.values.set({ [ID.FIRST_NAME]: 'Ann', [ID.SSN]: '1234', [ID.EMAIL]: 'ann@b.test' });
  // The name and the digits of the SSN belong to the person who was wrongly found; the email is
  // the player's own and stays.
  expect(flowActions.chooseNotMe()).toBe('/registration/confirm-identity');
  expect(registrationFormState.values.peek()).toEqual({ [ID.EMAIL]: 'ann@b.test' });
});

it('stays on the last step, and moves to no step that the journey lacks', () => {
  flowActions.setCurrentPath(PATHS.TERMS);
  // The terms end this journey, so the next screen is the same one. "ms" doesn't ask for gender,
  // hence the null.
  expect([flowActions.nextScreen(), flowActions.goToScreen(PATHS.GENDER)]).toEqual(['/registration/terms', null]);
});

it('forgets a player who leaves, but neither one who has just signed up nor the reason of a logout', () => {
  const email = registrationFormState.values[ID.EMAIL];
  email.set('ann@b.test');
  // While a registration is in progress, a change of player is the new account signing in, so the
  // form has to survive it.
  kycActions.setRegistrationInProgress(true);
  playerScope.change();
  expect(email.peek()).toBe('ann@b.test');

  kycActions.setRegistrationInProgress(false);
  // Set before the change to show that this overlay outlives the reset that empties the form.
  flowActions.showOverlay({ kind: 'prohibited' });
  playerScope.change();
  expect([email.peek(), active()]).toEqual([undefined, 'prohibited']);
});
