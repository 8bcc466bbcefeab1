import type { ComponentType } from 'react';
import type { FlowNotification } from '../notices/types';

/** One entry of the account menu. Of `children`, `route`, `component` and `onPress`, the first that it has counts. */
export interface AccountMenuItem {
  /** Words in lower case joined by "-", unique in the whole tree. */
  id: string;
  label: string;
  description?: string | (() => string);
  children?: AccountMenuItem[];
  /** Leaves the menu for another page. */
  route?: string;
  /** Shown inside the menu, in place of the list. */
  component?: ComponentType<AccountViewProps>;
  onPress?: (context: MenuNavigationContext) => void;
  /** What a link that leads here shows. Without it, `onPress` runs by itself. */
  linkPage?: { message: string; button: string };
  visible?: boolean | ((context: MenuNavigationContext) => boolean);
  /** Drawn in place of label and description. */
  renderContent?: ComponentType;
  showChevron?: boolean;
}

export interface MenuNavigationContext {
  /** The ids of the open level; none at the root. */
  currentPath: string[];
  currentItem: AccountMenuItem;
  navigateTo: (id: string) => void;
  navigateBack: () => void;
  /** Back to the first level. From a view this asks the view's own guard; take the guard away first. */
  navigateToRoot: () => void;
  getMenuItem: (id: string) => AccountMenuItem | undefined;
  /** Leaves the menu and ends the session. */
  logout?: () => void;
  /** Given to views alone, and only inside the menu: what the menu's own close control does, its guard included. */
  close?: () => void;
  /** Given to views alone, and only inside the menu. */
  setTitle?: (title: string | null) => void;
  /** Given to views alone. Asked before back and close: with false the view has handled the step itself, and stays. */
  setNavigationGuard?: (guard: ((way: 'back' | 'close') => boolean) | null) => void;
}

/** What every view that the account menu opens is given. Elsewhere, such as in a sheet, it may get nothing. */
export interface AccountViewProps {
  navigationContext?: MenuNavigationContext;
  accountLinks?: Readonly<Record<string, string>>;
  notification?: FlowNotification | null;
  onDismissNotification?: () => void;
}
