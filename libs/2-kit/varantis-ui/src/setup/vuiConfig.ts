import { observable, useValue } from '@varantis/state';

interface VUIConfig {
  /** Base address of the icon folder. */
  imagesDir: string;
  brand: string;
}

const config$ = observable<{ current: VUIConfig | undefined }>({ current: undefined });

/** Called once at start, before the first screen: without it no icon has an address. */
export const setupVUIConfig = ({ imagesDir, brand }: VUIConfig): void => config$.current.set({ imagesDir, brand });

export const useVUIConfig = (): VUIConfig | undefined => useValue(config$.current);
