/*
 * Offers five features, each built as a component from a configuration: a list, a carousel, and
 * one board's overview, live ranking and result. Each passes its name, view and module maker to
 * createFeature, which adds the shared schema and the navigation service. The three for a single
 * board also create their store inside createModule, so it comes into being with the module and
 * not with the component.
 */
import { createViewFeature, type ModuleFactory } from '@varantis/casino-bridge/runner';
import type { ComponentType } from 'react';

import { type LeaderboardsConfig, LeaderboardsConfigSchema } from '../api/config';
import { createCompetitionModuleFactory } from '../competition/competitionModule';
import { initCompetitionStore } from '../competition/store';
import { CompetitionRenderer } from '../competition/views';
import { createCompletedModuleFactory } from '../completed/completedModule';
import { initCompletedStore } from '../completed/store';
import { CompletedRenderer } from '../completed/views';
import { createDetailsModuleFactory } from '../details/detailsModule';
import { initDetailsStore } from '../details/store';
import { DetailsRenderer } from '../details/views';
import { createListModuleFactory } from '../list/listModule';
import { CarouselRenderer, ListRenderer } from '../list/renderers';
import {
  createRouterLeaderboardsNavigationService,
  type LeaderboardsNavigationOptions,
  type LeaderboardsNavigationService,
} from '../navigation';

/**
 * The three board features split the id off again, so only the LeaderboardsConfig part goes on to
 * createViewFeature.
 */
type BoardConfig = LeaderboardsConfig & { boardId: string };

/**
 * What differs between the features; createFeature supplies the rest.
 */
interface Feature {
  name: string;
  Component: ComponentType;
  /** Called when the feature starts, so that the store that it makes is the one that its view reads. */
  createModule: (navigationService: LeaderboardsNavigationService) => ModuleFactory<LeaderboardsConfig>;
}

/**
 * The arrow function in modules puts off the work until the module runs with its context. Calling
 * createModule directly in the array would create a board's store as soon as the feature is
 * defined, even if it never starts.
 */
const createFeature = (
  configuration: LeaderboardsConfig,
  navigation: LeaderboardsNavigationOptions | undefined,
  { name, Component, createModule }: Feature,
): ComponentType =>
  createViewFeature({
    schema: LeaderboardsConfigSchema,
    name,
    Component,
    needsModules: true,
    modules: [(context) => createModule(createRouterLeaderboardsNavigationService(navigation))(context)],
  })(configuration);

export const createLeaderboardsListFeature = (
  configuration: LeaderboardsConfig,
  navigation?: LeaderboardsNavigationOptions,
) =>
  createFeature(configuration, navigation, {
    name: 'Casino Leaderboards — List',
    Component: ListRenderer,
    createModule: (navigationService) => createListModuleFactory({ navigationService }),
  });

/**
 * Navigation defaults to an empty object because the view below reads two of its fields directly;
 * the other features only pass it on.
 */
export const createLeaderboardsCarouselFeature = (
  configuration: LeaderboardsConfig,
  navigation: LeaderboardsNavigationOptions = {},
) =>
  createFeature(configuration, navigation, {
    name: 'Casino Leaderboards — Carousel',
    // This component is created once per call of the factory. Calling the factory during a render
    // would give React a new component type each time and remount the whole carousel.
    Component: () => (
      <CarouselRenderer
        useTransparentSeeMore={navigation.useTransparentSeeMore}
        casinoHeader={navigation.casinoHeader}
      />
    ),
    // The same module as the list's; only the view differs.
    createModule: (navigationService) => createListModuleFactory({ navigationService }),
  });

/** What a board is about, and the way onto it. */
export const createLeaderboardsDetailsFeature = (
  { boardId, ...configuration }: BoardConfig,
  navigation?: LeaderboardsNavigationOptions,
) =>
  createFeature(configuration, navigation, {
    name: 'Casino Leaderboards — Details',
    Component: DetailsRenderer,
    // initDetailsStore belongs to the same current store as the provider in DetailsRenderer, which
    // is how machine and view come to share one store.
    createModule: (navigationService) =>
      createDetailsModuleFactory({ store: initDetailsStore(), boardId, navigationService }),
  });

/** The live ranking of a board. */
export const createLeaderboardsCompetitionFeature = (
  { boardId, ...configuration }: BoardConfig,
  navigation?: LeaderboardsNavigationOptions,
) =>
  createFeature(configuration, navigation, {
    name: 'Casino Leaderboards — Competition',
    Component: CompetitionRenderer,
    // Its own init call keeps the live ranking's store apart from those of the overview and the
    // result.
    createModule: (navigationService) =>
      createCompetitionModuleFactory({ store: initCompetitionStore(), boardId, navigationService }),
  });

/** How a board ended. */
export const createLeaderboardsCompletedFeature = (
  { boardId, ...configuration }: BoardConfig,
  navigation?: LeaderboardsNavigationOptions,
) =>
  createFeature(configuration, navigation, {
    name: 'Casino Leaderboards — Completed',
    Component: CompletedRenderer,
    // The store made here is the one that useFinalBoard reads to decide between the result and a
    // redirect.
    createModule: (navigationService) =>
      createCompletedModuleFactory({ store: initCompletedStore(), boardId, navigationService }),
  });
