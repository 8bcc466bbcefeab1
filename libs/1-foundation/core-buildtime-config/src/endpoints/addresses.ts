import { getSettings } from '../settings/settings';

/** Host and path of an origin, without its scheme: the form in which push addresses travel. */
export const withoutScheme = (origin: string): string => origin.replace(/^[a-z]+:\/\//i, '');

export const hostOf = (origin: string): string => withoutScheme(origin).split('/')[0] ?? '';

/**
 * A push address with its scheme. Always secure, except when the address belongs to an origin that
 * the settings themselves give as plain http: the operator that runs on the developer's machine.
 */
export function toSocketUrl(address: string): string {
  const { gatewayOrigin, pushOrigin } = getSettings();
  const plain = [gatewayOrigin, pushOrigin].some(
    (origin) => origin.startsWith('http://') && hostOf(origin) === hostOf(address),
  );
  return `${plain ? 'ws' : 'wss'}://${withoutScheme(address)}`;
}
