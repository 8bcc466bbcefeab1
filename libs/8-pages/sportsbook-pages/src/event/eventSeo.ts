/*
 * Builds the page description, the canonical address and the structured data of an event. All of
 * it is derived from one event value, which is undefined while the screen is out of focus, so a
 * page lying beneath another does not describe itself.
 */
import { buildSportsEventSchema, useJsonLd, useWebSeoTags } from '@varantis/core-analytics/seo';
import { getSettings } from '@varantis/core-buildtime-config';
import { removePipes, type EventSummary } from '@varantis/sportsbook-shared/api';
import { isEventHomeFirst } from '@varantis/sportsbook-shared/liveScores';
import { getEventPath } from '@varantis/sportsbook-shared/odds';
import { useIsFocused } from 'expo-router';

const seoConfig = {
  // A getter, so the settings are read at use and not when the module loads.
  get siteUrl() {
    return getSettings().sportsbookWebOrigin;
  },
  siteName: 'Varantis Sportsbook',
  get organizationLogoUrl() {
    return `${this.siteUrl}/us/build/vrn/logo-image-org-schema-1200-1200.png`;
  },
};

export function resolveHomeAwayTeams(
  eventName: string | undefined,
  teams: readonly string[] | undefined,
): { homeTeam?: string; awayTeam?: string } {
  const name = removePipes(eventName);
  // Sides are given only for exactly two teams and a name that tells them. "|A| at |B|" with teams
  // A and B makes A the away team and B the home team.
  if (teams?.length !== 2 || !(isEventHomeFirst(name) || name.includes(' at '))) return {};
  const [awayTeam, homeTeam] = teams.map((team) => removePipes(team).trim());
  return { homeTeam, awayTeam };
}

/** Describes the event to search engines while its page is in front. It does nothing on a phone. */
export function useEventSeo(shown: EventSummary | undefined): void {
  // The hooks below still run without focus, as React requires, but receive no event.
  const event = useIsFocused() ? shown : undefined;
  const eventUrl = event?.sportId && seoConfig.siteUrl + getEventPath(event.sportId, event.id);
  const teams = event?.eventDisplay?.teams;
  useWebSeoTags({
    description: event?.name && `${removePipes(event.name)}: odds, lines and props at ${seoConfig.siteName}.`,
    canonicalUrl: eventUrl,
  });
  useJsonLd(
    buildSportsEventSchema({
      eventName: event?.name,
      startTime: event?.startTime,
      sportId: event?.sportId,
      competitionName: event?.competitionName,
      started: event?.started,
      teams,
      ...resolveHomeAwayTeams(event?.name, teams),
      eventUrl,
      baseUrl: seoConfig.siteUrl,
    }),
    'event-json-ld',
  );
}
