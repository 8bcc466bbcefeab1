import type { AccountMenuItem, MenuNavigationContext } from '@varantis/account-flow/menu';
import { useModalShellInternal } from '@varantis/modal-shell';
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { AccountMenuConfig } from './menuTree';
import { findMenuItem, itemsAt, leadsToItem, pathOf } from './menuPaths';

interface Place {
  /** The ids of the open level. */
  path: string[];
  /** Of the entry whose view is shown in place of the level's list. */
  detailId: string | null;
}

/** Where a link leads: to a level, or to an entry in its level. One that leads nowhere opens the root. */
function placeOf(items: readonly AccountMenuItem[], ids: readonly string[]): Place & { pending?: AccountMenuItem } {
  if (!leadsToItem(items, ids)) return { path: [], detailId: null };
  const path = ids.slice(0, -1);
  const item = itemsAt(items, path).find(({ id }) => id === ids.at(-1))!;
  if (item.component || item.linkPage) return { path, detailId: item.id };
  if ((item.route || item.onPress) && !item.children) return { path, detailId: null, pending: item };
  return { path: [...ids], detailId: null };
}

interface Options {
  logout?: () => void;
}

/** The player's way through the menu. It begins at the initial path, and changes of that one are not followed. */
export function useMenuNavigation(menu: AccountMenuConfig, initialPath?: readonly string[], options: Options = {}) {
  const router = useRouter();
  const shell = useModalShellInternal();
  const { items } = menu;
  const [initial] = useState(() => placeOf(items, initialPath ?? []));
  const [{ path, detailId }, setPlace] = useState<Place>(initial);

  const getMenuItem = (id: string) => findMenuItem(items, id);
  const openLevel = (change: (path: string[]) => string[]) =>
    setPlace((place) => ({ path: change(place.path), detailId: null }));

  const contextFor = (item: AccountMenuItem): MenuNavigationContext => ({
    currentPath: path,
    currentItem: item,
    navigateTo: (id) => openLevel((ids) => [...ids, id]),
    navigateBack: () => openLevel((ids) => ids.slice(0, -1)),
    navigateToRoot: () => openLevel(() => []),
    getMenuItem,
    logout: options.logout,
  });

  const handleItemPress = (item: AccountMenuItem) => {
    // A view may lead to a section elsewhere in the tree.
    if (item.children) openLevel(() => pathOf(items, item.id));
    // The menu makes way for the page.
    else if (item.route) router.dismissTo(item.route);
    else if (item.component) setPlace({ path, detailId: item.id });
    else item.onPress?.(contextFor(item));
  };

  const isPending = useRef(initial.pending !== undefined);
  useEffect(() => {
    if (!isPending.current) return;
    isPending.current = false;
    if (initial.pending) handleItemPress(initial.pending);
  });

  const activeDetailItem = (detailId !== null && getMenuItem(detailId)) || null;
  const lastId = path.at(-1);
  return {
    currentPath: path,
    activeDetailItem,
    currentItems: itemsAt(items, path).filter((item) => {
      const { visible = true } = item;
      return typeof visible === 'function' ? visible(contextFor(item)) : visible;
    }),
    title: lastId === undefined ? 'MY ACCOUNT' : (getMenuItem(lastId)?.label ?? lastId),
    isRoot: path.length === 0,
    isDeepLinked: initial.detailId !== null,
    getMenuItem,
    handleItemPress,
    handleRoot: () => openLevel(() => []),
    handleBack: () => (activeDetailItem ? setPlace({ path, detailId: null }) : openLevel((ids) => ids.slice(0, -1))),
    handleClose: () => {
      // The frame takes the whole modal away, with whatever the menu has opened above itself.
      if (shell) shell.close();
      else if (router.canGoBack()) router.back();
      else router.replace('/');
    },
  };
}
