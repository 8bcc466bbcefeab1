import { reportError } from '@varantis/casino-bridge/runner';
import { monitoring } from '@varantis/core-monitoring';

export interface MachineLogger {
  log: (event: string, data?: Record<string, unknown>) => void;
  logError: (event: string, error: unknown, context?: Record<string, unknown>) => void;
  logDebug: (message: string, data?: unknown) => void;
}

/** What a machine does, for those who look into a player's trouble; `debug` writes it to the console as well. */
export function createMachineLogger(name: string, debug = false): MachineLogger {
  return {
    log(event, data) {
      monitoring.recordBreadCrumb(`${name}:${event}`, data);
      if (debug) console.info(`[${name}] ${event}`, data);
    },
    logError(event, error, context) {
      reportError(error, `${name}.${event}`, context);
      if (debug) console.error(`[${name}] ${event}`, error, context);
    },
    logDebug(message, data) {
      if (debug) console.debug(`[${name}] ${message}`, data);
    },
  };
}
