/*
 * Keeps the deeplink targets in one map for the whole module, by name.
 */
import type { DeeplinkTarget } from './types';

const records = new Map<string, DeeplinkTarget>();

/** Registering a name again replaces the earlier record. */
export function registerDeeplinkTarget(record: DeeplinkTarget): void {
  records.set(record.target, record);
}

/**
 * The name has to match exactly, including its case.
 */
export const findTarget = (target: string): DeeplinkTarget | undefined => records.get(target);

/**
 * A new array, so changing it leaves the registry as it is.
 */
export const registeredTargets = (): DeeplinkTarget[] => [...records.values()];
