import type { Market, Selection, SportEvent } from '../../world/event';
import type { World } from '../../world/world';

function price(decimal: number) {
  const american = decimal >= 2 ? Math.round((decimal - 1) * 100) : -Math.round(100 / (decimal - 1));
  return { a: american, d: decimal, f: `${Math.round((decimal - 1) * 100)}/100` };
}

const selectionValue = (selection: Selection) => ({
  id: selection.id,
  active: selection.active,
  display: true,
  price: price(selection.decimalPrice),
});

const marketValue = ({ id, active, line }: Market) => ({
  id,
  active,
  display: true,
  ...(line === undefined ? {} : { line }),
});

/** Three steps to either side of the main line; a better line costs a lower price. */
function movingLines(market: Market) {
  const { line: main } = market;
  if (main === undefined) return { active: false, display: false };
  const linePrices = Object.fromEntries(
    [-3, -2, -1, 0, 1, 2, 3].map((step) => {
      const prices = market.selections.map(({ type, decimalPrice }) => {
        const better = type === 'home' || type === 'under' ? step : -step;
        const { a, d, f } = price(Number(Math.max(1.05, decimalPrice - better * 0.12).toFixed(2)));
        return [type, [a, d, f]];
      });
      return [String(main + step), { a: true, d: true, p: Object.fromEntries(prices) }];
    }),
  );
  return { active: market.active, display: true, linePrices };
}

function priceValue(event: SportEvent, [marketId, selectionId]: string[]): unknown {
  if (!marketId) return { id: event.id, display: true, started: event.started };
  const market = event.markets.find(({ id, type }) => id === marketId || type === marketId);
  if (!market) return undefined;
  if (!selectionId) return marketValue(market);
  if (selectionId === 'moving-lines') return movingLines(market);
  const selection = market.selections.find(({ id }) => id === selectionId);
  return selection && selectionValue(selection);
}

/** What the push side says about the world's events when a topic is selected. */
export function sportValue(world: World, topic: string): unknown {
  const [kind, ...rest] = topic.split('/');
  const eventById = (id?: string) => world.events.find((event) => event.id === id);
  if (kind === 'BE') {
    const [eventId, ...below] = rest.slice(1).filter((segment) => segment !== 'v2');
    const event = eventById(eventId);
    return event && priceValue(event, below);
  }
  if (kind === 'livescores') {
    const event = eventById(rest[0]);
    return event?.started ? { id: event.id, scores: event.score } : undefined;
  }
  if (kind === 'playerStats') return rest.length === 1 ? { stat: 0 } : undefined;
  return undefined;
}
