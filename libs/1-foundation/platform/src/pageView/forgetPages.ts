import { TurboModuleRegistry, type TurboModule } from 'react-native';

interface Networking extends TurboModule {
  clearCookies(callback: (hadAny: boolean) => void): void;
}

/** Deletes the cookies of all pages that were shown in the app, and of the app's own requests. */
export const forgetPages = (): void => TurboModuleRegistry.get<Networking>('Networking')?.clearCookies(() => {});
