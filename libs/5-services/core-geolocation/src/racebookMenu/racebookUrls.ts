import { getSettings } from '@varantis/core-buildtime-config';

export const racebookConfig = {
  /** The racebook's page for use inside the app; empty where there is none. */
  get extensionUrl() {
    return getSettings().racebookExtensionUrl;
  },
};

export const defaultRacebookUrl = (): string => `${getSettings().mainWebOrigin}/racebook`;
