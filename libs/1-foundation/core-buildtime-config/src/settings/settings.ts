import type { Settings } from './defaults';
import { readSettings, type SettingsSource } from './readSettings';

/** A release build has the values it was built with; no page can hand it others. */
export const isReleaseBuild = (): boolean => process.env.EXPO_PUBLIC_BUILD === 'release';

let forTests: Partial<Settings> = {};
let current: Settings | undefined;
const listeners = new Set<() => void>();

const settingsOfPage = () => (globalThis as { __VARANTIS_SETTINGS__?: unknown }).__VARANTIS_SETTINGS__;

function sources(): SettingsSource[] {
  return [
    // The bundler replaces these expressions as they stand: no other way of writing them works.
    { name: 'the edition', value: process.env.EXPO_PUBLIC_EDITION ? { edition: process.env.EXPO_PUBLIC_EDITION } : '' },
    { name: 'the settings of the build', value: process.env.EXPO_PUBLIC_SETTINGS },
    { name: 'the settings of the page', value: process.env.EXPO_PUBLIC_BUILD === 'release' ? '' : settingsOfPage() },
    { name: 'the settings of the test', value: forTests },
  ];
}

/** The settings at hand. Read them when they are used, never while a module loads. */
export function getSettings(): Settings {
  if (!current) {
    const { settings, problem } = readSettings(sources());
    current = settings;
    if (problem) console.warn(`[core-buildtime-config] ${problem}`);
  }
  return current;
}

/** Replaces what an earlier call had set; without an argument the defaults are back. */
export function setSettingsForTests(partial: Partial<Settings> = {}): void {
  forTests = partial;
  current = undefined;
  for (const listener of listeners) listener();
}

/** For the constants of the edition, which follow the settings of a test. */
export function onSettingsReplaced(listener: () => void): void {
  listeners.add(listener);
}
