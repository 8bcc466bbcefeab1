import { casinoPath, homePath, rewardsPath } from '@varantis/core-buildtime-config';
import { ActiveTab } from './activeTab';

type Id = string | number;

/**
 * Without a group the path stays relative: the router then opens the page in the tab that is
 * showing. Parameters go in as they are; who passes a name encodes it first.
 */
const inGroup = (group: string | undefined, path: string) => (group ? `/${group}/${path}` : path);

/** Where the app can go: each entry's `path` makes what the router is given. */
export const ROUTES = {
  // From inside a tab, name this one: there a bare "/" is the first page of the Live or the Bets tab too.
  HOME: { name: '(home)', path: homePath, title: 'Home', activeTab: ActiveTab.HOME },
  INPLAY: { name: '(inplay)', path: () => '/(inplay)', title: 'Live', activeTab: ActiveTab.IN_PLAY },
  ALL_SPORTS: {
    name: '(sports)',
    path: () => '/all-sports',
    title: 'All Sports',
    activeTab: ActiveTab.ALL_SPORTS,
  },
  ALL_SPORTS_COMPETITIONS: {
    name: 'competitions',
    path: (sportId: Id) => `/all-sports/competitions?sportId=${sportId}`,
    title: 'All Sports Competitions',
    activeTab: ActiveTab.ALL_SPORTS,
  },
  ALL_SPORTS_COLLECTION: {
    name: 'collection',
    path: (sportId: Id, collectionName: string) =>
      `/all-sports/collection?sportId=${sportId}&collectionName=${collectionName}`,
    title: 'All Sports Collection',
    activeTab: ActiveTab.ALL_SPORTS,
  },
  SPORT: {
    name: 'sport/[sportId]/index',
    path: (sportId: Id, group?: string, competitionId?: Id) => {
      const hasCompetition = competitionId !== undefined && competitionId !== '';
      return inGroup(group, `sport/${sportId}${hasCompetition ? `?competitionId=${competitionId}` : ''}`);
    },
    title: 'Sport',
    activeTab: ActiveTab.HOME,
  },
  EVENT: {
    name: 'sport/[sportId]/event/[eventId]',
    path: (sportId: Id, eventId: Id, group?: string) => inGroup(group, `sport/${sportId}/event/${eventId}`),
    title: 'Event',
    activeTab: ActiveTab.HOME,
  },
  SEARCH: { name: 'search', path: () => '/(home)/search', title: 'Search', activeTab: ActiveTab.HOME },
  BOOSTS: { name: 'boosts', path: () => '/(home)/boosts', title: 'Boosts', activeTab: ActiveTab.HOME },
  QUICKPICKS_HUB: {
    name: 'quickpickshub',
    path: () => '/(home)/quickpickshub',
    title: 'Quick Picks',
    activeTab: ActiveTab.HOME,
  },
  PROMOS: { name: 'promos', path: rewardsPath, title: 'Rewards', activeTab: ActiveTab.PROMOS },
  PROMOS_GAMES: {
    name: 'promos/games',
    path: () => `${rewardsPath()}/games`,
    title: 'Games',
    activeTab: ActiveTab.PROMOS,
  },
  PROMOS_REFER: {
    name: 'promos/refer',
    path: () => `${rewardsPath()}/refer`,
    title: 'Refer a Friend',
    activeTab: ActiveTab.PROMOS,
  },
  BETS: { name: '(my-bets)', path: () => '/(my-bets)', title: 'Bets', activeTab: ActiveTab.BETS },
  BETSLIP: {
    name: 'betslip',
    path: () => '/(modal)/betslip',
    title: 'Betslip',
    activeTab: ActiveTab.BETSLIP,
  },
  CASINO: { name: 'casino', path: casinoPath, title: 'Casino', activeTab: ActiveTab.CASINO },
} as const;
