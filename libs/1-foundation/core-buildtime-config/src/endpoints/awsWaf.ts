import { getSettings } from '../settings/settings';

/** Bot control of the gateway. The API key is a secret: never log this record as it stands. */
export const awsWaf = {
  get fetchAdapterScriptUrl(): string {
    return getSettings().wafScriptUrl;
  },
  get fetchAdapterScriptDomainList(): string {
    return getSettings().wafDomain;
  },
  get puzzleChallengeScriptUrl(): string {
    return getSettings().captchaScriptUrl;
  },
  get puzzleChallengeApiKey(): string {
    return getSettings().captchaApiKey;
  },
  get captchaEnabled(): boolean {
    return getSettings().captchaEnabled;
  },
};
