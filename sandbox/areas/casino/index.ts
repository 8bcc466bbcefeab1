/*
 * Registers the casino's routes: game information, free spins, launching, the playing page with
 * its rounds, and pictures, clips and animations. A launch checks the game and the player, opens a
 * session in the world and answers with the address of the page. That page then plays by posting
 * to the rounds route with the session's id. Money, free spins and sessions live in the world,
 * while GameSwitches can override how a game behaves and is shared with the lobby. A reset of the
 * world clears the switches and the lobby and grants the welcome spins again.
 */
import type { CasinoBonusesResponseSchema } from '@varantis/reward-center-data/bonuses';
import type { CasinoBrandName } from '@varantis/core-buildtime-config';
import type { GameInfoResponseSchema } from '@varantis/game-launcher/schemas';
import { join } from 'node:path';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { findGame, GAMES, TREASURE_VAULT } from '../../world/casino/games';
import { InsufficientFunds } from '../../world/ledger';
import { mayPlay, type Refusal } from '../../world/mayPlay';
import { sendClip } from '../video/sendClip';
import { drawGame } from './artwork';
import { gamePage, SYMBOLS } from './gamePage';
import { hoppingGems } from './loadingAnimation';
import { FILMED, LobbyRoutes } from './lobby';
import { GameSwitches } from './switches';

export const IGAMING = '/regions/:country/locations/:state/brands/:brand/igaming';
/**
 * The platform matches only android or web; any other value finds no route.
 */
const CONTENT = `${IGAMING}/casino-content/api/v3/:place/:platform{android|web}`;

const BRANDS: CasinoBrandName[] = ['Varantis Orlenza Online', 'Quenmark', 'Meridane'];

/**
 * Covers every refusal, so a new one doesn't compile without its text. Launches and rounds share
 * these sentences.
 */
const REASONS: Record<Refusal, string> = {
  'identity-not-verified': 'Please verify your identity before you play.',
  'account-closed': 'Your account is closed.',
  'self-excluded': 'You have excluded yourself from playing.',
  'cooling-off': 'You’re taking a break. You can play again when it ends.',
  'time-limit-reached': 'You’ve reached your time limit for today.',
  'location-missing': 'We need to confirm your location first.',
  'location-rejected': 'You can only play in the state of your account.',
  'location-expired': 'We need to confirm your location again.',
};

/** Anchor & Ace. */
const FREE_SPINS_GAME = '134';
/** Has an animation of its own while it loads. */
const GEM_CARTEL = '105';

const Launch = z.object({
  gameId: z.string(),
  accountId: z.string().optional(),
  lobbySessionId: z.string().optional(),
});
/**
 * Stakes are whole cents above zero. The limits of the game itself are checked later, in the
 * round.
 */
const Spin = z.object({ stakeCents: z.int().positive() });

