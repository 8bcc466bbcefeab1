/*
 * Lists the hosts, paths and schemes whose links open the app, drawn from the settings and the
 * current edition. These are getters, so each read works them out anew from the settings and
 * edition of that moment.
 */
import { hostOf } from '../endpoints/addresses';
import { getSettings } from '../settings/settings';
import { getEdition, isCasinoSupportedState } from './context';
import { CANADIAN_JURISDICTIONS } from './jurisdictionCodes';

export interface AppLinkPatterns {
  host: string;
  /** Regular expressions that must match the whole path. */
  patterns: readonly string[];
}

/** The links of each state that the edition serves, spelled out: Android's filters know no alternatives. */
const patterns = (prefix: string): string[] =>
  getEdition().availableJurisdictions.flatMap((code) => {
    // With the prefix "/sportsbook-and-casino", the code "nj" gives
    // "/sportsbook-and-casino/us/nj", to which the endings below are added.
    const region = `${prefix}/${CANADIAN_JURISDICTIONS.includes(code) ? 'ca' : 'us'}/${code}`;
    const casino = isCasinoSupportedState(code) ? [`${region}/casino/.*`] : [];
    return [`${region}/bet/.*`, `${region}/registration`, ...casino];
  });

export const deeplinkingConfig = {
  get appLinkHost(): string {
    return hostOf(getSettings().sportsbookWebOrigin);
  },
  // Both hosts serve the same states; only the main site puts its paths under a prefix.
  get appLinkPatterns(): AppLinkPatterns[] {
    return [
      { host: this.appLinkHost, patterns: patterns('') },
      { host: hostOf(getSettings().mainWebOrigin), patterns: patterns('/sportsbook-and-casino') },
    ];
  },
  get oneLinkHosts(): { host: string; templateId: string }[] {
    const { oneLinkHost, oneLinkTemplateId } = getSettings();
    return [{ host: oneLinkHost, templateId: oneLinkTemplateId }];
  },
  get customSchemes(): string[] {
    // A copy, so that a caller who changes the list doesn't change the edition.
    return [...getEdition().customSchemes];
  },
};
