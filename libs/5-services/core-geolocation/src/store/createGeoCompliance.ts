/*
 * Keeps observable stores in step with a location service that may get its adapter late. `follow`
 * subscribes to the service's events: a started check goes straight into `store`, while a verdict
 * or an error first waits for `getResult` and then goes through `settle`. `useView` hands the
 * three stores to React together with the actions. Each adapter that `init` accepts gets fresh
 * subscriptions, and without one the service's own actions throw "NOT_INITIALIZED".
 */
import { batch, observable, opaqueObject, useValue, type Observable } from '@varantis/state';
import { GeoComplianceError } from './errors';
import { GeoComplianceServiceImpl } from './GeoComplianceServiceImpl';
import type { GeoComplianceAdapter, GeoComplianceResult, GeoComplianceState, GeoStatus } from './types';

type StableStatus = Exclude<GeoStatus, 'checking'>;
type StableState = Extract<GeoComplianceState, { status: StableStatus }>;

interface Actions extends Pick<GeoComplianceAdapter, 'start' | 'stop' | 'checkLocation' | 'clear' | 'setSession'> {
  incrementUnknownRetry(): void;
}

interface GeoComplianceView extends Actions {
  state: GeoComplianceState;
  /** The previous outcome, which stays while a new check runs. */
  lastStableStatus: StableStatus;
  unknownRetryCount: number;
}

export type UseGeo = () => GeoComplianceView;

interface Stores {
  store: Observable<GeoComplianceState>;
  lastStableStatus: Observable<StableStatus>;
  unknownRetryCount: Observable<number>;
}

function useView({ store, lastStableStatus, unknownRetryCount }: Stores, actions: Actions): GeoComplianceView {
  return {
    state: useValue(() => store.get() as GeoComplianceState),
    lastStableStatus: useValue(lastStableStatus),
    unknownRetryCount: useValue(unknownRetryCount),
    ...actions,
  };
}

/** The store would otherwise look inside the error, and its readers need `instanceof`. */
const failed = (error: Error, metadata: GeoComplianceResult | null): StableState => ({
  status: 'error',
  error: Object.isExtensible(error) ? opaqueObject(error) : error,
  metadata,
});

/**
 * A `GeoComplianceError` keeps its cause, and whatever else was thrown becomes "UNKNOWN". A plain
 * string thrown for `onInBounds` gives the message "getResult failed in onInBounds".
 */
function unreadable(failure: unknown, listener: string): StableState {
  if (failure instanceof GeoComplianceError) return failed(failure, null);
  const message = failure instanceof Error ? failure.message : `getResult failed in ${listener}`;
  return failed(new GeoComplianceError('UNKNOWN', message, failure), null);
}

function follow(service: GeoComplianceAdapter, { store, lastStableStatus, unknownRetryCount }: Stores) {
  // A count and not a flag, so that a check after a clearing can still settle: a result asked for
  // at 0 is dropped once the count is 1, while one asked for at 1 is kept.
  let clearings = 0;

  // The batch keeps readers from seeing a new state beside the old stable status. "out-of-bounds"
  // and "error" leave the retry count as it is.
  const settle = (state: StableState) =>
    batch(() => {
      store.set(state);
      lastStableStatus.set(state.status);
      if (state.status === 'idle' || state.status === 'in-bounds') unknownRetryCount.set(0);
    });

  async function settleWithResult(
    toState: (metadata: GeoComplianceResult | null) => StableState,
    onFailure: (failure: unknown) => StableState,
  ) {
    const before = clearings;
    const state = await service.getResult().then((result) => toState(result ?? null), onFailure);
    // The player may have left while the result was on its way.
    if (clearings === before) settle(state);
  }

  // A started check writes to `store` alone, so `lastStableStatus` still holds the outcome before
  // it. The list returned holds the unsubscribers.
  return [
    service.onCheckStarted((reason) => store.set({ status: 'checking', reason })),
    service.onInBounds(() =>
      settleWithResult(
        (metadata) => ({ status: 'in-bounds', metadata }),
        (failure) => unreadable(failure, 'onInBounds'),
      ),
    ),
    service.onOutOfBounds((reason) =>
      settleWithResult(
        (metadata) => ({ status: 'out-of-bounds', reason, metadata }),
        (failure) => unreadable(failure, 'onOutOfBounds'),
      ),
    ),
    service.onError((error) =>
      settleWithResult(
        (metadata) => failed(error, metadata),
        () => failed(error, null),
      ),
    ),
    service.onClear(() => {
      clearings += 1;
      settle({ status: 'idle' });
    }),
  ];
}

/** An independent location check: a service without an adapter yet, and the stores that follow it. */
export function createGeoCompliance() {
  const service = new GeoComplianceServiceImpl();
  const stores: Stores = {
    store: observable<GeoComplianceState>({ status: 'idle' }),
    lastStableStatus: observable<StableStatus>('idle'),
    unknownRetryCount: observable(0),
  };
  // These are arrow-function fields, so they still work when taken off the service. They look the
  // adapter up at each call and so reach a later one too.
  const { start, stop, checkLocation, clear, setSession } = service;
  const incrementUnknownRetry = () => stores.unknownRetryCount.set((count) => count + 1);
  const actions = { start, stop, checkLocation, clear, setSession, incrementUnknownRetry };

  let subscriptions: (() => void)[] = [];
  // `splice(0)` empties the list as it hands it over, so a second call has nothing left to
  // unsubscribe.
  const dispose = () => subscriptions.splice(0).forEach((unsubscribe) => unsubscribe());
  service.onInit(() => {
    dispose();
    subscriptions = follow(service, stores);
  });

  const useGeoCompliance: UseGeo = useView.bind(null, stores, actions);
  return { service, ...stores, useGeoCompliance, dispose };
}
