import { authService, authState, AuthStatus, extractMfaIdFromUnknown } from '@varantis/core-auth';
import { requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ResponseNotOKError } from '@varantis/core-networking';
import {
  Locations,
  reportRegistrationJourney,
  startRegistrationJourney,
  trackRegistrationError,
  trackSignUpAttempt,
} from '@varantis/sign-up-journey/analytics';
import {
  type FieldId,
  type FieldValues,
  flowActions,
  ID,
  kyc$,
  registrationFlowState,
  registrationFormState,
  restrictedAccountOverlay,
} from '@varantis/sign-up-journey/flow';
import { getRestrictedReason } from '@varantis/identity/kyc';
import { batch, when } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { controlledSubmitRegistration } from '../controlled-registration-submit';
import { askForSignUpCode, getAcceptedMfaId } from '../prove/registrationMfa';
import { extractInlineErrors, FIELD_TO_ERROR_FIELD, sanitizeSignupFailureBody, type InlineError } from './signUpErrors';
import { buildSignUpRecord } from './signUpRecord';
import { sendSignUp, UnknownSignUp, type NewPlayer } from './signUps';

const METRIC = 'submit_registration';

interface CreatedAccount {
  playerId: string;
  globalId: string | null;
}

interface Attempt {
  values: FieldValues;
  /** Leads the player to a step of the journey. */
  goTo: (route: string | null) => void;
  /** Whether the player still waits for it. */
  isWanted: () => boolean;
  /** There is, or may be, an account that its player was not led into. They can log in to it. */
  onLeftToLogin: () => void;
}

const isLoggedIn = (): boolean => authState.status.peek() === AuthStatus.AUTHENTICATED;

/** Whose new account is just being entered. Their profile may not be readable yet, and so their address not known. */
let newPlayerId: string | null = null;

/** Whether the player who has just logged in is the one who signs up. */
export function isNewPlayer(): boolean {
  const user = authState.user.peek();
  if (!user) return false;
  const typed = registrationFormState.values[ID.EMAIL].peek()?.trim().toLowerCase();
  return user.id === newPlayerId || user.email.toLowerCase() === typed;
}

/** Of the account, once its session is the open one: somebody else may have come first. */
function getAccount(token: string | undefined): CreatedAccount | null {
  const { playerId, sessionToken, user } = authState.peek();
  return isLoggedIn() && playerId && sessionToken === token ? { playerId, globalId: user?.globalId || null } : null;
}

/** The account may be there, but not its session: its own e-mail address and password open one. */
async function logInInstead({ values, isWanted }: Attempt): Promise<CreatedAccount | null> {
  if (!isWanted()) return null;
  const credentials = { username: values[ID.EMAIL] ?? '', password: values[ID.PASSWORD] ?? '' };
  const session = await authService.login(credentials).catch(() => null);
  return getAccount(session?.sessionToken);
}

async function openSession(answer: NewPlayer | null, attempt: Attempt): Promise<CreatedAccount | null> {
  if (answer) {
    const { externalAccessToken, startsAt } = answer.session;
    newPlayerId = answer.playerId;
    await authService.setToken(externalAccessToken, answer.playerId, startsAt ?? undefined).catch(() => {});
    newPlayerId = null;
  }
  const account = getAccount(answer?.session.externalAccessToken) ?? (await logInInstead(attempt));
  if (account) return { ...account, globalId: answer?.globalId ?? account.globalId };
  attempt.onLeftToLogin();
  if (!attempt.isWanted()) return tellLate(READY, attempt);
  flowActions.showOverlay({ kind: 'existing-account', field: 'email', isNew: true });
  return null;
}

