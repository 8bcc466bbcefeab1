/*
 * Runs the entry screen of an account change: it takes the input, sends it as a patch, and goes on
 * to `verifyPath` once a challenge has come back. `send` does its work inside `run`, which lets
 * one run through at a time and hands over a check of whether the player is still on the step;
 * `send` asks it again after each wait. The challenge id, the value and the start time go into the
 * `memory` handed in, not into the hook's own state. A refusal or failure on the way ends in a
 * notification and tracking calls, and the player stays on the step.
 */
import {
  classifyAccountChangeFailure,
  GENERIC_ERROR_NOTIFICATION,
  LIMIT_REACHED_NOTIFICATION,
  NOTHING_CHANGED_NOTIFICATION,
  useCloseFlow,
  useOnFirstShow,
  useStillHere,
  type FlowNotification,
} from '@varantis/account-flow';
import {
  isUpdateLimitReached,
  reportProfileUpdateError,
  trackAccountProfileChangeCanceled,
  trackAccountProfileChangeFailed,
  trackAccountProfileChangeStarted,
  trackCtaClick,
  trackFlowErrorEvent,
  trackFormFlow,
  trackFormNext,
  trackFormStepField,
  UPDATE_LIMIT_REACHED,
  type ChangedField,
} from '@varantis/account-flow/analytics';
import { coolOffState$ } from '@varantis/betslip-data/store';
import { authService, authState } from '@varantis/core-auth';
import { normalizeMfaError, readMfaChallenge } from '@varantis/core-auth/mfa';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import type { FlowMemory } from './createFlowMemory';
import { CHANGES_ON_HOLD_NOTIFICATION } from './onHold';

const CONTINUE = 'Continue';
type ErrorType = 'validation' | 'server' | 'network';

interface EnterStepOptions<Value> {
  flow: string;
  screen: string;
  /** Without it only the steps of the flow are reported. */
  change?: ChangedField;
  memory: FlowMemory<Value>;
  verifyPath: string;
  limitNotice?: () => FlowNotification;
}

