import type { AccountMenuItem } from '@varantis/account-flow/menu';

export interface MenuItemInjection {
  /** The id of the entry that receives the item among its children. */
  parentId: string;
  item: AccountMenuItem;
}

/** An item whose id stands there already is merged into it; any other goes to the end. */
function withItem(children: readonly AccountMenuItem[], item: AccountMenuItem): AccountMenuItem[] {
  const isKnown = children.some(({ id }) => id === item.id);
  return isKnown ? children.map((held) => (held.id === item.id ? { ...held, ...item } : held)) : [...children, item];
}

export const injectMenuItems = (
  items: readonly AccountMenuItem[],
  injections: readonly MenuItemInjection[],
): AccountMenuItem[] =>
  items.map((entry) => {
    const children = entry.children && injectMenuItems(entry.children, injections);
    const added = injections.filter(({ parentId }) => parentId === entry.id);
    if (added.length > 0)
      return { ...entry, children: added.reduce((all, { item }) => withItem(all, item), children ?? []) };
    return children ? { ...entry, children } : entry;
  });

/** Takes an entry out at every depth: one that is only hidden would still open by its path. */
export const removeMenuItemById = (items: readonly AccountMenuItem[], id: string): AccountMenuItem[] =>
  items
    .filter((item) => item.id !== id)
    .map((item) => (item.children ? { ...item, children: removeMenuItemById(item.children, id) } : item));
