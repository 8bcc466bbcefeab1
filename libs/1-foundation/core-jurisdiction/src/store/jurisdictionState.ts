import { availableJurisdictions } from '@varantis/core-buildtime-config';
import { jurisdictionScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { toJurisdictionDisplayName } from '../tables/displayNames';

interface JurisdictionRecord {
  /** Null in national mode: no jurisdiction is known. */
  jurisdictionCode: string | null;
  /** Empty in national mode. */
  jurisdictionDisplay: string;
}

type JurisdictionSource = 'manual' | 'detected' | null;

/**
 * An edition of one jurisdiction starts in it. It could be reached by no other way: such a code can
 * be neither picked nor detected, and a new player would stay before the state selector for ever.
 */
const initialCode = () => (availableJurisdictions.length === 1 ? (availableJurisdictions[0] ?? null) : null);

const recordOf = (code: string | null): JurisdictionRecord => ({
  jurisdictionCode: code,
  jurisdictionDisplay: code ? toJurisdictionDisplayName(code) : '',
});

export const jurisdiction$ = observable<JurisdictionRecord>(recordOf(initialCode()));
export const jurisdictionSource$ = observable<JurisdictionSource>(null);
/** From start until the saved choice has been looked at, or a pick or a web address was faster. */
export const jurisdictionRestoring$ = observable(true);
/** When a change of jurisdiction was last handed to cross-state activation, in milliseconds. */
export const crossStateRequestedAt$ = observable(0);

// The first listener there is: whoever observes the code finds the display name and the emptied
// stores of the new jurisdiction, also when the code was set directly.
jurisdiction$.jurisdictionCode.onChange(({ value, getPrevious }) => {
  if (value === getPrevious()) return;
  jurisdiction$.jurisdictionDisplay.set(recordOf(value).jurisdictionDisplay);
  jurisdictionScope.change();
});

export const peekCode = (): string | null => jurisdiction$.jurisdictionCode.peek();

export function makeCurrent(code: string | null, source: JurisdictionSource): void {
  jurisdictionSource$.set(source);
  jurisdiction$.jurisdictionCode.set(code || null);
}

/** As after a start of the edition at hand. */
export function resetJurisdictionState(): void {
  makeCurrent(initialCode(), null);
  jurisdictionRestoring$.set(true);
  crossStateRequestedAt$.set(0);
}
