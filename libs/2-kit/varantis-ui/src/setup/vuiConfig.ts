import { observable, useValue } from '@varantis/state';

interface VUIConfig {
  /** Base address of the icon folder. */
  imagesDir: string;
}

const config$ = observable<{ current: VUIConfig | undefined }>({ current: undefined });

/** Called once at start, before the first screen: without it no icon has an address. */
export const setupVUIConfig = ({ imagesDir }: VUIConfig): void => config$.current.set({ imagesDir });

export const useVUIConfig = (): VUIConfig | undefined => useValue(config$.current);
