/*
 * Checks what the sign-up journey reports, by driving its stores and trackers and looking at the
 * last event that reached a mocked `logEvent`. The cases cover where state and promotion come
 * from, impressions told once, and events derived from a series of KYC results. The stores are
 * shared by the whole module, so they are emptied before each test. The identity checks also start
 * and stop their analytics and wait for it to be idle before they look.
 */
import { renderHook } from '@testing-library/react-native';
import { logEvent } from '@varantis/core-analytics';
import { authState } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { Kyc, type KycResult, type KycStatus } from '@varantis/core-kyc/store';
import { setCurrentScreenName } from '../flow/screenNames';
import { welcomeOfferActions } from '../flow/welcomeOfferStore';
import { resetKeyedImpressions, useKeyedImpression } from './impressions';
import { beginKycJourney, getKycMethodSequence } from './kycJourney';
import { kycJourneyAnalyticsIdle, startKycJourneyAnalytics, stopKycJourneyAnalytics } from './kycJourneyAnalytics';
import { trackRegistrationFormContinued, trackSignUpAttempt } from './registrationEvents';
import { playerScope } from '@varantis/platform';
import { attributionParams } from '../attribution/attributionParams';
import { flowActions } from '../flow/flowActions';
import { rafStatus$ } from '../flow/form';
import { rewardsAttribution, schemaAttribution } from './reportContext';
import { trackVerificationDeviceStarted, trackVerificationPhoneCodeSent } from './verificationEvents';

jest.mock('@varantis/core-analytics', () => ({ logEvent: jest.fn(), getCurrentScreen: () => '/' }));
/**
 * The last event alone, or undefined when none was sent; a test that cares about the number counts
 * the calls itself.
 */
const sent = () => jest.mocked(logEvent).mock.lastCall?.[0];

beforeEach(() => {
  jest.clearAllMocks();
  // The state that the journey knows, until a test sets another or null.
  jurisdiction$.jurisdictionCode.set('nj');
  welcomeOfferActions.clear();
  flowActions.resetSession();
  attributionParams.clear();
});

describe('reports of a registration', () => {
  it('count for the state and the promotion that the journey knows, else for those that the caller names', () => {
    const named = { registeredState: 'PA', registrationPromo: 'OTHER' };
    welcomeOfferActions.setLastValidatedPromo('WELCOME1');
    trackSignUpAttempt(named);
    // Both named values lose here, since the journey knows a state and a validated promotion.
    expect(sent()).toMatchObject({
      name: 'sign_up_attempt',
      parameters: { registered_state: 'nj', registration_promo: 'WELCOME1', registration_version: 'prove android' },
    });
    welcomeOfferActions.clear();
    jurisdiction$.jurisdictionCode.set(null);
    trackSignUpAttempt(named);
    // With nothing known to the journey the caller's values count, and 'PA' is reported in lower
    // case.
    expect(sent()?.parameters).toMatchObject({ registered_state: 'pa', registration_promo: 'OTHER' });
  });

  it('say of a finished step what is not known', () => {
    trackRegistrationFormContinued({ currentStep: 'email', registeredState: 'NJ', ctaText: ' ', stepNumber: 1 });
    // A blank text counts as none, and what is missing is sent as null instead of being left out.
    // The state is the caller's 'NJ' as given, although the store holds 'nj'.
    expect(sent()?.parameters).toMatchObject({ registered_state: 'NJ', cta_text: null, step_number: 1, cta_id: null });
  });

  // The pid 'raf' is enough, even against an 'invalid' verdict. Without it the reference 'RAF-1'
  // counts as long as there is no such verdict, and 'raf-1' does not count, since case matters.
  it.each([
    ['raf', 'invalid', 'RAF-1', 'yes'],
    ['', 'invalid', 'RAF-1', 'no'],
    ['', null, 'RAF-1', 'yes'],
    ['', null, 'raf-1', 'no'],
  ] as const)('with pid "%s", verdict %s and reference %s call it referred: %s', (pid, verdict, ar, referred) => {
    attributionParams.set('pid', pid).set('ar', ar);
    rafStatus$.set(verdict);
    expect(schemaAttribution({ referAFriend: true })).toMatchObject({ affiliate_code: ar, refer_a_friend: referred });
  });
});

it('names the promotion of an invited member as the reference too, and leaves out what nobody knows', () => {
  welcomeOfferActions.setLastValidatedPromo('WELCOME1');
  expect(rewardsAttribution()).toMatchObject({
    registered_state: 'nj',
    registration_promo: 'WELCOME1',
    ar_code: 'WELCOME1',
  });
  welcomeOfferActions.clear();
  // The key is absent here, not null as in the report of a finished step.
  expect(rewardsAttribution()).not.toHaveProperty('ar_code');
});

