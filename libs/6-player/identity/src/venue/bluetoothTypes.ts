export interface BluetoothDevice {
  /** Asks nothing. */
  checkPermissions(): Promise<boolean>;
  /** "blocked": only the system's settings help. */
  requestPermissions(): Promise<'granted' | 'denied' | 'blocked'>;
  isEnabled(): Promise<boolean>;
  /** The listener is not called for the current state. */
  subscribeToStateChanges(listener: (isEnabled: boolean) => void): () => void;
  /** Asks the player to switch it on. */
  requestEnabled(): Promise<boolean>;
  openAppSettings(): Promise<void>;
}
