/*
 * Switches the temporary sportsbook back-end on and off and keeps the list of those used before.
 * The operations here work on the shared tempSbk$ record, in which a universe, derived from
 * namespace, environment and code, tells one history entry from another. Switching on writes the
 * whole record first and sets the jurisdiction after it, so the universe getter registered with
 * the jurisdiction package already answers with the new choice by then. Removing the entry in use
 * goes through deactivation first.
 */
import { getRuntimeEnv } from '@varantis/core-buildtime-config';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { checkHealth } from './checkHealth';
import { universeOf, validateNamespace } from './namespaceRules';
import {
  getTempSbkBuildtimeConfig,
  getTempSbkStore,
  isProductionEnv,
  type TempSbkHistoryEntry,
  tempSbk$,
} from './tempSbkStore';

const NOT_IN_PRODUCTION = 'TempSBK is not available in production environments';

/** The history with this entry as the active one; a new entry comes first or last. */
function withActive(entry: Omit<TempSbkHistoryEntry, 'active'>, newOnes: 'first' | 'last'): TempSbkHistoryEntry[] {
  // With A active and B idle, asking for B gives A idle and B active in the same places, and the
  // stored fields of B stay. An unknown C joins as the one active entry, so a universe is not
  // listed twice.
  const { history } = tempSbk$.peek();
  const marked = history.map((known) => ({ ...known, active: known.universe === entry.universe }));
  if (marked.some(({ active }) => active)) return marked;
  const added = { ...entry, active: true };
  return newOnes === 'first' ? [added, ...marked] : [...marked, added];
}

/** Throws when the namespace, the environment or the brand doesn't allow it. */
export function activateTempSbk(namespace: string, code: string): void {
  const check = validateNamespace(namespace);
  if (!check.isValid) throw new Error(check.errorMessage || 'Invalid namespace');
  if (isProductionEnv()) throw new Error(NOT_IN_PRODUCTION);
  if (!getTempSbkStore()) throw new Error('TempSBK is not available for this brand');

  // Production has been refused above, so every other environment than "cert" counts as "test".
  const environment = getRuntimeEnv() === 'cert' ? 'cert' : 'test';
  const universe = universeOf(namespace, environment, code);
  // Not awaited: activation goes on whatever the check finds.
  void checkHealth(environment, universe);
  const history = withActive({ namespace, code, environment, universe }, 'last');
  tempSbk$.set({ active: true, namespace, code, environment, history });
  setCurrentJurisdiction(code);
}

/** Leaves the jurisdiction as it is. Throws outside "test" and "cert", where the history then stays marked. */
export function deactivateTempSbk(): void {
  // Comes before the environment check, so the tool is off even when the throw follows. The
  // history isn't touched by this call.
  tempSbk$.assign({ active: false, namespace: '', code: '' });
  const environment = getRuntimeEnv();
  if (environment !== 'test' && environment !== 'cert') throw new Error(NOT_IN_PRODUCTION);
  const history = tempSbk$.history.peek().map((entry) => ({ ...entry, active: false }));
  tempSbk$.assign({ environment, history });
}

export function removeTempSbkHistoryEntry(universe: string): void {
  if (!getTempSbkStore()) return;
  // Read before deactivation, which empties the namespace and code that the comparison below
  // needs.
  const { active, namespace, environment, code, history } = tempSbk$.peek();
  if (active && universeOf(namespace, environment, code) === universe) {
    try {
      deactivateTempSbk();
    } catch (error) {
      console.warn('[TempSBK] Failed to deactivate:', error);
      // The entry stays in the list when deactivation throws.
      return;
    }
  }
  tempSbk$.history.set(history.filter((entry) => entry.universe !== universe));
}

/** Switches a build's own namespace on, at start. */
export function ensureBuildtimeConfigInHistory(): void {
  const config = getTempSbkBuildtimeConfig();
  if (!config || !getTempSbkStore()) return;
  const { namespace, code, environment } = config;
  const universe = universeOf(namespace, environment, code);
  // Placed first when new; an entry already in the history keeps its place.
  const history = withActive({ namespace, code, environment, universe }, 'first');
  tempSbk$.set({ active: true, namespace, code, environment, history });
  setCurrentJurisdiction(code);
}