it('tells once that something was shown, wherever it is, until that is forgotten', () => {
  const tell = jest.fn();
  const show = (key: string | null) => renderHook(() => useKeyedImpression(key, tell));
  // Null and the empty string are no keys and tell nothing. Of the two separate hooks with 'offer'
  // just the first tells, which makes one call out of four.
  [null, '', 'offer', 'offer'].forEach(show);
  expect(tell).toHaveBeenCalledTimes(1);
  resetKeyedImpressions();
  show('offer');
  expect(tell).toHaveBeenCalledTimes(2);
});

describe('reports of a verification', () => {
  // At most the last four digits are reported: eleven digits leave '0199', two stay as they are,
  // and a text without digits gives null.
  it.each([
    ['+1 (555) 010-0199', '0199'],
    ['12', '12'],
    ['n/a', null],
  ])('tell of the number %s only %s', (phoneNumberMasked, phone_number_masked) => {
    trackVerificationPhoneCodeSent({ phoneNumberMasked, resendCount: 0 });
    expect(sent()?.parameters).toMatchObject({ phone_number_masked, resend_count: 0 });
  });

  it('count the check of the device as a screen of its own', () => {
    setCurrentScreenName('personal_details');
    // The check names its own screen, so the one set before becomes the previous screen.
    trackVerificationDeviceStarted();
    expect(sent()?.parameters).toMatchObject({
      screen_name: 'verify_identity_device',
      previous_screen_name: 'personal_details',
    });
  });
});

describe('the checks of an identity', () => {
  // Fills in the fields that a result must have but that these tests don't vary.
  const result = (status: KycStatus, reviewStartedAt?: string): KycResult => ({
    status,
    adhocDocRequests: [],
    questions: null,
    expiresAt: null,
    kycResolutionType: '',
    docsTethered: null,
    reviewStartedAt,
  });

  // Results are set one after the other because the reports depend on the steps between them. The
  // wait is needed since they are worked through asynchronously.
  async function meet(...results: KycResult[]) {
    for (const next of results) Kyc.setResult(next);
    await kycJourneyAnalyticsIdle();
  }
  // Logging in with an earlier id again is how a test returns to that player's checks.
  const login = (globalId: string) => {
    playerScope.change();
    authState.user.assign({ globalId });
  };

  beforeEach(() => {
    // The clock stands still at noon, so the durations below can be worked out exactly.
    jest.useFakeTimers({ now: new Date('2026-03-01T12:00:00Z') });
    startKycJourneyAnalytics();
  });
  afterEach(() => {
    stopKycJourneyAnalytics();
    jest.useRealTimers();
  });

  it('are kept for each player, and a review is measured over a restart', async () => {
    login('ann');
    await meet(result('device-verification'), result('awaiting-review'));
    expect(sent()).toMatchObject({ name: 'verification_manual_review_started' });

    login('bob');
    await meet(result('awaiting-ssn'));
    // The device check and the review belong to ann and don't show up in bob's sequence.
    expect(getKycMethodSequence()).toBe('ssn');

    login('ann');
    // 61.5 seconds after the review began, reported below as 62 whole seconds.
    jest.setSystemTime(new Date('2026-03-01T12:01:01.500Z'));
    await meet(result('approved'));
    // The approval ends the review without adding a step, and bob's 'ssn' hasn't slipped in.
    expect(getKycMethodSequence()).toBe('device > manual_review');
    expect(sent()).toMatchObject({
      name: 'verification_manual_review_completed',
      parameters: { verification_success: true, resolution_type: 'approved', review_duration_s: 62 },
    });
  });

  it('begin anew on the device too', async () => {
    login('dora');
    await meet(result('awaiting-docs'));
    beginKycJourney();
    // Going to another player and back makes the journey rely on what was kept for dora. Had the
    // new beginning reached memory alone, her earlier step would come back here.
    login('bob');
    login('dora');
    await meet(result('awaiting-ssn'));
    expect(getKycMethodSequence()).toBe('ssn');
  });

  // It is 12:00:00, so a start at 11:59:00 gives 60 seconds. A start that lies ahead and a missing
  // one can't be measured and give null.
  it.each([
    ['2026-03-01T11:59:00Z', 60],
    ['2026-03-01T12:01:00Z', null],
    [undefined, null],
  ])('measure a review that began before the app looked, by the server: %s', async (startedAt, review_duration_s) => {
    // The start time within the id gives each row a player of its own, with nothing kept from the
    // row before.
    login(`cleo ${startedAt}`);
    await meet(result('awaiting-review', startedAt), result('awaiting-docs'));
    // A review found as the first known status isn't reported as started; the single event is its
    // end, where the move to 'awaiting-docs' counts as 'escalated'.
    expect(logEvent).toHaveBeenCalledTimes(1);
    expect(sent()?.parameters).toMatchObject({ resolution_type: 'escalated', review_duration_s });
  });
});
