/** Where a game was launched from, in the words of analytics. */
export const GameLaunchedFrom = {
  LOBBY_HOME: 'Casino Lobby - Home',
  LOBBY_SLOTS: 'Casino Lobby - Slots',
  LOBBY_TABLE: 'Casino Lobby - Table',
  LOBBY_LIVE: 'Casino Lobby - Live',
  LOBBY_REWARDS_CENTER: 'Casino Lobby - Rewards Center',
  LOBBY_REWARDS: 'Casino Lobby - Rewards',
  GAME_INFO: 'Casino Game Info',
  GAME_COLLECTION: 'Casino Game Collection',
  LOBBY_SEARCH: 'Casino Lobby - Search',
  PROMOTIONS: 'Casino Promotions',
  PICK_AND_WIN_GAME_INFO: 'Pick and Win Game Info',
  LOBBY_NEW_THIS_WEEK: 'Casino Lobby - New This Week',
  LOBBY_TRENDING_NEW_GAMES: 'Casino Lobby - Trending New Games',
  LOBBY_JACKPOTS: 'Casino Lobby - Jackpots',
} as const;

export type GameLaunchedFrom = (typeof GameLaunchedFrom)[keyof typeof GameLaunchedFrom];

/**
 * An ordered list, since the first match wins. Words must be in lower case, because they are
 * sought in a lowered title.
 */
type Words = readonly (readonly [word: string, origin: GameLaunchedFrom])[];

// The first word contained decides: "Live Blackjack" is a table game.
const QUICKLINK_WORDS: Words = [
  ['slot', GameLaunchedFrom.LOBBY_SLOTS],
  ['table', GameLaunchedFrom.LOBBY_TABLE],
  ['blackjack', GameLaunchedFrom.LOBBY_TABLE],
  ['poker', GameLaunchedFrom.LOBBY_TABLE],
  ['live', GameLaunchedFrom.LOBBY_LIVE],
  ['jackpot', GameLaunchedFrom.LOBBY_JACKPOTS],
  ['reward', GameLaunchedFrom.LOBBY_REWARDS_CENTER],
];

/**
 * "Trending New Jackpots" holds two of these; "trending new" stands first and decides.
 */
const COLLECTION_WORDS: Words = [
  ['new this week', GameLaunchedFrom.LOBBY_NEW_THIS_WEEK],
  ['trending new', GameLaunchedFrom.LOBBY_TRENDING_NEW_GAMES],
  ['jackpot', GameLaunchedFrom.LOBBY_JACKPOTS],
];

/**
 * Keys are in upper case to fit the lookup, so "table_games" finds TABLE_GAMES. REWARDS leads to
 * LOBBY_REWARDS here, while a quicklink with "reward" leads to LOBBY_REWARDS_CENTER.
 */
const LOBBY_TYPES = new Map<string, GameLaunchedFrom>([
  ['SLOTS', GameLaunchedFrom.LOBBY_SLOTS],
  ['TABLE_GAMES', GameLaunchedFrom.LOBBY_TABLE],
  ['TABLE', GameLaunchedFrom.LOBBY_TABLE],
  ['LIVE', GameLaunchedFrom.LOBBY_LIVE],
  ['REWARDS', GameLaunchedFrom.LOBBY_REWARDS],
]);

/**
 * Looks for parts of words too: "Slots" matches "slot". Gives undefined without a match, which
 * leaves the fallback to the caller.
 */
function firstContained(title: string, words: Words): GameLaunchedFrom | undefined {
  const lower = title.toLowerCase();
  return words.find(([word]) => lower.includes(word))?.[1];
}

/**
 * A missing type and an unknown one such as "bingo" both end at the home lobby.
 */
export function lobbyTypeToGameLaunchedFrom(lobbyType?: string | null): GameLaunchedFrom {
  return LOBBY_TYPES.get(lobbyType?.toUpperCase() ?? '') ?? GameLaunchedFrom.LOBBY_HOME;
}

export function resolveQuicklinkSource(title: string): GameLaunchedFrom {
  return firstContained(title, QUICKLINK_WORDS) ?? GameLaunchedFrom.LOBBY_HOME;
}

/**
 * The collection's title goes before the lobby: "Top Picks" in "slots" matches no collection word
 * and so falls back to LOBBY_SLOTS. With neither known, the home lobby is the answer.
 */
export function resolveLaunchSource(collectionTitle?: string | null, lobbyType?: string | null): GameLaunchedFrom {
  return firstContained(collectionTitle ?? '', COLLECTION_WORDS) ?? lobbyTypeToGameLaunchedFrom(lobbyType);
}
