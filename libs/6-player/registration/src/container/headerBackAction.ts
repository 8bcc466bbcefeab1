import { flowActions, type StepPath } from '@varantis/sign-up-journey/flow';
import type { Href } from 'expo-router';

/** What going back needs of the stack that holds the steps. */
export interface StepNavigation {
  getState(): { index: number; routes: readonly { name: string }[] } | undefined;
  goBack(): void;
}

interface HeaderBack {
  navigation: StepNavigation;
  navigate: (route: Href) => void;
  currentScreenId?: StepPath;
}

/** The last segment of a step's address, or "index" for the root of the steps. */
export const routeNameFromPath = (path: string): string => path.split('/').findLast(Boolean) ?? 'index';

/** Pops to the step before where that lies right below, so that it comes back as it was left. */
export function headerBackAction({ navigation, navigate, currentScreenId }: HeaderBack): 'goBack' | 'navigate' {
  const state = currentScreenId && navigation.getState();
  const below = state && state.index > 0 ? state.routes[state.index - 1] : undefined;
  if (currentScreenId && below?.name === routeNameFromPath(flowActions.screenBefore(currentScreenId))) {
    flowActions.setNavDirection('back');
    navigation.goBack();
    return 'goBack';
  }
  navigate(flowActions.previousScreen());
  return 'navigate';
}
