import { CANADIAN_JURISDICTIONS } from '@varantis/core-buildtime-config';

/** Their web sites are closed; their players are sent to the help site. */
export const webDisabledJurisdictions: readonly string[] = ['nv', 'ms'];

/** Served only by apps of their own, so that neither a pick nor detection may choose them. */
export const OWN_APP_JURISDICTIONS: readonly string[] = ['ms', 'wa-ov'];

/** Where an account of another jurisdiction can't be activated. */
const crossStateActivationDisabled: readonly string[] = ['ab', 'on', 'wa-ov'];

export const isCrossStateActivationEnabled = (code: string | null | undefined): boolean =>
  Boolean(code) && !crossStateActivationDisabled.includes(code as string);

/** The back-end's name for a jurisdiction. The code is compared and used exactly as it is. */
export const getApiUniverse = (code: string): string =>
  `${CANADIAN_JURISDICTIONS.includes(code) ? 'bq-ca-' : 'bq-'}${code}`;

/** And back: "bq-wa-ov" is "wa-ov". */
export const getUniverseJurisdiction = (universe: string): string => universe.toLowerCase().replace(/^bq-(ca-)?/, '');

/** Unlike the address builders it takes capitals and the "-pam" variants for what they mean. */
export const isCanadianRegion = (code: string | null | undefined): boolean =>
  CANADIAN_JURISDICTIONS.includes((code ?? '').toLowerCase().replace(/-pam$/, ''));

/** The country's part of an address or a request. */
export const getCountry = (code: string | null | undefined): 'ca' | 'us' => (isCanadianRegion(code) ? 'ca' : 'us');
