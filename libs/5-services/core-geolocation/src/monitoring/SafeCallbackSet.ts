import { GeoComplianceError } from '../store/errors';
import { voidLogger, type Logger } from './logger';

/** Listeners of one event. One that throws is reported, and stops neither the others nor the check. */
export class SafeCallbackSet<Args extends unknown[] = []> {
  private readonly callbacks = new Set<(...args: Args) => void>();
  private logger = voidLogger;

  setLogger(logger: Logger): void {
    this.logger = logger;
  }

  /** Returns what removes the callback again. */
  add(callback: (...args: Args) => void): () => void {
    this.callbacks.add(callback);
    return () => void this.delete(callback);
  }

  delete(callback: (...args: Args) => void): boolean {
    return this.callbacks.delete(callback);
  }

  clear(): void {
    this.callbacks.clear();
  }

  emit(...args: Args): void {
    for (const callback of [...this.callbacks]) {
      try {
        callback(...args);
      } catch (error) {
        this.logger.error(new GeoComplianceError('UNKNOWN', 'Failed to invoke callback', error));
      }
    }
  }
}
