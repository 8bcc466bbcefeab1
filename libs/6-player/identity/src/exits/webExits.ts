import { getBrand, getSettings } from '@varantis/core-buildtime-config';
import { authService, authState, AuthStatus } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { openUrl, settleWithin } from '@varantis/platform';
import { when } from '@varantis/state';
import { Platform } from 'react-native';
import { appendGlobalParams, getGlobalParams, getMarketingParams } from '@varantis/sign-up-journey/attribution';

// A browser on a phone leads on to the app, and the sign-up's own site to the sportsbook's.

const userAgent = (): string => (Platform.OS === 'web' ? (globalThis.navigator?.userAgent ?? '') : '');

const isAndroidBrowser = (): boolean => /android/i.test(userAgent());
/** A tablet may call itself a desktop computer, but none of those is touched by several fingers. */
export const isMobileBrowser = (): boolean =>
  /iphone|ipad|ipod|android/i.test(userAgent()) ||
  (/macintosh/i.test(userAgent()) && globalThis.navigator.maxTouchPoints > 1);

export const webHomepageUrl = (): string => getSettings().sportsbookWebOrigin.replace(/\/$/, '');
export const webLoginUrl = (): string => `${webHomepageUrl()}/login`;

/** The attribution vendor's link, which leads to the store or into the app. */
export function appDownloadUrl(): string {
  const { appDownloadUrl: own, oneLinkHost, oneLinkTemplateId } = getSettings();
  return own || `https://${oneLinkHost}/${oneLinkTemplateId}`;
}

const withQuery = (url: string, query: string): string => `${url}${url.includes('?') ? '&' : '?'}${query}`;

const appDownloadLink = (value = 'login'): string => withQuery(appDownloadUrl(), `deep_link_value=${value}`);

/** Where no store offers the app, a phone gets its package from our own site. */
function findAndroidPackage(): string | undefined {
  if (!isAndroidBrowser()) return undefined;
  const folder = `${webHomepageUrl()}/us/android/latest`;
  if (getBrand() === 'varantis-washington-orvanic') return `${folder}/VRN-Sportsbook-WA-OV.apk`;
  const isOffered = ['dc', 'me'].includes(getCurrentJurisdiction()?.jurisdictionCode ?? '');
  return getBrand() === 'varantis-sportsbook' && isOffered ? `${folder}/VRN-Sportsbook-US.apk` : undefined;
}

/** Takes along who sent the player: the vendor reads the first four by its own names, the app by ours. */
export function appDownloadLoginLink(value = 'login'): string {
  const file = findAndroidPackage();
  if (file) return file;
  const { bc, ar, invite, tier } = getGlobalParams();
  const pairs = Object.entries({
    deep_link_sub1: bc,
    deep_link_sub2: ar,
    deep_link_sub3: invite,
    deep_link_sub4: tier,
    bc,
    ar,
    invite,
    tier,
    ...getMarketingParams(),
  }).flatMap(([name, text]) => (text ? [`${name}=${encodeURIComponent(text)}`] : []));
  return [appDownloadLink(value), ...pairs].join('&');
}

interface OneLinkOptions {
  deep_link_value?: string;
  /** The vendor's names for campaign and source. Ours, which the player came with, take their place. */
  c?: string;
  pid?: string;
}

/** For the rest of the app. Attribution fields of a caller's own are the vendor's business, and not the link's. */
export const generateOneLink = (_url?: string, options: OneLinkOptions = {}): string =>
  appDownloadLoginLink(options.deep_link_value);

const standaloneExitUrl = (): string =>
  isMobileBrowser() ? appDownloadLoginLink() : appendGlobalParams(webHomepageUrl());

let isLeaving = false;

/** In the place of this page. A phone build has no page to replace. */
export function goToPage(url: string): void {
  isLeaving = true;
  globalThis.location?.assign(url);
}

/** The same where this page leads only there, so that "Back" skips it. */
function replacePage(url: string): void {
  isLeaving = true;
  globalThis.location?.replace(url);
}

/** Whether the player leaves by a control of ours. True once: the browser's "Back" can bring this very page again. */
export function takeLeaving(): boolean {
  const wasLeaving = isLeaving;
  isLeaving = false;
  return wasLeaving;
}

export const openPage = (url: string): void => void openUrl(url, { browser: 'system' });

/**
 * Where the app comes as a file, a browser downloads it and stays on its page. So it opens beside this one, which has to
 * lead on by itself. False where the app has a page to go to.
 */
export function openPackage(): boolean {
  const file = findAndroidPackage();
  if (file) openPage(file);
  return file !== undefined;
}

const isLoggedIn = (): boolean => authState.status.peek() === AuthStatus.AUTHENTICATED;

let isLoggingOut = false;

/** An address that was opened afresh comes before the stored session is read. A slow platform isn't waited for. */
const SESSION_READ_MS = 5000;
const whenSessionKnown = (): Promise<unknown> =>
  settleWithin(
    async () => void (await when(() => authState.status.get() !== AuthStatus.LOADING)),
    SESSION_READ_MS,
    null,
  );

/**
 * From the sign-up's own site. The sportsbook's asks for a login of its own, so the session ends here: left behind, it
 * would open the account to the next person at this computer.
 */
async function endSession(leave: () => void): Promise<void> {
  if (authState.status.peek() === AuthStatus.LOADING) await whenSessionKnown();
  // A stored session that the platform hasn't confirmed yet would open the account all the same.
  if (!isLoggedIn() && authState.status.peek() !== AuthStatus.LOADING) return leave();
  isLoggingOut = true;
  await authService.logout().catch(() => undefined);
  leave();
  // Until this page is gone, its guards would lead whoever is logged out elsewhere.
  setTimeout(() => (isLoggingOut = false), 1000);
}

export function leaveSite(url: string): void {
  if (isLoggingOut) return;
  const next = openPackage() ? webLoginUrl() : url;
  void endSession(() => goToPage(next));
}

/** For an address that this site only passes on. */
export function leaveSiteInPlace(url: string): void {
  if (!isLoggingOut) void endSession(() => replacePage(url));
}

export const redirectToWebHomeInPlace = (): void => leaveSite(standaloneExitUrl());

/** On a phone the app's page opens beside a sign-up that was given up, but no open account is left behind. */
export function redirectToWebHome(): void {
  if (isMobileBrowser() && !isLoggedIn()) openPage(standaloneExitUrl());
  else redirectToWebHomeInPlace();
}
