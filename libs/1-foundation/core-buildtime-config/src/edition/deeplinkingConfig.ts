import { hostOf } from '../endpoints/addresses';
import { getSettings } from '../settings/settings';
import { BRANDS } from './brands';
import { getBrand, getEdition, isCasinoSupportedState } from './context';
import { countryOf } from './jurisdictionCodes';

interface AppLinkPatterns {
  host: string;
  /** Regular expressions that must match the whole path. */
  patterns: readonly string[];
}

/** The links of each state that the edition serves, spelled out: Android's filters know no alternatives. */
const patterns = (prefix: string): string[] => {
  const { availableJurisdictions, isCasinoOnly } = getEdition();
  return availableJurisdictions.flatMap((code) => {
    const region = `${prefix}/${countryOf(code)}/${code}`;
    const bets = isCasinoOnly ? [] : [`${region}/bet/.*`];
    const casino = isCasinoSupportedState(code) ? [`${region}/casino/.*`] : [];
    return [...bets, `${region}/registration`, ...casino];
  });
};

export const deeplinkingConfig = {
  /** The web site that the app belongs to. */
  get webOrigin(): string {
    const { casinoWebOrigin, quenmarkWebOrigin, sportsbookWebOrigin } = getSettings();
    if (getBrand() === BRANDS.VARANTIS_CASINO) return casinoWebOrigin;
    return getBrand() === BRANDS.QUENMARK ? quenmarkWebOrigin : sportsbookWebOrigin;
  },
  get appLinkHost(): string {
    return hostOf(this.webOrigin);
  },
  get appLinkPatterns(): AppLinkPatterns[] {
    const own = { host: this.appLinkHost, patterns: patterns('') };
    // The operator's main site speaks of the sportsbook and its casino.
    if (getEdition().isCasinoOnly) return [own];
    return [own, { host: hostOf(getSettings().mainWebOrigin), patterns: patterns('/sportsbook-and-casino') }];
  },
  get oneLinkHosts(): { host: string; templateId: string }[] {
    const { oneLinkHost, oneLinkTemplateId } = getSettings();
    return [{ host: oneLinkHost, templateId: oneLinkTemplateId }];
  },
  get customSchemes(): string[] {
    return [...getEdition().customSchemes];
  },
};
