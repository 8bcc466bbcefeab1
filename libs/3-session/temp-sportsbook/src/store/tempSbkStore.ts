import { getBrand, getRuntimeEnv, getSettings, isReleaseBuild } from '@varantis/core-buildtime-config';
import { registerTempSbkUniverse } from '@varantis/core-jurisdiction';
import { observable, useValue } from '@varantis/state';
import { universeOf, type TempSbkEnvironment } from './namespaceRules';

export interface TempSbkHistoryEntry {
  namespace: string;
  code: string;
  environment: TempSbkEnvironment;
  /** Identifies the entry. */
  universe: string;
  active: boolean;
}

interface TempSbkStore {
  active: boolean;
  namespace: string;
  code: string;
  environment: TempSbkEnvironment;
  history: TempSbkHistoryEntry[];
}

export const tempSbk$ = observable<TempSbkStore>({
  active: false,
  namespace: '',
  code: '',
  environment: 'test',
  history: [],
});

/** Only the sportsbook brands have temporary back-ends. */
const brandHasTool = () =>
  ['varantis-sportsbook', 'varantis-mississippi', 'varantis-washington-orvanic'].includes(getBrand());
export const isProductionEnv = () => ['prod', 'internalprod'].includes(getRuntimeEnv());

const asOffered = (store: TempSbkStore): (TempSbkStore & { enabled: boolean }) | undefined =>
  brandHasTool() ? { ...store, enabled: !isReleaseBuild() && !isProductionEnv() } : undefined;

/** The store with whether this build offers the tool, or nothing for brands without it. */
export const getTempSbkStore = () => asOffered(tempSbk$.peek());

// A copy, made of what was read: a store changes its record in place, and the compiler takes the same
// record, or a call that is given nothing, for the same result.
const useCopy = () => useValue(() => ({ ...tempSbk$.get() }));

export const useTempSbkStore = () => asOffered(useCopy());

function activeUniverse({ active, namespace, code, environment }: TempSbkStore): string | null {
  return active && code ? universeOf(namespace, environment, code) : null;
}

registerTempSbkUniverse(() => activeUniverse(tempSbk$.peek()));

export const useActiveTempSbkUniverse = (): string | undefined => activeUniverse(useCopy()) ?? undefined;

function getActiveTempSbkPamNamespace(): string | undefined {
  const { active, namespace } = tempSbk$.peek();
  return (active && namespace) || undefined;
}

/** Points a player-account address at the namespace's own platform. */
export function getEffectivePamBaseUrl(url: string): string {
  const namespace = getActiveTempSbkPamNamespace();
  return namespace ? url.replace(/\/pam(?=\/|$)/, () => `/pam-${namespace}`) : url;
}

/** Set in builds that were made for one namespace. */
export function getTempSbkBuildtimeConfig() {
  const { tempSbkNamespace: namespace, tempSbkCode: code, tempSbkEnvironment: environment } = getSettings();
  return namespace && code ? { active: true, namespace, code, environment: environment as TempSbkEnvironment } : null;
}
