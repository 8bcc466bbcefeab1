/*
 * Serves the quick-play menu as a collection of twelve games. The player's own rounds come first,
 * in reverse order, and the fixed list of short games fills the places that are left. Nothing is
 * stored: the list is built anew from the casino's rounds on each request.
 */
import type { QuickPlayApiResponseSchema } from '@varantis/casino-quickplay/menu';
import type { z } from 'zod';
import type { Area } from '../../operator';
import { type Game, GAMES } from '../../world/casino/games';
import { IGAMING } from '../casino';

/** Short rounds, which fit between two bets. */
const SHORT: readonly string[] = [
  'Crash Orbit',
  'Classic Blackjack',
  'Solar Sevens',
  'European Roulette',
  'Plinko Peaks',
  'Lucky Reef',
  'Fruit Union',
  'Gem Cartel',
  'Scratch & Sparkle',
  'Video Poker Classic',
  'Rocket Garden',
  'Mine Your Luck',
];

type QuickPlayResponse = z.input<typeof QuickPlayApiResponseSchema>;

/** The games of the quick-play menu: what the player likes to play first, then short ones. */
export const area: Area = {
  name: 'quick-play',
  routes(app, { world, origin }) {
    function describe(game: Game): QuickPlayResponse['config']['games'][number] {
      const tile = `${origin()}/casino/pictures/games/${game.id}.png`;
      return {
        gameId: game.id,
        name: game.name,
        gameType: game.kind,
        supplierGameId: `${game.kind}-${game.id}`,
        supplierName: game.supplier,
        supplierId: game.supplier.toLowerCase().replace(/[^a-z0-9]/g, ''),
        tile,
        allAssets: { SMALL_RECTANGULAR_SLIDER: tile },
        inMaintenance: false,
      };
    }

    app.get(`${IGAMING}/casino-content/api/v3/:place/android/quickplay`, (c) => {
      const account = world.accountByPlayerId(c.req.query('accountId'));
      const played = account ? world.casino.roundsOf(account).map(({ game }) => game) : [];
      // Each name in SHORT has to match a name in GAMES exactly. The assertion hides a miss from
      // the type checker, and describe would then fail on an undefined game.
      const short = SHORT.map((name) => GAMES.find((game) => game.name === name)!);
      // Rounds of A, B, A are reversed and reduced to A, B, and ten short games follow. The Set
      // keeps the first occurrence and compares objects, not ids, so a played game is left out of
      // the short ones only if its round holds the very object from GAMES.
      const games = [...new Set([...played.toReversed(), ...short])].slice(0, SHORT.length);
      return c.json({
        id: 'quickplay',
        type: 'gameCollection',
        config: {
          name: 'Quick Play',
          tray: { id: 'quickPlay', aspectRatio: 1.5, maxSlides: SHORT.length, slidesToShow: 2 },
          games: games.map(describe),
          count: String(games.length),
          dataOrigin: 'catalogue',
        },
      } satisfies QuickPlayResponse);
    });
  },
};
