/*
 * Builds the schema.org record of a sports event from whatever the caller knows of it. Optional
 * parts are added by conditional spreads: spreading undefined, false or an empty text adds
 * nothing, so an unknown field leaves no key behind. Names of the event and its teams lose their
 * marks before they are tested or written.
 */
import { SITE_NAME, sportsbookWebHome } from './sportsbookSite';

interface SportsEventInput {
  eventName?: string;
  startTime?: string;
  sportId?: string;
  competitionName?: string;
  /**
   * Written as competitors from two names on; a single name is left out.
   */
  teams?: readonly string[];
  homeTeam?: string;
  awayTeam?: string;
  venue?: string;
  started?: boolean;
  /**
   * Feeds both the record's url and its betting offer; without it neither is written.
   */
  eventUrl?: string;
  /**
   * The organizer's address; if undefined, the web origin from the settings is used.
   */
  baseUrl?: string;
}

/**
 * An id without a label is written as it is, so "football" stays "football". The lookup asks for
 * own keys only, so an id such as "constructor" can't pick up an inherited member.
 */
const SPORT_LABELS: Readonly<Record<string, string>> = {
  americanfootball: 'American Football',
  soccer: 'Soccer',
  basketball: 'Basketball',
  baseball: 'Baseball',
  icehockey: 'Ice Hockey',
  tennis: 'Tennis',
  golf: 'Golf',
  mma: 'Mixed Martial Arts',
  boxing: 'Boxing',
  cricket: 'Cricket',
  rugbyleague: 'Rugby League',
  rugbyunion: 'Rugby Union',
  motorsport: 'Auto Racing',
  darts: 'Darts',
  handball: 'Handball',
};

/** The feed marks parts of names with "|". */
const withoutMarks = (name = ''): string => name.replaceAll('|', '').trim();
const team = (name: string) => ({ '@type': 'SportsTeam', name });

/** Null for an event without a name, a start or a sport: a search engine would refuse the record. */
export function buildSportsEventSchema(input: SportsEventInput) {
  const { eventName, startTime, sportId, competitionName, teams = [], started, eventUrl } = input;
  if (!eventName || !startTime || !sportId) return null;
  // A missing name becomes an empty text here, and the spread below then leaves the team out.
  const homeTeam = withoutMarks(input.homeTeam);
  const awayTeam = withoutMarks(input.awayTeam);
  // A venue of blanks becomes empty and yields no location.
  const venue = input.venue?.trim();
  // Runs of blanks are joined after the marks are gone: " |Owls|  at  |Foxes| " becomes "Owls  at
  // Foxes", then "Owls at Foxes".
  return {
    '@type': 'SportsEvent',
    name: withoutMarks(eventName).replace(/\s+/g, ' '),
    startDate: startTime,
    ...(eventUrl && { url: eventUrl }),
    sport: Object.hasOwn(SPORT_LABELS, sportId) ? SPORT_LABELS[sportId] : sportId,
    eventStatus: 'https://schema.org/EventScheduled',
    organizer: { '@type': 'Organization', name: SITE_NAME, url: input.baseUrl ?? sportsbookWebHome() },
    ...(started && { eventAttendanceMode: 'https://schema.org/OnlineEventAttendanceMode' }),
    ...(competitionName && { superEvent: { '@type': 'SportsEvent', name: competitionName } }),
    ...(teams.length >= 2 && { competitor: teams.map((name) => team(withoutMarks(name))) }),
    ...(homeTeam && { homeTeam: team(homeTeam) }),
    ...(awayTeam && { awayTeam: team(awayTeam) }),
    ...(venue && { location: { '@type': 'Place', name: venue } }),
    ...(eventUrl && {
      offers: {
        '@type': 'Offer',
        url: eventUrl,
        availability: 'https://schema.org/InStock',
        priceCurrency: 'USD',
        category: 'Sports Betting',
      },
    }),
  };
}
