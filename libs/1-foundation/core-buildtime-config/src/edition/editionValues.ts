import { getSettings, onSettingsReplaced } from '../settings/settings';
import { getBrand, getEdition } from './context';
import { editions } from './editions';

/**
 * The edition's plain values under the names that the app uses. A build has one edition and these
 * never change in it. They are `let` because tests run under several: an import follows the new
 * value, a copy made while a module loads does not.
 */
export let brandCode = getEdition().brandCode;
export let brandName = getEdition().brandName;
export let brandDisplayName = getEdition().brandDisplayName;
export let shortBrandName = getEdition().shortBrandName;
export let primaryBrandColor = getEdition().primaryBrandColor;
export let betCardLogoIcon = getEdition().betCardLogoIcon;
export let vuiTheme = getEdition().vuiTheme;
export let vuiForceDarkTheme = getEdition().vuiForceDarkTheme;
export let vuiBrand = getEdition().vuiBrand;
export let vuiImagesDir = imagesDir();
export let isCasinoOnly = getEdition().isCasinoOnly;
export let availableJurisdictions = getEdition().availableJurisdictions;
export let defaultJurisdiction = getEdition().defaultJurisdiction;
export let showJurisdictionSelector = availableJurisdictions.length > 1;
export let appOnlyDownloadUrls = downloadUrls();
export let appsFlyerDevKey = getSettings().appsFlyerDevKey;
export let appsFlyerAppId = getEdition().bundleId;
export let fullstoryOrgId = getSettings().fullstoryOrgId;
export const fullstoryEnabled = true;
export const appsFlyerEnabled = true;
/** Whoever registers without a promo code gets the product's own. */
export const registrationDefaultWelcomeOffer: boolean = true;

function imagesDir(): string {
  return `${getSettings().assetOrigin}/us/build/${getEdition().brandCode}/assets/vui/icons`;
}

/** The multi-state app sends players of Mississippi and of the partner casino to the apps made for them. */
function downloadUrls(): Readonly<Record<string, string>> {
  if (getBrand() !== 'varantis-sportsbook') return {};
  const store = (brand: 'varantis-mississippi' | 'varantis-washington-orvanic') =>
    `${getSettings().playStoreUrl}?id=${editions[brand].bundleId}`;
  return { ms: store('varantis-mississippi'), 'wa-ov': store('varantis-washington-orvanic') };
}

onSettingsReplaced(() => {
  const edition = getEdition();
  ({
    brandCode,
    brandName,
    brandDisplayName,
    shortBrandName,
    primaryBrandColor,
    betCardLogoIcon,
    vuiTheme,
    vuiForceDarkTheme,
    vuiBrand,
    isCasinoOnly,
    availableJurisdictions,
    defaultJurisdiction,
  } = edition);
  vuiImagesDir = imagesDir();
  showJurisdictionSelector = availableJurisdictions.length > 1;
  appOnlyDownloadUrls = downloadUrls();
  appsFlyerAppId = edition.bundleId;
  ({ appsFlyerDevKey, fullstoryOrgId } = getSettings());
});
