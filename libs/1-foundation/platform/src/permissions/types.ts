export type PermissionKind = 'location' | 'notifications' | 'bluetooth' | 'camera';

export interface PermissionState {
  granted: boolean;
  /** False once the player has refused for good: only the system's settings help then. */
  canAskAgain: boolean;
}

export interface DevicePermissions {
  /** Never shows a question. */
  read(kind: PermissionKind): Promise<PermissionState>;
  /** Shows the system's question where there still is one. */
  ask(kind: PermissionKind): Promise<PermissionState>;
  /** A browser keeps its settings to itself. */
  canOpenSettings: boolean;
  openSettings(): Promise<void>;
}