/** The first step of a change: leaving it, sending what was entered, and telling what went wrong. */
export function useEnterStep<Value>(options: EnterStepOptions<Value>) {
  const { flow, screen, change, memory, verifyPath, limitNotice = () => LIMIT_REACHED_NOTIFICATION } = options;
  const router = useRouter();
  const closeFlow = useCloseFlow();
  const askStillHere = useStillHere();
  const [notification, setNotification] = useState<FlowNotification | null>(null);
  const [isBusy, setIsBusy] = useState(false);
  // The button is told only with the next drawing: a second press may come before it.
  const isRunning = useRef(false);

  useOnFirstShow(() => {
    trackFormFlow(flow, screen);
    if (change) trackAccountProfileChangeStarted(change);
    memory.setStartedAt(platformNow());
  });

  // Builds a handler instead of acting at once, so that back and close share the cancel report,
  // which goes out before the navigation starts.
  const leave = (way: () => void) => () => {
    if (change) trackAccountProfileChangeCanceled(change);
    way();
  };
  const next = (form_status: 'passed' | 'failed') =>
    trackFormNext(flow, { location: screen, cta_text: CONTINUE, form_status });
  const tell = (message: string, type: ErrorType, code?: string) =>
    trackFlowErrorEvent(flow, {
      error_location: screen,
      error_message: message,
      error_type: type,
      error_code: code,
    });
  const fail = (failure: Parameters<typeof trackAccountProfileChangeFailed>[1]) => {
    if (change) trackAccountProfileChangeFailed(change, failure);
  };
  // Read at the moment of the call, so that an error report carries the user known then and not
  // the one of the last drawing.
  const globalId = () => authState.user.peek()?.globalId;

  /** One run at a time. Whoever has left the step meanwhile is led nowhere by its answer. */
  async function run(work: (isStillHere: () => boolean) => Promise<void>): Promise<void> {
    // A second call is dropped, not queued: its promise resolves at once and its work never
    // starts.
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    try {
      await work(askStillHere());
    } finally {
      // Stands in `finally` so that work which throws frees the step too; the error itself still
      // reaches the caller of `run`.
      isRunning.current = false;
      setIsBusy(false);
    }
  }

  // Picks one of three notices from the normalized error: limit reached, nothing changed, or the
  // generic one. The limit branch returns early, otherwise its notice would be overwritten and the
  // failure tracked a second time as 'Update failed'.
  function onUpdateFailed(failure: unknown): void {
    const normalized = normalizeMfaError(failure);
    reportProfileUpdateError(failure, normalized, { flow, step: 'profile_update', globalId: globalId() });
    if (isUpdateLimitReached(normalized)) {
      setNotification(limitNotice());
      tell('Update limit reached', 'server', UPDATE_LIMIT_REACHED);
      fail({
        failure_reason: 'rate_limited',
        error_code: normalized.bodyCode ?? normalized.status,
        error_message: normalized.message,
      });
      return;
    }
    // A status of 422 shows the nothing-changed notice, while 500 or no status at all shows the
    // generic one. Both are tracked alike.
    setNotification(normalized.status === 422 ? NOTHING_CHANGED_NOTIFICATION : GENERIC_ERROR_NOTIFICATION);
    tell('Update failed', 'server');
    fail(classifyAccountChangeFailure(failure, 'submit'));
  }

  /**
   * Sends the change, which the platform holds back until a code confirms it. `mayGoOn` is asked
   * first, and has said what is wrong when it answers false.
   */
  const send = (patch: object, value: Value, mayGoOn?: (universe: string) => Promise<boolean>) =>
    run(async (isStillHere) => {
      setNotification(null);
      // Comes before `mayGoOn` and the update, so that during an active cool off nothing is asked
      // and nothing is sent.
      if (coolOffState$.isActive.peek()) {
        setNotification(CHANGES_ON_HOLD_NOTIFICATION);
        tell('Cool off', 'validation');
        return;
      }
      const playerId = authState.playerId.peek();
      const universe = getCurrentApiUniverse() ?? '';
      if (!playerId) {
        setNotification(GENERIC_ERROR_NOTIFICATION);
        tell('No player ID', 'server');
        return;
      }
      // Stands outside the `try`: if `mayGoOn` rejects, the error goes through `run` to the caller
      // of `send` and not to `onUpdateFailed`.
      if (mayGoOn && !(await mayGoOn(universe))) return;
      // Leaving while `mayGoOn` was being answered stops the change before the update is sent.
      if (!isStillHere()) return;
      try {
        // `mayGoOn` gets the universe as it stands, the update gets it in lower case: 'NJ' would
        // go out as 'nj'.
        const update = { playerId, regionCode: universe.toLowerCase(), updatedData: { patch } };
        const challenge = readMfaChallenge(await authService.getPlayerApi().updateAccountInfo(update));
        // The update has been sent by now, but for a player who has left nothing is stored and no
        // screen is opened.
        if (!isStillHere()) return;
        if (!challenge) {
          setNotification(GENERIC_ERROR_NOTIFICATION);
          tell('No MFA challenge ID', 'server');
          return;
        }
        // Id and value are stored before the push, so that they are there when the next screen
        // opens.
        memory.setInitialChallengeId(challenge.id);
        memory.setValue(value);
        next('passed');
        router.push(verifyPath);
      } catch (failure) {
        if (isStillHere()) onUpdateFailed(failure);
      }
    });

  return {
    isBusy,
    // Reads the ref and not the state, so the answer is right even between a press and the next
    // drawing.
    isBusyNow: () => isRunning.current,
    run,
    send,
    next,
    tell,
    fail,
    globalId,
    setNotification,
    pressed: () => trackCtaClick(flow, { cta_text: CONTINUE, screen_name: screen }),
    /** The player's input was refused before anything was sent. */
    refuse(message: string) {
      // Tracks the refusal but sets no notification; showing the message is left to the caller.
      next('failed');
      tell(message, 'validation');
    },
    // Empty wins over invalid: '' with the message 'Required' is reported as 'empty' and still
    // carries the message, 'ab' with 'Too short' is 'invalid', and with an empty message 'ab' is
    // 'valid' and the message is left undefined.
    leftField: (step_field_name: string, value: string, message: string) =>
      trackFormStepField(flow, {
        screen_name: screen,
        step_field_name,
        step_field_status: !value ? 'empty' : message ? 'invalid' : 'valid',
        step_field_message: message || undefined,
      }),
    frame: {
      showBackButton: true,
      onBack: leave(router.back),
      onClose: leave(closeFlow),
      notification,
      onDismissNotification: () => setNotification(null),
    },
  };
}
