/*
 * Serves the casino lobby from the sandbox's list of games: the home page, single collections,
 * similar games and a player's favourites. A request picks games through a collection's function,
 * drops those that are switched off or belong to another brand, and turns the rest into the app's
 * format with `describe`. Favourites and the number of copies live in memory on `LobbyRoutes`
 * until `reset`, while the switches are read afresh for each game.
 */
import type {
  GameCollectionSchema,
  GameInfoSchema,
  LobbyGameSchema,
  LobbyResponseSchema,
  SimilarGamesResponseSchema,
  V3FavoriteGamesResponseSchema,
} from '@varantis/casino-lobby/schemas';
import type { Context, Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { findGame, type Game, GAMES, jackpotGames } from '../../world/casino/games';
import { aboutPage } from './aboutPage';
import type { GameSwitches } from './switches';

type CollectionResponse = z.input<typeof GameCollectionSchema>;
type GameResponse = z.input<typeof LobbyGameSchema>;

interface Collection {
  id: string;
  name: string;
  subtitle?: string;
  /** The shape of its row in the lobby; a collection without one is reached by a link only. */
  tray?: string;
  /**
   * Receives the offered games, copies included, but may ignore them: lists made with `named`
   * return the same originals whatever is passed in. That is why `collection` filters the result
   * once more.
   */
  games: (all: readonly Game[]) => readonly Game[];
}

/**
 * Keeps the order of the names given, not that of `GAMES`. A name must match exactly: a misspelt
 * one yields undefined behind the `!`, and for `FILMED` that throws as soon as the module loads.
 */
const named = (...names: string[]) => names.map((name) => GAMES.find((game) => game.name === name)!);
const ofKind = (kind: Game['kind']) => (all: readonly Game[]) => all.filter((game) => game.kind === kind);
/** Games with a file in `clips`. */
export const FILMED = named('Vozara Falls', 'Gem Cartel', 'Rocket Garden', 'Starfall Saloon').map(({ id }) => id);
const isExclusive = ({ supplier }: Game) => supplier === 'Dominara Creative VRN';
const isNew = ({ age }: Game) => age < 14;

/** In the order of the lobby. */
// oxfmt-ignore
const COLLECTIONS: Collection[] = [
  { id: 'featured', name: 'Game of the Week', subtitle: 'Pearls stay on the reels until the tide turns.', tray: 'featured', games: () => named('Lucky Reef') },
  { id: 'new', name: 'New This Week', tray: 'smallRectangularSlider', games: (all) => all.filter(isNew).sort((a, b) => a.age - b.age) },
  { id: 'jackpots', name: 'Jackpots', subtitle: 'Every bet makes them grow', tray: 'jackpots', games: jackpotGames },
  { id: 'top-games', name: 'Top 8 Near You', tray: 'topEight', games: () => named('Gem Cartel', 'Classic Blackjack', 'Rocket Garden', 'Crown of Embers', 'European Roulette', 'Dragon Post Office', 'Crash Orbit', 'Owls of Fortune') },
  { id: 'exclusives', name: 'Only Here', subtitle: 'Games from our own studio, and early arrivals', tray: 'zoomCarousel', games: () => named('Vozara Falls', 'Builder Bonanza', 'Moonlit Orchard', 'The Masked Ballroom', 'Harbor Lights') },
  { id: 'live-dealer', name: 'Live Dealer', subtitle: 'Real tables, real dealers', tray: 'liveDealer', games: ofKind('live') },
  { id: 'trending', name: 'Trending Slots', tray: 'tallCarousel', games: () => named('Dragon Night Shift', 'Fire in the Fields', 'Frozen Assets', 'Starfall Saloon', 'Solar Sevens', 'Lantern Lake', 'Comet Commander', 'Silver Owl', 'Mask of the Maker', 'Winter Wagon') },
  { id: 'in-motion', name: 'See Them in Motion', tray: 'videoSlider', games: () => named('Gem Cartel', 'Rocket Garden', 'Starfall Saloon') },
  { id: 'table-games', name: 'Table Games', tray: 'smallRectangularSlider', games: ofKind('table') },
  { id: 'arcade', name: 'Instant Wins & Arcade', tray: 'smallRectangularSlider', games: ofKind('arcade') },
  { id: 'slots', name: 'All Slots', tray: 'rectangularGrid', games: ofKind('slots') },
  { id: 'all', name: 'All Games', games: (all) => all },
];

const QUICKLINKS = [
  { id: 'slots', title: 'Slots', icon: 'icon_ui_casino' },
  { id: 'live-dealer', title: 'Live', icon: 'icon_ui_live' },
  { id: 'table-games', title: 'Tables', icon: 'icon_ui_cards' },
  { id: 'jackpots', title: 'Jackpots', icon: 'icon_ui_crown' },
  { id: 'arcade', title: 'Arcade', icon: 'icon_ui_rocket' },
  { id: 'new', title: 'New', icon: 'icon_ui_sparkles' },
];

/**
 * Whole dollars lose their decimals and other amounts keep two: 500 gives "$5", 1250 gives
 * "$12.50" and 100000 gives "$1,000".
 */
const dollars = (cents: number) =>
  `$${(cents / 100).toLocaleString('en-US', { minimumFractionDigits: cents % 100 === 0 ? 0 : 2 })}`;

const gameType = ({ kind }: Game) => (kind === 'live' ? 'live-dealer' : kind);

/**
 * A game carries one ribbon at most, and the order of the checks decides which: an exclusive game
 * with a jackpot says "Exclusive", and a jackpot game that is also new says "Jackpot".
 */
function ribbonOf(game: Game): { type: string; text: string; colour: string } | undefined {
  if (isExclusive(game)) return { type: 'exclusive', text: 'Exclusive', colour: '#FF8512' };
  if (game.jackpotId) return { type: 'jackpot', text: 'Jackpot', colour: '#FCCA33' };
  return isNew(game) ? { type: 'new', text: 'New', colour: '#A5F3CF' } : undefined;
}

/** The lobby, its collections, and what a player has marked there. */
export class LobbyRoutes {
  /** By account, in the order of their marking. */
  private favorites = new Map<string, string[]>();
  /** More games than there are, for a lobby that has to bear them. */
  private copies = 1;

  constructor(
    private readonly operator: Operator,
    private readonly switches: GameSwitches,
  ) {}

  /**
   * Leaves the switches alone, since they are handed in from outside and have a `reset` of their
   * own.
   */
  reset(): void {
    this.favorites.clear();
    this.copies = 1;
  }

  /**
   * An error code takes a game out of the lists altogether, whereas `inMaintenance` leaves it
   * there and is merely reported by `describe`. This is an arrow property so that it can be passed
   * to `filter` without losing `this`.
   */
  private isOffered = ({ id }: Game) => !this.switches.of(id).errorCode;
  /** What the app that asks can open: it names its brand in a header. */
  private isOfferedTo = (c: Context) => (game: Game) =>
    this.isOffered(game) && (!game.onlyAt || game.onlyAt === c.req.header('x-appbranding'));
  /**
   * Gives an empty list for an account that has marked nothing. Otherwise it hands out the stored
   * array itself, so callers must build a new one instead of changing it.
   */
  private favoritesOf = (accountId = '') => this.favorites.get(accountId) ?? [];

  /**
   * With `copies` at 3, a game with id "abc" appears as "abc", "abc-2" and "abc-3", and the names
   * get the same numbers. Switched-off games are removed before the copying, so their copies
   * vanish with them.
   */
  private games(): Game[] {
    const offered = GAMES.filter(this.isOffered);
    const copies = Array.from({ length: this.copies - 1 }, (_, round) =>
      offered.map((game) => ({ ...game, id: `${game.id}-${round + 2}`, name: `${game.name} ${round + 2}` })),
    );
    return [offered, ...copies].flat();
  }

  private assets({ id }: Game) {
    // Cuts off the number that `games` adds to a copy, so "abc-2" shares the picture and clip of
    // "abc". This holds as long as the original ids have no hyphen.
    const gameId = id.split('-')[0]!;
    const tile = `${this.operator.origin()}/casino/pictures/games/${gameId}.png`;
    // Is false for a game without a clip, and spreading false below adds no `VIDEO` key.
    const video = FILMED.includes(gameId) && { VIDEO: `${this.operator.origin()}/casino/clips/${gameId}.webm` };
    // The picture service draws every shape from one address.
    const pictures = { SMALL_RECTANGULAR_SLIDER: tile, RECTANGULAR_SLIDER: tile, TALL_CAROUSEL: tile };
    return { tile, allAssets: { ...pictures, ...video } };
  }

  /**
   * Works for originals and copies alike. Switches are looked up by the full id, so a copy can be
   * put into maintenance apart from its original.
   */
  private describe = (game: Game): GameResponse => ({
    gameId: game.id,
    name: game.name,
    gameType: gameType(game),
    supplierName: game.supplier,
    supplierId: game.supplier.toLowerCase().replace(/[^a-z0-9]/g, ''),
    ...this.assets(game),
    inMaintenance: this.switches.of(game.id).inMaintenance ?? false,
    ribbon: ribbonOf(game),
    jackpotId: game.jackpotId,
  });

  /**
   * Without a `limit` the whole collection is returned, and `maxSlides` settles at 500 because
   * Infinity cannot be written in JSON. `count` is taken before the cut: 37 matches with a limit
   * of 10 give 10 games and a count of "37".
   */
  private collection(
    c: Context,
    { id, name, subtitle, tray = 'rectangularGrid', games }: Collection,
    limit = Infinity,
  ) {
    // The brand check needs the request's header, so it happens here and not in `games`, which
    // knows nothing of who is asking.
    const found = games(this.games()).filter(this.isOfferedTo(c));
    return {
      id,
      type: 'gameCollection',
      config: {
        name,
        subtitle,
        tray: { id: tray, aspectRatio: 1.5, maxSlides: Math.min(limit, 500), slidesToShow: 2.75 },
        games: found.slice(0, limit).map(this.describe),
        count: String(found.length),
        dataOrigin: 'catalogue',
      },
    } satisfies CollectionResponse;
  }

  /** The record of one game, in the words of whoever asks for it. */
  info(game: Game, accountId: string | undefined) {
    return {
      supplierDisplayName: isExclusive(game) ? 'Varantis Studio' : game.supplier,
      supplierId: game.supplier.toLowerCase().replace(/[^a-z0-9]/g, ''),
      supplierGameId: `${game.kind}-${game.id}`,
      featured: String(game.name === 'Lucky Reef'),
      infoPageText: aboutPage(game),
      min: dollars(game.minCents),
      max: dollars(game.maxCents),
      demoMode: game.hasDemo,
      favourite: this.favoritesOf(accountId).includes(game.id),
      jackpotId: game.jackpotId,
      ribbon: ribbonOf(game),
    } satisfies Partial<z.input<typeof GameInfoSchema>>;
  }

  routes(app: Hono, content: string): void {
    // Collections without a `tray` are left out here, though the collection route still finds
    // them. Grids stop at 10 games; other rows allow 20 per copy, so 3 copies raise their limit to
    // 60 and the extra games really reach the app.
    app.get(`${content}/lobby`, (c) =>
      c.json({
        lobbyType: 'HOME',
        quicklinks: QUICKLINKS,
        collections: COLLECTIONS.filter(({ tray }) => tray).map((each) =>
          this.collection(c, each, each.tray === 'rectangularGrid' ? 10 : 20 * this.copies),
        ),
      } satisfies z.input<typeof LobbyResponseSchema>),
    );
    app.get(`${content}/collection/:id`, (c) => {
      const collection = COLLECTIONS.find(({ id }) => id === c.req.param('id'));
      if (!collection) return c.json({ errorCode: 'COLLECTION_UNAVAILABLE' }, 404);
      return c.json(this.collection(c, collection));
    });

    app.get(`${content}/similar-games/:id`, (c) => {
      const game = findGame(c.req.param('id'));
      if (!game) return c.json({ errorCode: 'GAME_UNAVAILABLE' }, 404);
      const others = GAMES.filter((other) => other !== game && other.kind === game.kind);
      const isAlike = (other: Game) =>
        Number(other.motif === game.motif) * 2 + Number(other.supplier === game.supplier);
      // A shared motif counts 2 and a shared supplier 1, so scores run from 0 to 3 and the motif
      // outweighs the supplier. Sorting is stable, so equal scores keep the order of `GAMES`. The
      // cut to 8 comes last, after the best matches have moved to the front.
      const similar = others
        .filter(this.isOfferedTo(c))
        .sort((a, b) => isAlike(b) - isAlike(a))
        .slice(0, 8);
      return c.json(similar.map(this.describe) satisfies z.input<typeof SimilarGamesResponseSchema>);
    });

    const account = (query: string | undefined) => this.operator.world.accountByPlayerId(query)?.playerId;
    const change = z.object({ accountId: z.string(), gameId: z.string() });
    app.get(`${content}/favourite_games`, (c) => {
      const accountId = account(c.req.query('accountId'));
      if (!accountId) return c.json({ errorCode: 'ACCOUNT_UNKNOWN' }, 404);
      // `flatMap` with an empty array drops a marked id that no longer leads to a game, where
      // `map` would leave a hole.
      const games = this.favoritesOf(accountId).flatMap((id) => findGame(id) ?? []);
      return c.json({
        games: games.filter(this.isOfferedTo(c)).map((game) => ({
          gameId: game.id,
          name: game.name,
          gameType: gameType(game).toUpperCase(),
          allAssets: this.assets(game).allAssets,
          min: dollars(game.minCents),
          max: dollars(game.maxCents),
          ribbon: ribbonOf(game),
        })),
      } satisfies z.input<typeof V3FavoriteGamesResponseSchema>);
    });
    app.on(['POST', 'DELETE'], `${content}/favourite_games`, async (c) => {
      const { accountId, gameId } = await checkedBody(c, change);
      if (!account(accountId) || !findGame(gameId)) return c.json({ errorCode: 'UNKNOWN' }, 404);
      // Taking the id out first keeps the list free of duplicates. Marking "b" in [a, b] gives [b,
      // a], so the newest mark leads, and a DELETE for a game that was not marked changes nothing
      // and still answers 204.
      const others = this.favoritesOf(accountId).filter((id) => id !== gameId);
      this.favorites.set(accountId, c.req.method === 'POST' ? [gameId, ...others] : others);
      return c.body(null, 204);
    });

    app.put('/sandbox/casino/copies', async (c) => {
      // The number includes the originals, so 1 means no duplicates. It replaces the former value,
      // and the answer gives the resulting total of offered games.
      this.copies = (await checkedBody(c, z.strictObject({ copies: z.int().min(1).max(20) }))).copies;
      return c.json({ games: this.games().length });
    });
  }
}
