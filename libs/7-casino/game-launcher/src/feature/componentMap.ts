import type { ComponentType, ReactNode } from 'react';
import type { GameLauncherStore } from '../launcher/launcherStore';

/** What a module may put around the game. */
export interface HeaderSlots {
  /** In the header's middle. */
  center?: ReactNode;
  /** At its right, in place of the logo. */
  right?: ReactNode;
  /** Over the game, below the header. */
  over?: ReactNode;
  /** What lies over the game hides it, so it can't be reached either. */
  isCovered?: boolean;
}

/** The views of one launcher. Its modules fill them in, and a later one may put its own in an earlier one's place. */
export interface ComponentMap {
  GameView: ComponentType<{ store$: GameLauncherStore } & HeaderSlots>;
  Loader: ComponentType;
  Error: ComponentType<{ message?: unknown }>;
  /** Over the game, for as long as its studio works on it. */
  Maintenance: ComponentType;
  /** Over the game, for a notice about taxes on winnings. */
  W2GAlert: ComponentType;
  /** The way to a deposit, which only the host knows. */
  DepositView: ComponentType | null;
  IGEMenuBackground: ComponentType;
  /** Gets what would stand in the middle of the header. */
  IGEHeaderCenter: ComponentType<{ children?: ReactNode }>;
}

const Nothing = () => null;

/** What the host puts into a launcher. */
export type LauncherSlots = Partial<Pick<ComponentMap, 'DepositView' | 'IGEHeaderCenter' | 'Maintenance' | 'W2GAlert'>>;

export const createComponentMap = (slots?: LauncherSlots): ComponentMap => ({
  GameView: Nothing,
  Loader: Nothing,
  Error: Nothing,
  Maintenance: Nothing,
  W2GAlert: Nothing,
  DepositView: null,
  IGEMenuBackground: Nothing,
  IGEHeaderCenter: ({ children }) => children ?? null,
  ...slots,
});
