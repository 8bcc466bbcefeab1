import { observable, useValue } from '@varantis/state';

/** In dollars, with cents behind the point. */
interface JackpotValues {
  /** What the service said last. */
  targetValue: number;
  /** What is shown on the way there; 0 before the first amount. */
  displayValue: number;
  previousDisplayValue: number;
}

interface Jackpot {
  values: JackpotValues;
  currencyCode: string;
  jackpotName: string | null;
}

const jackpots$ = observable<Record<string, Jackpot>>({});

/** One store for the whole app, so that a badge drawn before the engine runs hears of its amount too. */
export const jackpotStore = {
  jackpots$,
  setTarget(jackpotId: string, targetValue: number, about: Omit<Jackpot, 'values'>): void {
    const values = jackpots$[jackpotId]!.peek()?.values ?? { displayValue: 0, previousDisplayValue: 0 };
    jackpots$[jackpotId]!.set({ ...about, values: { ...values, targetValue } });
  },
  /** A fresh start: there is nothing to climb from. */
  setInitialDisplayValue(jackpotId: string, value: number): void {
    jackpots$[jackpotId]!.values.assign({ displayValue: value, previousDisplayValue: value });
  },
  incrementDisplayValue(jackpotId: string, value: number): void {
    const { values } = jackpots$[jackpotId]!;
    values.assign({ previousDisplayValue: values.displayValue.peek(), displayValue: value });
  },
  clear: (): void => jackpots$.set({}),
};

export type JackpotStore = typeof jackpotStore;

interface JackpotData {
  displayValue: number;
  previousDisplayValue: number;
  currencyCode: string;
  jackpotName: string | null;
  isReady: boolean;
}

const NOTHING: JackpotData = {
  displayValue: 0,
  previousDisplayValue: 0,
  currencyCode: 'USD',
  jackpotName: null,
  isReady: false,
};

/** One jackpot as it stands; not ready until its first amount. */
export function useJackpotData(jackpotId: string): JackpotData {
  const jackpot = useValue(() => jackpots$[jackpotId]?.get());
  if (!jackpot) return NOTHING;
  const { values, currencyCode, jackpotName } = jackpot;
  const { displayValue, previousDisplayValue } = values;
  return { displayValue, previousDisplayValue, currencyCode, jackpotName, isReady: displayValue > 0 };
}
