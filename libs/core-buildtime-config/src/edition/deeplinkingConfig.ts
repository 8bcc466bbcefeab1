import { hostOf } from '../endpoints/addresses';
import { getSettings } from '../settings/settings';
import { getEdition } from './context';

export interface AppLinkPatterns {
  host: string;
  /** Regular expressions that must match the whole path. */
  patterns: readonly string[];
}

/** A one-state edition claims the links of its state alone, a multi-state one those of all it serves. */
function patterns(prefix: string): string[] {
  const codes = getEdition().availableJurisdictions;
  const region = codes.length === 1 ? `us/${codes[0]}` : `(?:us|ca)/(?:${codes.join('|')})`;
  return [`${prefix}/${region}/bet/.*`, `${prefix}/${region}/registration`];
}

export const deeplinkingConfig = {
  get appLinkHost(): string {
    return hostOf(getSettings().sportsbookWebOrigin);
  },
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
    return [getEdition().customScheme];
  },
};
