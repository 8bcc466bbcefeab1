/*
 * Wraps the kiosk request in a mutation that adds the player's id and reports the outcome under
 * one metric, as a success, a refusal by rule or an unexpected error.
 */
import { useMutation } from '@tanstack/react-query';
import { authState } from '@varantis/core-auth';
import { createErrorContext, createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ResponseNotOKError } from '@varantis/core-networking';
import { useValue } from '@varantis/state';
import { acquireDeviceSession, type DeviceSession } from './acquireDeviceSession';

const METRIC = 'retail_auth.acquire';
/**
 * The tests name these as a kiosk that nobody knows and one that is taken. They are expected
 * answers, so they are not reported as errors.
 */
const REFUSED_BY_RULES = [404, 409];

function reportFailure(thrown: unknown): void {
  // Anything can be thrown in JavaScript, and the reporting below needs an Error.
  const error = thrown instanceof Error ? thrown : new Error(String(thrown));
  if (error instanceof ResponseNotOKError && REFUSED_BY_RULES.includes(error.response.status)) {
    monitoring.captureUserEvent({
      domain: DOMAIN.AUTH,
      metric: METRIC,
      result: 'Failed-BusinessRules',
      context: createEventContext({ http_status: error.response.status }),
    });
    return;
  }
  monitoring.captureError(error, {
    context: createErrorContext(error),
    domain: DOMAIN.AUTH,
    metric: METRIC,
    result: 'Failed-UnexpectedError',
  });
}

export function useAcquireDeviceSession() {
  const playerId = useValue(authState.playerId) ?? '';
  return useMutation({
    mutationFn: async (session: DeviceSession) => {
      // An absent id has become an empty string above; throwing here ends in onError without a
      // request being made.
      if (!playerId) throw new Error('Player id is required to acquire a device session');
      return acquireDeviceSession({ ...session, playerId });
    },
    onSuccess: () => monitoring.captureUserEvent({ domain: DOMAIN.AUTH, metric: METRIC, result: 'Success' }),
    onError: reportFailure,
  });
}
