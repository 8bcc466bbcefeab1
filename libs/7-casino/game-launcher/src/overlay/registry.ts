/*
 * Keeps the launchers in a module-wide map by target and tells React's readers when it changes.
 * Registering and unregistering both dispose the launcher that stood there, then change the map,
 * then call the listeners, so that a reader who is woken finds the new state.
 */
import { type ComponentType, useSyncExternalStore } from 'react';

import type { GuardStore } from '../guard/guardStore';
import type { GameLauncherStore } from '../launcher/launcherStore';

export interface LauncherEntry {
  Renderer: ComponentType;
  store: GameLauncherStore;
  guardStore$: GuardStore;
  /** Only then does it hear a launch. */
  isRunning: () => boolean;
  dispose: () => void;
}

const entries = new Map<string, LauncherEntry>();
const listeners = new Set<() => void>();
const tell = () => {
  for (const listener of listeners) listener();
};

/** One launcher stands for each target; a new one ends the last. */
export function registerGameLauncher(target: string, entry: LauncherEntry): void {
  entries.get(target)?.dispose();
  entries.set(target, entry);
  tell();
}

export function unregisterGameLauncher(target: string): void {
  const entry = entries.get(target);
  if (!entry) return;
  entry.dispose();
  entries.delete(target);
  tell();
}

export const getGameLauncherEntry = (target: string): LauncherEntry | null => entries.get(target) ?? null;

/**
 * Peeked at the moment of the call, without subscribing. Whatever is not 'idle' counts as open, a
 * launcher in 'error' too.
 */
export const openTargets = (): string[] =>
  [...entries].filter(([, { store }]) => store.uiState$.peek() !== 'idle').map(([target]) => target);

/**
 * Stands outside the hook so that it stays the same function, and React does not subscribe anew at
 * each render.
 */
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export function useGameLauncherRegistry(target: string): LauncherEntry | null {
  const read = () => getGameLauncherEntry(target);
  return useSyncExternalStore(subscribe, read, read);
}
