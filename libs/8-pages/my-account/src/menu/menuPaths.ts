import type { AccountMenuItem } from '@varantis/account-flow/menu';

export const pathToArray = (path: string): string[] => path.split('.');
export const arrayToPath = (ids: readonly string[]): string => ids.join('.');

/** In depth-first order, an entry before its children. */
export function findMenuItem(items: readonly AccountMenuItem[], id: string): AccountMenuItem | undefined {
  for (const item of items) {
    const found = item.id === id ? item : findMenuItem(item.children ?? [], id);
    if (found) return found;
  }
  return undefined;
}

/** The ids from the root to an entry; none for an unknown one. */
export function pathOf(items: readonly AccountMenuItem[], id: string): string[] {
  for (const item of items) {
    if (item.id === id) return [id];
    const below = pathOf(item.children ?? [], id);
    if (below.length > 0) return [item.id, ...below];
  }
  return [];
}

/** The entries below a path; none where an id of it is missing. */
export const itemsAt = (items: readonly AccountMenuItem[], ids: readonly string[]): readonly AccountMenuItem[] =>
  ids.reduce((level, id) => level.find((item) => item.id === id)?.children ?? [], items);

/** Whether the ids lead from the root to an entry, each in the level of the one before. */
export const leadsToItem = (items: readonly AccountMenuItem[], ids: readonly string[]): boolean =>
  ids.length > 0 && itemsAt(items, ids.slice(0, -1)).some((item) => item.id === ids.at(-1));

type AccountPaths = { [key: string]: string | AccountPaths };

/** "responsible-gaming" is the key `responsibleGaming`. */
const keyOf = (id: string) => id.replace(/-(.)/g, (_dash, letter: string) => letter.toUpperCase());

/** The path of every entry, as `ACCOUNT_PATHS` holds them. */
export function generateAccountPaths({ items }: { items: readonly AccountMenuItem[] }, parent = ''): AccountPaths {
  return Object.fromEntries(
    items.map(({ id, children = [] }) => {
      const path = parent ? `${parent}.${id}` : id;
      return [
        keyOf(id),
        children.length > 0 ? { _self: path, ...generateAccountPaths({ items: children }, path) } : path,
      ];
    }),
  );
}
