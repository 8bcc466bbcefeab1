import { getEdition } from '../edition/context';
import type { CasinoBrandName } from '../edition/editions';
import { getSettings, onSettingsReplaced } from '../settings/settings';
import { getSportsbookApiBrand } from './apiBrand';

/** The brand keys that the casino’s services accept. */
type ApiBrand = 'vrn' | 'qmk';

export interface CasinoPlace {
  countryCode: string;
  stateCode: string;
}

const GAME_LINKS: Record<CasinoBrandName, { scheme: string; templateId: () => string }> = {
  'Varantis Orlenza Online': {
    scheme: 'varantisorlenzaonline',
    templateId: () => getSettings().casinoOneLinkTemplateId,
  },
  Quenmark: { scheme: 'quenmarkonline', templateId: () => getSettings().quenmarkOneLinkTemplateId },
  Meridane: { scheme: 'varantissportsbook', templateId: () => getSettings().oneLinkTemplateId },
};

export const casinoLobbyBrandConfig = {
  /** Asked with the place, for editions whose casino brand differs by state; none does today. */
  resolveApiBrand: (_region: CasinoPlace): ApiBrand => (getSportsbookApiBrand() === 'qmk' ? 'qmk' : 'vrn'),
  /** The request header "X-AppBranding", and this app's own name among the brands of a game. */
  get brandHeader(): CasinoBrandName {
    return getEdition().casinoBrand;
  },
  gaAppBrandKey: 'VOG',
  fallbackIcon: 'brand_vrn_profile_laurel',
  /** The link that opens a game in a brand's own app. `{gameId}` stands for the game. */
  get brandDeepLinks(): Record<CasinoBrandName, string> {
    const link = (brand: CasinoBrandName) => {
      const { scheme, templateId } = GAME_LINKS[brand];
      return `https://${getSettings().oneLinkHost}/${templateId()}?af_dp=${encodeURIComponent(`${scheme}://casino/game/`)}{gameId}`;
    };
    return {
      'Varantis Orlenza Online': link('Varantis Orlenza Online'),
      Quenmark: link('Quenmark'),
      Meridane: link('Meridane'),
    };
  },
};

const baseUrl = () => `${getSettings().gatewayOrigin}/`;

/** The gateway of every casino service. Ends in a slash. An import follows the settings of a test. */
export let casinoLobbyBaseUrl = baseUrl();

/** Where the gateway has a service of the casino, for one region. */
export function casinoServicePath({ countryCode, stateCode }: CasinoPlace, path: string): string {
  const brand = casinoLobbyBrandConfig.resolveApiBrand({ countryCode, stateCode });
  return `regions/${countryCode}/locations/${stateCode}/brands/${brand}/igaming/${path}`;
}

export const casinoServiceUrl = (region: CasinoPlace, path: string): string =>
  casinoLobbyBaseUrl + casinoServicePath(region, path);

const leaderboardsUrls = () => ({
  apiV1Url: getSettings().leaderboardsApiV1Url,
  apiNoAuthUrl: getSettings().leaderboardsApiNoAuthUrl,
  apiV2Url: getSettings().leaderboardsApiV2Url,
  apiInfoUrl: getSettings().leaderboardsApiInfoUrl,
});

/** The leaderboards' service has a base for each family of its calls. */
export let casinoLeaderboardsUrls = leaderboardsUrls();

onSettingsReplaced(() => {
  casinoLobbyBaseUrl = baseUrl();
  casinoLeaderboardsUrls = leaderboardsUrls();
});

export const gradientInfoIconEnabled = false;

/** When a player is asked to rate the app. */
export const casinoAppRatingConfig = {
  /** Neither on nor off: nobody is asked until the operator decides. */
  appRatingEnabled: null as boolean | null,
  /** Sessions that went well, before the question. */
  minPositiveSessions: 3,
  /** Of five stars. From here on the player is led to the store. */
  positiveRatingThreshold: 4,
  get storeListingUrl(): string {
    return `${getSettings().playStoreUrl}?id=${getEdition().bundleId}`;
  },
};
