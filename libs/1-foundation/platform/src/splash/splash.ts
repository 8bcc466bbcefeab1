import * as NativeSplash from 'expo-splash-screen';

/** Called while the first module loads: later the system may have taken the splash away already. */
export function keepSplash(): void {
  // Rejects when it is gone already, and then there is nothing to keep.
  void Promise.resolve(NativeSplash.preventAutoHideAsync()).catch(() => {});
}

export function hideSplash(): void {
  void Promise.resolve(NativeSplash.hideAsync()).catch(() => {});
}
