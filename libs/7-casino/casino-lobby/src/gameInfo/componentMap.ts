import { GameInfoDescription, MaintenanceOverlay, MinMax } from '@varantis/casino-ui/badges';
import { SkeletonLoader } from '@varantis/casino-ui/skeletons';
import { GameTileBadge, HeartIcon } from '@varantis/casino-ui/tile';
import { BRANDS, getBrand } from '@varantis/core-buildtime-config';
import type { ComponentType, ReactNode } from 'react';

import { JackpotBadge } from '../jackpots';
import { LiveDealerGameInfoSection, MinMaxBetLimits } from '../live-dealer';
import {
  CloseButtonDefault,
  CloseButtonQmk,
  CloseButtonVog,
  DemoButtonDefault,
  DemoButtonQmk,
  DemoButtonVog,
  GameImageWrapperCasino,
  GameImageWrapperDefault,
  PlayButtonDefault,
  PlayButtonQmk,
  PlayButtonVog,
} from './controls';

const Nothing = () => null;
const OnlyChildren = ({ children }: { children?: ReactNode }) => children;

type OfGame = ComponentType<{ gameId: string }>;

/**
 * What a game's information is made of. Other features and brands put their own pieces here; the
 * views look each one up as they draw it.
 */
export const GameInfoComponentMap = {
  /** Between the ways to play and the similar games. */
  Content: Nothing as OfGame,
  Badge: GameTileBadge,
  Description: GameInfoDescription,
  MinMax,
  MaintenanceOverlay,
  HeartIcon,
  SkeletonLoader,
  Actions: Nothing as OfGame,
  HeaderRight: undefined as ComponentType<{ onClose: () => void }> | undefined,
  LiveDealerSection: LiveDealerGameInfoSection,
  MinMaxBetLimits,
  SimilarGamesSection: Nothing as OfGame,
  PlayButton: PlayButtonDefault,
  DemoButton: DemoButtonDefault,
  CloseButton: CloseButtonDefault,
  JackpotBadge,
  GameBadgeOverride: OnlyChildren,
  GameImageWrapper: GameImageWrapperDefault,
};

const LOOKS: Partial<Record<string, Partial<typeof GameInfoComponentMap>>> = {
  [BRANDS.VARANTIS_CASINO]: {
    PlayButton: PlayButtonVog,
    DemoButton: DemoButtonVog,
    CloseButton: CloseButtonVog,
    GameImageWrapper: GameImageWrapperCasino,
  },
  [BRANDS.QUENMARK]: { PlayButton: PlayButtonQmk, DemoButton: DemoButtonQmk, CloseButton: CloseButtonQmk },
};

/** The casino brands have buttons of their own. */
export const wearBrandLook = (): void => void Object.assign(GameInfoComponentMap, LOOKS[getBrand()]);
