import { brandCode, getSettings } from '@varantis/core-buildtime-config';

/** What the tag manager of the web pages is set up with. */
export const tagManager = {
  get gtmContainerId(): string {
    return getSettings().gtmContainerId;
  },
  get gtmBrandKey(): string {
    return `${brandCode.toUpperCase()} SBK`;
  },
};
