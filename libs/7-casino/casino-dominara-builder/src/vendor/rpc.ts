/*
 * Turns the bus's separate request and response topics into one promise for each call. A call gets
 * an id, listens for the response that carries it, sends its request and then waits for a checked
 * answer or the timeout. Failures are reported to monitoring before they reject, and the graceful
 * form changes only what a timeout means to the caller.
 */
import { messageBus } from '@varantis/core-data-stream';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { platformNow } from '@varantis/platform';
import type { z } from 'zod';

import { ziqniRpcRequestTopic, ziqniRpcResponseTopic } from './topics';

const TIMEOUT_MS = 30_000;

type Code = 'RPC_TIMEOUT' | 'RPC_ERROR' | 'VALIDATION_ERROR' | 'CLAIM_FAILED';

export class DominaraBuilderRpcError extends Error {
  override name = 'DominaraBuilderRpcError';
  constructor(
    readonly code: Code,
    message: string = code,
  ) {
    super(message);
  }
}

const METRICS = {
  RPC_TIMEOUT: 'dominara_builder.rpc_timeout',
  RPC_ERROR: 'dominara_builder.rpc_error',
  VALIDATION_ERROR: 'dominara_builder.rpc_validation_error',
};

/**
 * Shared by the calls of this module, so two ids differ even if the clock and the random part are
 * alike.
 */
let calls = 0;

const nextId = () => {
  calls += 1;
  return `${platformNow().toString(36)}-${Math.random().toString(36).slice(2, 10)}-${calls}`;
};

/** One call to the vendor and its answer, over the bus. */
export function ziqniRpc<T>(apiClass: string, method: string, params: unknown, schema: z.ZodType<T>): Promise<T> {
  const correlationId = nextId();
  return new Promise((resolve, reject) => {
    const fail = (code: keyof typeof METRICS, message: string, extra: object) => {
      const error = new DominaraBuilderRpcError(code, message);
      const context = JSON.stringify({ apiClass, method, correlationId, ...extra });
      monitoring.captureError(error, { domain: DOMAIN.REWARDS, metric: METRICS[code], context });
      reject(error);
    };
    const timer = setTimeout(() => {
      // A late answer then finds no listener, and the call can't be settled or reported twice.
      unsubscribe();
      fail('RPC_TIMEOUT', `RPC call ${apiClass}.${method} timed out after ${TIMEOUT_MS}ms`, { timeoutMs: TIMEOUT_MS });
    }, TIMEOUT_MS);
    const unsubscribe = messageBus.on(ziqniRpcResponseTopic, (answer) => {
      // Answers to other calls arrive on the same topic, so this one waits for its own id.
      if (answer.correlationId !== correlationId) return;
      clearTimeout(timer);
      unsubscribe();
      if (answer.error) {
        fail('RPC_ERROR', answer.error, { error: answer.error });
        return;
      }
      const result = schema.safeParse(answer.result);
      if (result.success) resolve(result.data);
      else {
        // Names the place and kind of each mismatch without the value: a missing id in the first
        // entry gives `data.0.id invalid_type`.
        const issues = result.error.issues.map(({ path, code }) => `${path.join('.')} ${code}`);
        fail('VALIDATION_ERROR', `Response validation failed for ${apiClass}.${method}`, { issues });
      }
    });
    // Sent last, so that the listener is already there even if the answer comes at once.
    messageBus.emit(ziqniRpcRequestTopic, { correlationId, apiClass, method, params });
  });
}

/** The same, but a call without an answer gives null. */
export const ziqniRpcGraceful = <T>(...call: Parameters<typeof ziqniRpc<T>>): Promise<T | null> =>
  ziqniRpc(...call).catch((error: unknown) => {
    // The timeout has been reported by then; errors from the vendor and answers of the wrong shape
    // still reject.
    if (error instanceof DominaraBuilderRpcError && error.code === 'RPC_TIMEOUT') return null;
    throw error;
  });
