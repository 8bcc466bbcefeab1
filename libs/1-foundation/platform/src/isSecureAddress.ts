import { originOf } from './pageView/pageRules';

/** Browsers keep these hosts on the machine, and take each for a secure origin of its own. */
const SANDBOX_SITE = /^http:\/\/[a-z0-9-]+\.localhost(:\d+)?$/;

/** Whether a URL or an origin is https or, outside release builds, one of the sandbox's sites. */
export function isSecureAddress(address: string | undefined): boolean {
  const origin = originOf(address);
  return origin.startsWith('https://') || (process.env.EXPO_PUBLIC_BUILD !== 'release' && SANDBOX_SITE.test(origin));
}
