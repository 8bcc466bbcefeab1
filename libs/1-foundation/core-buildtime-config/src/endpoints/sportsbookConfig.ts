import { countryOf } from '../edition/jurisdictionCodes';
import { getSettings } from '../settings/settings';
import { withoutScheme } from './addresses';
import { getFlagBrand, getSportsbookApiBrand } from './apiBrand';

type Code = string | null | undefined;

const region = (code: string, brand: string) => `/regions/${countryOf(code)}/locations/${code}/brands/${brand}`;
const gatewayHost = () => withoutScheme(getSettings().gatewayOrigin);

function socket(code: Code, rest = ''): string | null {
  return code ? `${gatewayHost()}${region(code, getSportsbookApiBrand())}${rest}` : null;
}

/** Roots and builders of the sportsbook's addresses. Without a jurisdiction there is no address. */
export const sportsbookConfig = {
  /** Ends in a slash: callers append "regions/…". */
  get nonCriticalApiUrl(): string {
    return `${getSettings().gatewayOrigin}/`;
  },
  get bannerAssetBaseUrl(): string {
    return getSettings().sportsbookWebOrigin;
  },
  // Push addresses are a host and a path, without a scheme: see toSocketUrl.
  pricingDiffusionSocket: (code: Code): string | null => socket(code),
  livescoresDiffusionSocket: (code: Code): string | null => socket(code, '/livescores'),
  cashoutDiffusionSocket: (code: Code): string | null => socket(code, '/cashout'),
  /** One service for all brands, test builds included. */
  microbettingDiffusionSocket: (code: Code): string | null =>
    code ? `${gatewayHost()}${region(code, 'vrn')}/microbetting` : null,
  registerShareBetUrl: (code: Code): string | null =>
    code ? `${getSettings().gatewayOrigin}${region(code, getSportsbookApiBrand())}/sb/v2/shareable-bet` : null,
  /** One address for every jurisdiction. */
  betReferralSocketUrl: (_code?: Code): string =>
    `${getSettings().gatewayOrigin.replace(/^http/, 'ws')}/be-push/socket.io`,
  automatedQuickPicksConfig: { numberOfLegs: 6, numberOfBets: 10, sortBy: 'ODDS', order: 'DESC' },
  enableFlashListCompetition: true,
};

export const featureFlagsApiUrl = (code: Code): string | null =>
  code ? `${getSettings().gatewayOrigin}${region(code, getFlagBrand(code))}/sb` : null;

/** The push endpoint of the player-account platform, without a scheme. */
export const pamDiffusionBaseUrl = (): string => `${withoutScheme(getSettings().pushOrigin)}/pam`;
