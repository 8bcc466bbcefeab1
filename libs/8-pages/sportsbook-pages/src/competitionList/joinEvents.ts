import type { ListItem } from './rows/items';

/** A whole event as one item: the list lays out, measures and reuses each of its items by itself. */
export interface JoinedEvent<Item> extends ListItem {
  type: 'event';
  slices: Item[];
}

/** Whatever folds, filters or grows stays an item of its own, so that the list can hold what is below in place. */
const JOINED_TYPES: ReadonlySet<string> = new Set([
  'event-header',
  'market-header',
  'market-row',
  'market-batch',
  'event-footer',
]);
const MAX_SLICES = 5;

const startsEvent = (item: ListItem) => item.startsEvent || item.cardStyle === 'first';
const endsEvent = (item: ListItem) => item.endsEvent || item.cardStyle === 'last';

export function joinEvents<Item extends ListItem>(items: readonly Item[]): (Item | JoinedEvent<Item>)[] {
  const joined: (Item | JoinedEvent<Item>)[] = [];
  let slices: Item[] = [];
  for (const item of items) {
    if (startsEvent(item)) slices = [];
    slices.push(item);
    joined.push(item);
    if (!endsEvent(item)) continue;
    const isShort = slices.length > 1 && slices.length <= MAX_SLICES;
    if (isShort && startsEvent(slices[0]!) && slices.every(({ type }) => JOINED_TYPES.has(type))) {
      joined.splice(-slices.length, slices.length, { type: 'event', key: `ev-${item.key}`, slices });
    }
    slices = [];
  }
  return joined;
}
