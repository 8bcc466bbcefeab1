import { getSettings } from '../settings/settings';

export const supportConfig = {
  /** Help pages lie under it as "/<jurisdiction>/welcome", "/<jurisdiction>/support" and so on. */
  get helpBaseUrl(): string {
    return getSettings().helpBaseUrl;
  },
};
