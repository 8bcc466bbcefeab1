import { getSettings } from '../settings/settings';

export const supportConfig = {
  /** Customer service, as it stands in texts. */
  phoneNumber: '1-800-555-0142',
  /** Help pages lie under it as "/<jurisdiction>/welcome", "/<jurisdiction>/support" and so on. */
  get helpBaseUrl(): string {
    return getSettings().helpBaseUrl;
  },
};
