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
}

/** The views of one launcher. Its modules fill them in, and a later one may put its own in an earlier one's place. */
export interface ComponentMap {
  GameView: ComponentType<{ store$: GameLauncherStore } & HeaderSlots>;
  Loader: ComponentType;
  Error: ComponentType<{ message?: unknown }>;
  IGEMenuBackground: ComponentType;
  /** Gets what would stand in the middle of the header. */
  IGEHeaderCenter: ComponentType<{ children?: ReactNode }>;
}

const Nothing = () => null;

export const createComponentMap = (): ComponentMap => ({
  GameView: Nothing,
  Loader: Nothing,
  Error: Nothing,
  IGEMenuBackground: Nothing,
  IGEHeaderCenter: ({ children }) => children ?? null,
});
