import { getSettings } from '../settings/settings';

export const PAM_ORIGINS = {
  get test(): string {
    return getSettings().testOrigin;
  },
  get cert(): string {
    return getSettings().certOrigin;
  },
  get prod(): string {
    return getSettings().prodOrigin;
  },
};

/** The API origin of an environment, for paths outside the player-account platform as well. */
export function pamApiOrigin(env: string): string | undefined {
  switch (env) {
    case 'test':
    case 'cert':
    case 'prod':
      return PAM_ORIGINS[env];
    case 'internalprod':
    case 'uat':
      return getSettings().internalProdOrigin;
    default:
      return undefined;
  }
}
