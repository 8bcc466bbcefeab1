import { askInTurn } from './askInTurn';
import { devicePermissions } from './devicePermissions';
import type { DevicePermissions, PermissionKind, PermissionState } from './types';

type Settable = Partial<Record<PermissionKind, Partial<PermissionState> & { answer?: boolean }>>;

let set: Settable = {};

const fixed = (kind: PermissionKind): PermissionState | undefined => {
  const state = set[kind];
  return state && { granted: state.granted ?? false, canAskAgain: state.canAskAgain ?? true };
};

/** What the player allows the app to use. The one place that reads it and asks for it. */
export const permissions: DevicePermissions = {
  read: async (kind) => fixed(kind) ?? devicePermissions.read(kind),
  async ask(kind) {
    const state = set[kind];
    if (!state) return askInTurn(() => devicePermissions.ask(kind));
    if (!state.granted && state.canAskAgain !== false) {
      const answer = state.answer ?? false;
      set = { ...set, [kind]: { ...state, granted: answer, canAskAgain: answer } };
    }
    return fixed(kind) ?? { granted: false, canAskAgain: false };
  },
  get canOpenSettings() {
    return devicePermissions.canOpenSettings;
  },
  openSettings: () => devicePermissions.openSettings(),
};

/** Fixes the state of permissions, and what the player answers when asked; the device decides the others. */
export function setPermissionsForTests(states: Settable = {}): void {
  set = states;
}
