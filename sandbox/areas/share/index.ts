import type { Area } from '../../operator';

declare module '../../world/bus' {
  interface SandboxEvents {
    'bet.shared': SharedBet;
  }
}

export interface SharedBet {
  shortCode: string;
  selectionIds: string[];
  /** Lines that differ from the main one, by selection id. */
  requestedLines: Record<string, string>;
  /** The header "PlayerId" of whoever shared it; empty without a session. */
  playerId: string;
}

const isTextList = (value: unknown): value is string[] =>
  Array.isArray(value) && value.length > 0 && value.every((entry) => typeof entry === 'string');

/**
 * Keeps the bets that players share under their codes. The area that answers the betslip hears of
 * each as "bet.shared"; tests read them at /sandbox/share/<code>.
 */
export const area: Area = {
  name: 'share',
  routes(app, operator) {
    const bets = new Map<string, SharedBet>();
    operator.on('world.reset', () => bets.clear());

    app.post('/regions/:country/locations/:universe/brands/:brand/sb/v2/shareable-bet/:shortCode', async (context) => {
      const body: unknown = await context.req.json().catch(() => null);
      const { selectionIds, requestedLines = {} } = (body ?? {}) as Partial<SharedBet>;
      if (!isTextList(selectionIds)) return context.json({ message: 'selectionIds are missing' }, 400);
      const bet: SharedBet = {
        shortCode: context.req.param('shortCode'),
        selectionIds,
        requestedLines,
        playerId: context.req.header('PlayerId') ?? '',
      };
      bets.set(bet.shortCode, bet);
      operator.emit('bet.shared', bet);
      return context.json({ shortCode: bet.shortCode });
    });

    app.get('/sandbox/share/:shortCode', (context) => {
      const bet = bets.get(context.req.param('shortCode'));
      return bet ? context.json(bet) : context.json({ message: 'Nobody shared that' }, 404);
    });
  },
};
