import { GeoComplianceError } from './errors';
import type { GeoComplianceAdapter } from './types';

type Adapter = GeoComplianceAdapter;

/** Stands for the adapter, which is loaded late and replaced with each jurisdiction. */
export class GeoComplianceServiceImpl implements Adapter {
  private adapter: Adapter | undefined;
  private readonly initCallbacks: (() => void)[] = [];

  /** A second adapter is ignored until `destroy`. */
  init(adapter: Adapter): void {
    if (this.adapter) return;
    this.adapter = adapter;
    for (const callback of this.initCallbacks) {
      try {
        callback();
      } catch {
        // One subscriber must not keep the adapter from the others.
      }
    }
  }

  /** Registered before the first adapter, the callback runs for each later one too. */
  onInit(callback: () => void): void {
    if (this.adapter) callback();
    else this.initCallbacks.push(callback);
  }

  destroy(): void {
    this.adapter?.stop();
    this.adapter?.clear();
    this.adapter = undefined;
  }

  setSession: Adapter['setSession'] = (userId, sessionToken) => this.required().setSession(userId, sessionToken);
  start: Adapter['start'] = () => this.required().start();
  stop: Adapter['stop'] = () => this.required().stop();
  clear: Adapter['clear'] = () => this.required().clear();
  checkLocation: Adapter['checkLocation'] = (reason, onComplete) => this.required().checkLocation(reason, onComplete);
  onInBounds: Adapter['onInBounds'] = (callback) => this.required().onInBounds(callback);
  onOutOfBounds: Adapter['onOutOfBounds'] = (callback) => this.required().onOutOfBounds(callback);
  onError: Adapter['onError'] = (callback) => this.required().onError(callback);
  onCheckStarted: Adapter['onCheckStarted'] = (callback) => this.required().onCheckStarted(callback);
  onClear: Adapter['onClear'] = (callback) => this.required().onClear(callback);
  getResult: Adapter['getResult'] = () => this.required().getResult();

  private required(): Adapter {
    if (this.adapter) return this.adapter;
    throw new GeoComplianceError(
      'NOT_INITIALIZED',
      'GeoComplianceService not initialized. Call init() with an adapter before using.',
    );
  }
}
