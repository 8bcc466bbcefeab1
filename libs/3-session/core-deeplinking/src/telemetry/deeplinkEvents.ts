/*
 * Sends install and navigation events to one replaceable sink. Links pass through withoutSecrets
 * before they reach it, and optional values that are empty are left out.
 */
import { withoutSecrets } from '../links/withoutSecrets';

const DeeplinkEvents = {
  DEEPLINK_APP_INSTALL: 'deeplink_app_install',
  NAVIGATION_DEEP_LINK: 'navigation_deep_link',
  NAVIGATION_UNIVERSAL_LINK: 'navigation_universal_link',
} as const;

type EventSink = (event: { name: string; parameters: Record<string, string> }) => unknown;
type NavigationLink = { link_url: string; state?: string | null };

let sink: EventSink | null = null;

/** Events without a sink are lost, not queued. */
export function registerDeeplinkAnalytics(next: EventSink | null): void {
  // There is one sink at a time: a new one replaces the old, and null stops the events.
  sink = next;
}

/**
 * Drops null, undefined and empty values: { campaign: "a", state: null } becomes { campaign: "a"
 * }.
 */
const given = (record: Record<string, string | null | undefined>): Record<string, string> =>
  Object.fromEntries(Object.entries(record).filter((entry): entry is [string, string] => Boolean(entry[1])));

export function trackDeeplinkAppInstall(
  link: Partial<Record<'link_url' | 'campaign' | 'media_source' | 'state', string | null>>,
): void {
  const { campaign, media_source, state } = link;
  const link_url = link.link_url && withoutSecrets(link.link_url);
  sink?.({
    name: DeeplinkEvents.DEEPLINK_APP_INSTALL,
    parameters: given({ link_url, campaign, media_source, state }),
  });
}

const trackNavigation =
  (name: string) =>
  ({ link_url, state }: NavigationLink): void => {
    // The sink is looked up at each event, so the two trackers below work even if it is registered
    // after they were made.
    sink?.({ name, parameters: { link_url: withoutSecrets(link_url), ...given({ state }) } });
  };

export const trackNavigationDeepLink = trackNavigation(DeeplinkEvents.NAVIGATION_DEEP_LINK);
export const trackNavigationUniversalLink = trackNavigation(DeeplinkEvents.NAVIGATION_UNIVERSAL_LINK);