async function readBody({ response }: ResponseNotOKError): Promise<unknown> {
  const text = await response.text().catch(() => '');
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function reportRefusal(error: unknown, startedAt: number, inlineErrors: InlineError[], body?: unknown): void {
  const status = error instanceof ResponseNotOKError ? error.response.status : undefined;
  const isExpected = inlineErrors.length > 0;
  const context = { httpStatusCode: status, response: sanitizeSignupFailureBody(body) };
  reportRegistrationJourney(
    METRIC,
    isExpected ? 'Failed-BusinessRules' : 'Failed-UnexpectedError',
    startedAt,
    error,
    context,
  );
  for (const field of isExpected ? inlineErrors.map((each) => each.field) : [null]) {
    trackRegistrationError({
      errorCategory: isExpected ? 'user_validation' : 'system_failure',
      errorField: (field && FIELD_TO_ERROR_FIELD[field]) ?? 'none',
      errorType: isExpected ? 'unmapped_error' : 'system_error',
      errorCode: String(status ?? 'none'),
      errorMessage: error instanceof Error ? error.message : 'sign-up failed',
      errorLocation: isExpected ? Locations.INLINE_ERROR : Locations.INTERNAL_ERROR,
    });
  }
}

function showInlineErrors(errors: InlineError[]): void {
  batch(() => errors.forEach(({ field, message }) => registrationFormState.errors[field].set(message)));
  flowActions.showOverlay({ kind: 'registration-inline-error', fields: errors.map(({ field }) => field) });
}

/**
 * Something that only one account may have, has one. It was free when the journey began, so most likely
 * an earlier attempt has opened the account, and its response got lost on the way.
 */
async function explainConflict(fields: readonly FieldId[], attempt: Attempt): Promise<CreatedAccount | null> {
  const account = await logInInstead(attempt);
  if (account) return account;
  if (!attempt.isWanted()) return tellLate(TAKEN, attempt);
  if (fields.includes(ID.SSN)) attempt.goTo(flowActions.showExistingNationalId({}));
  else if (fields.includes(ID.MOBILE)) flowActions.showOverlay({ kind: 'existing-account', field: 'phone' });
  else flowActions.showOverlay({ kind: 'existing-account', field: 'email' });
  return null;
}

/** Every refusal ends in something that the player can do. */
async function explainRefusal(error: unknown, attempt: Attempt, startedAt: number): Promise<CreatedAccount | null> {
  const isAnswered = error instanceof ResponseNotOKError;
  const body = isAnswered ? await readBody(error) : undefined;
  const status = isAnswered ? error.response.status : undefined;
  const mfaId = extractMfaIdFromUnknown(body);
  if (mfaId) {
    askForSignUpCode(mfaId);
    return null;
  }
  const inlineErrors = extractInlineErrors(body);
  reportRefusal(error, startedAt, inlineErrors, body);
  const fields = inlineErrors.map(({ field }) => field);
  if (status === 409) return explainConflict(fields, attempt);

  const restriction = getRestrictedReason(body, { allowUnknown: status === 403 });
  if (restriction) flowActions.showOverlay(restrictedAccountOverlay(restriction));
  else if (fields.length > 0) showInlineErrors(inlineErrors);
  else if (error instanceof UnknownSignUp) flowActions.showOverlay({ kind: 'unknown-sign-up' });
  else {
    const isMember = registrationFlowState.context.flowType.peek() === 'rewards';
    flowActions.showOverlay({ kind: isMember ? 'rewards-signup-error' : 'internal-error' });
  }
  return null;
}

const READY = 'Your account is ready. Log in with your email address and password.';
const TAKEN = 'You already have an account. Please log in.';

/**
 * The player has gone on without an answer. Whoever has logged in since, or signs up with another address, may be
 * somebody else and learns nothing. A new try tells of itself.
 */
function tellLate(text: string, { values }: Attempt): null {
  void when(() => authState.status.get() !== AuthStatus.LOADING).then(() => {
    const isSigningUp = kyc$.registrationInProgress.peek();
    const isOther = isSigningUp && registrationFormState.values[ID.EMAIL].peek()?.trim() !== values[ID.EMAIL]?.trim();
    if (isOther || registrationFlowState.isLoading.peek() || isLoggedIn()) return;
    // Who is still at the step gets their welcome offer with the account, too.
    showToast(isSigningUp && text === READY ? 'Your account is ready. Confirm once more to go on.' : text);
  });
  return null;
}

function tellLateRefusal(error: unknown, attempt: Attempt): null {
  // They have been told that nobody knows.
  if (error instanceof UnknownSignUp) return null;
  const isTaken = error instanceof ResponseNotOKError && error.response.status === 409;
  return tellLate(isTaken ? TAKEN : 'Your account was not opened. Please try again.', attempt);
}

/** Opens the account and logs its player in. Nothing when it was refused, of which the player has been told. */
export async function createAccount(given: Attempt): Promise<CreatedAccount | null> {
  const { values } = given;
  // A session that is open by then, or about to be, is somebody else's.
  const isGuest = () => !isLoggedIn() && authState.status.peek() !== AuthStatus.LOADING;
  const attempt: Attempt = { ...given, isWanted: () => given.isWanted() && isGuest() };
  const jurisdictionCode = requirePamJurisdictionCode(getCurrentJurisdiction()?.jurisdictionCode);
  const record = buildSignUpRecord(values, registrationFlowState.context.region.peek());
  const startedAt = startRegistrationJourney();
  trackSignUpAttempt();
  let player: NewPlayer | null;
  try {
    player = await sendSignUp(record, () => controlledSubmitRegistration(jurisdictionCode, record, getAcceptedMfaId()));
  } catch (error) {
    if (error instanceof UnknownSignUp) attempt.onLeftToLogin();
    return attempt.isWanted() ? explainRefusal(error, attempt, startedAt) : tellLateRefusal(error, attempt);
  }
  reportRegistrationJourney(METRIC, 'Success', startedAt);
  if (!attempt.isWanted()) {
    attempt.onLeftToLogin();
    return tellLate(READY, attempt);
  }
  return openSession(player, attempt);
}
