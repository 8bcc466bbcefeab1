import { toError } from '../monitoring/logger';
import { SafeCallbackSet } from '../monitoring/SafeCallbackSet';
import type { CheckOutcome, GeoComplianceAdapter, GeoComplianceCheckReason } from '../store/types';

/** Takes the place of an adapter that could not be made. It tells the player so, and each check tries to make it again. */
export class UnavailableAdapter implements GeoComplianceAdapter {
  private readonly failures = new SafeCallbackSet<[Error]>();
  private readonly clearings = new SafeCallbackSet();

  constructor(
    private readonly failure: unknown,
    /** Puts the real adapter in this one's place, or throws. */
    private readonly replace: () => GeoComplianceAdapter,
  ) {}

  setSession(): void {}
  start = () => this.failures.emit(toError(this.failure));
  stop(): void {}
  clear = () => this.clearings.emit();

  checkLocation(reason: GeoComplianceCheckReason, onComplete?: (outcome: CheckOutcome) => void): void {
    let adapter: GeoComplianceAdapter;
    try {
      adapter = this.replace();
    } catch (failure) {
      const error = toError(failure);
      this.failures.emit(error);
      onComplete?.(error);
      return;
    }
    adapter.checkLocation(reason, onComplete);
  }

  onError = (callback: (error: Error) => void) => this.failures.add(callback);
  onClear = (callback: () => void) => this.clearings.add(callback);
  onInBounds = () => () => {};
  onOutOfBounds = () => () => {};
  onCheckStarted = () => () => {};
  getResult = async () => undefined;
}
