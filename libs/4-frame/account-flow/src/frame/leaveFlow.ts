import { dismissPresentedRoute } from '@varantis/modal-shell';
import type { useRouter } from 'expo-router';

/** What leaving needs of a screen's navigation. */
export interface NestedNavigation {
  getState(): { key: string; index: number } | undefined;
  getParent(): NestedNavigation | undefined;
  dispatch(action: object): void;
}

/**
 * Takes a whole flow away, whichever of its steps is in front. The router's own "dismiss" takes only
 * the top screen of the innermost stack: "Done" would bring the code screen back.
 */
export function leaveFlow(navigation: NestedNavigation, router: ReturnType<typeof useRouter>): void {
  const presenting = navigation.getParent();
  const below = presenting?.getState();
  // Right under the root there is no flow around the screen, only the screen itself.
  if (!below || !presenting?.getParent()) {
    dismissPresentedRoute(router as Parameters<typeof dismissPresentedRoute>[0]);
  } else if (below.index === 0) {
    // After a reload nothing lies below the flow.
    router.replace('/');
  } else {
    // With the target named, the flow's own entry goes, not one that has opened above it.
    presenting.dispatch({ type: 'POP', payload: { count: 1 }, target: below.key });
  }
}