/** The casino's games: what they are, how they open, and their rounds. */
export const area: Area = {
  name: 'casino',
  routes(app, operator) {
    const { world } = operator;
    const switches = new GameSwitches();
    const lobby = new LobbyRoutes(operator, switches);
    // The listener may name welcomeSpins ahead of its declaration, because it reads it only when a
    // reset happens.
    operator.on('world.reset', () => {
      switches.reset();
      lobby.reset();
      welcomeSpins();
    });
    switches.routes(app, world);
    lobby.routes(app, CONTENT);

    const welcomeSpins = () => {
      const account = world.accountByUsername('jersey@sandbox.test');
      // Skipped when the account doesn't exist, so a world without that user still starts.
      if (account) world.casino.grantFreeSpins(account, FREE_SPINS_GAME, 10);
    };
    welcomeSpins();
    app.get(`${IGAMING}/bonus-engine/api/v4/rewards/account/:player/freespins`, (c) => {
      const account = world.accountByPlayerId(c.req.param('player'));
      // One reward for each game with spins left; the empty array drops the others. An unknown
      // player gets an empty list and no error. The expiry is that of the first spin, rounded up:
      // 2.5 seconds are told as 3.
      const rewards = GAMES.flatMap(({ id, name }) => {
        const spins = account ? world.casino.freeSpinsOf(account, id) : [];
        if (!spins[0]) return [];
        return {
          game: { id, name, brands: [] },
          imageUrl: `${new URL(c.req.url).origin}/casino/pictures/games/${id}.webp?unnamed=1`,
          expiresInSeconds: Math.ceil((spins[0].endsAt - world.clock.now()) / 1000),
          pickAmount: spins.length,
        };
      });
      return c.json({ rewards } satisfies z.input<typeof CasinoBonusesResponseSchema>);
    });

    app.get(`${CONTENT}/lobby/game/:id`, (c) => {
      const game = findGame(c.req.param('id'));
      // Looked up by the id as asked for, so a switched code takes precedence over
      // GAME_UNAVAILABLE, and it refuses a game that does exist.
      const switched = switches.of(c.req.param('id'));
      if (!game || switched.errorCode) {
        return c.json(
          { errorCode: switched.errorCode ?? 'GAME_UNAVAILABLE', errorMessage: 'This game is not offered' },
          404,
        );
      }
      // The lobby's fields come first, so those written here win. Brands set by a switch go before
      // the game's own; a game with onlyAt lists all of BRANDS with one enabled, and for any other
      // game the field is missing from the JSON.
      return c.json({
        ...lobby.info(game, c.req.query('accountId')),
        gameId: game.id,
        name: game.name,
        inMaintenance: switched.inMaintenance ?? false,
        supplierName: game.supplier,
        // The lobby's service writes it in another way.
        gameType: game.kind === 'live' ? 'live_casino' : game.kind,
        brandAvailability:
          switched.brands ?? (game.onlyAt && BRANDS.map((brand) => ({ brand, enabled: brand === game.onlyAt }))),
      } satisfies z.input<typeof GameInfoResponseSchema>);
    });

    app.post(`${CONTENT}/launcher`, async (c) => {
      const { gameId } = await checkedBody(c, Launch);
      const mode = c.req.query('mode') === 'demo' ? 'demo' : 'real';
      const game = findGame(gameId);
      const refuse = (errorCode: string, errorMessage: string) => c.json({ errorCode, errorMessage }, 409);
      if (!game) return refuse('GAME_UNAVAILABLE', 'This game is not offered');
      if (mode === 'demo' && !game.hasDemo) return refuse('NO_DEMO', 'This game has no demo.');
      const session = world.sessionOf(c.req.header('authorization'));
      // Only real play needs a login and the player's right to play. The session comes first,
      // because mayPlay judges it.
      if (mode === 'real') {
        if (!session) return refuse('SESSION_INVALID', 'Please log in again.');
        const verdict = mayPlay(world, session);
        // The code is the reason in capitals, such as SELF-EXCLUDED, and the player reads the
        // sentence from REASONS.
        if (!verdict.isAllowed) return refuse(verdict.reason.toUpperCase(), REASONS[verdict.reason]);
      }
      // The fallback serves demos without a login, since real play has returned by now if there is
      // no session. Such a demo has an empty login id.
      const account = session?.account ?? world.accountByUsername('vera@sandbox.test')!;
      const opened = world.casino.open(account, session?.id ?? '', game, mode);
      const url = `${siteUrl(c.req.url, 'games')}/play/${opened.id}`;
      return c.json({ url, gameSessionId: opened.id });
    });

    app.get('/sites/games/play/:id', (c) => {
      const session = world.casino.session(c.req.param('id'));
      if (!session) return c.text('This game has ended.', 410);
      const freeSpins = session.mode === 'real' ? world.casino.freeSpinsIn(session.account, session.game.id) : 0;
      return c.html(gamePage(session, world.casino.balanceCents(session), freeSpins));
    });

    app.get('/sites/games/rounds/:id', (c) => {
      const session = world.casino.session(c.req.param('id'));
      // For an ended session the balance is undefined and vanishes from the JSON, so the page
      // keeps the one it shows.
      return c.json({ balanceCents: session && world.casino.balanceCents(session) });
    });
    app.post('/sites/games/rounds/:id', async (c) => {
      const session = world.casino.session(c.req.param('id'));
      const { stakeCents } = await checkedBody(c, Spin);
      // Refusals answer with status 200 and a message, which the page prints where a win would
      // stand. The balance goes along so that the page stays up to date.
      const stop = (message: string) =>
        c.json({ message, balanceCents: session && world.casino.balanceCents(session) });
      if (!session) return stop('This game has ended. Please open it again.');
      const { game, mode, loginId } = session;
      if (game === TREASURE_VAULT && world.casino.freeSpinsIn(session.account, game.id) === 0) {
        return stop('You have no picks left.');
      }
      if (stakeCents < game.minCents || stakeCents > game.maxCents) return stop('This bet is outside the limits.');
      // The login is looked up again for every round, because a player can log out or lose the
      // right to play while the game is open.
      if (mode === 'real') {
        const login = world.sessions.get(loginId);
        if (!login) return stop('Your session has ended. Please log in again.');
        const verdict = mayPlay(world, login);
        if (!verdict.isAllowed) return stop(REASONS[verdict.reason]);
      }
      try {
        const { winCents } = world.casino.play(session, stakeCents, switches.nextWinCents());
        // The ledger has settled the round by now; the reels only illustrate it. If first is 3, a
        // win shows 3, 3, 3 and a loss 3, 4, 1. With five symbols the steps of 1 and 3 always give
        // three different ones, so a loss never looks like a near win.
        const first = Math.floor(world.clock.chance('reels') * SYMBOLS);
        const reels = winCents > 0 ? [first, first, first] : [first, (first + 1) % SYMBOLS, (first + 3) % SYMBOLS];
        const freeSpins = mode === 'real' ? world.casino.freeSpinsIn(session.account, game.id) : 0;
        return c.json({ winCents, reels, freeSpins, balanceCents: world.casino.balanceCents(session) });
      } catch (error) {
        // Only a lack of funds becomes a message for the player; other errors go on to the caller.
        if (error instanceof InsufficientFunds) return stop('You don’t have enough for this bet.');
        throw error;
      }
    });

    app.get('/casino/assets/custom_game_assets', (c) => {
      const asset = { url: `${new URL(c.req.url).origin}/casino/assets/hopping-gems.json` };
      return c.json({
        games: [{ game: { gameId: GEM_CARTEL, mobileGameLoadAsset: asset, webGameLoadAsset: asset } }],
      });
    });
    app.get('/casino/assets/hopping-gems.json', (c) => c.json(hoppingGems));
    app.get('/casino/clips/:file{\\d+\\.webm}', (c) => {
      const file = c.req.param('file');
      // The pattern lets through digits with .webm alone, and the list then limits them to games
      // that have a clip.
      return FILMED.includes(file.replace('.webm', '')) ? sendClip(c, join(__dirname, 'clips', file)) : c.notFound();
    });
    // The size that the app asks for is the size that it gets.
    app.get('/casino/pictures/games/:file{[^/]+\\.(png|webp|gif)}', (c) => {
      const game = findGame(c.req.param('file').replace(/\.\w+$/, ''));
      if (!game) return c.notFound();
      // A size that is missing, zero or not a number falls back to 600 by 400.
      const width = Number(c.req.query('width')) || 600;
      const height = Number(c.req.query('height')) || 400;
      // Tiles with words of their own have no room for the name.
      const shown = c.req.query('unnamed') ? { ...game, name: '' } : game;
      // The body is SVG whatever extension was asked for, so the content type has to say so;
      // browsers go by it and not by the name.
      return c.body(drawGame(shown, width, height), 200, {
        'content-type': 'image/svg+xml',
        'cache-control': 'public, max-age=3600',
      });
    });
  },
};
