import { branding } from '../edition/branding';
import { getBrand, getEdition } from '../edition/context';
import { deeplinkingConfig } from '../edition/deeplinkingConfig';
import { getSettings } from '../settings/settings';

/** A pattern of `deeplinkingConfig` is a whole path, or a beginning followed by ".*". */
const toPathRule = (pattern: string): { path?: string; pathPrefix?: string } =>
  pattern.endsWith('.*') ? { pathPrefix: pattern.slice(0, -2) } : { path: pattern };

/** One filter for each host: within a filter Android combines every host with every path. */
function getIntentFilters() {
  const campaignLinks = deeplinkingConfig.oneLinkHosts.map(({ host, templateId }) => ({
    host,
    patterns: [`/${templateId}`, `/${templateId}/.*`],
  }));
  return [...deeplinkingConfig.appLinkPatterns, ...campaignLinks].map(({ host: hostAndPort, patterns }) => {
    const { hostname: host, port } = new URL(`https://${hostAndPort}`);
    return {
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: patterns.map((pattern) => ({ scheme: 'https', host, ...(port && { port }), ...toPathRule(pattern) })),
    };
  });
}

function getUpdates() {
  const { updateUrl, updateCertificateFile } = getSettings();
  if (!updateUrl) return { enabled: false };
  return {
    enabled: true,
    url: updateUrl,
    ...(updateCertificateFile && {
      codeSigningCertificate: updateCertificateFile,
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' as const },
    }),
  };
}

/** The store takes an upload only if this number is higher than the last one's: 1.12.3 becomes 1012003. */
export function getVersionCode(version: string): number {
  const [, ...parts] = /^(\d{1,3})\.(\d{1,3})\.(\d{1,3})$/.exec(version) ?? [];
  if (parts.length === 0) throw new Error(`The version in package.json must be like 1.12.3, not ${version}`);
  return parts.reduce((code, part) => code * 1000 + Number(part), 0);
}

/** What search engines show of the web site, below its name. */
function getDescription(): string {
  const { appName, isCasinoOnly, casinoJurisdictions } = getEdition();
  if (isCasinoOnly) return `Play casino games for real money with ${appName}.`;
  const casino = casinoJurisdictions.length > 0 ? ', and play casino games,' : '';
  return `Bet on sports before and during play${casino} with ${appName}.`;
}

/** What app.config.ts takes from the edition and the settings of the build. */
export const getNativeConfig = () => ({
  name: branding.appName,
  description: getDescription(),
  bundleId: branding.bundleId,
  /** The edition's icons, seen from the project's root. */
  iconFolder: `./assets/${getBrand()}`,
  theme: getEdition().vuiForceDarkTheme,
  scheme: deeplinkingConfig.customSchemes,
  intentFilters: getIntentFilters(),
  googleServicesFile: getSettings().pushServiceFile || undefined,
  updates: getUpdates(),
  googleMaps: { apiKey: getSettings().googleMapsApiKey || undefined },
});
