import { useAuthState } from '@varantis/core-auth';
import { dismissToHome } from '@varantis/identity/exits';
import {
  currentIndex$,
  getStepRoute,
  initState$,
  isOutsideActiveFlowGuard,
  PATHS,
  pathToConfig,
  screens$,
  type StepPath,
} from '@varantis/sign-up-journey/flow';
import { usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { routeNameFromPath } from '../container/headerBackAction';

/** They belong to no journey, and open by themselves. */
const FREE: readonly string[] = ['registration', PATHS.INDEX, PATHS.AUTHENTICATE];

/**
 * A link or a reload may open any step, but its journey knows nothing of the steps before. Returns
 * what to call when a journey begins: it leads back to the first step.
 */
export function useStepGuard(): () => void {
  const router = useRouter();
  const name = routeNameFromPath(usePathname());
  const leadToFirst = () => {
    if (FREE.includes(name) || isOutsideActiveFlowGuard(name)) return;
    const [first = PATHS.CREDENTIALS] = screens$.peek();
    if (name !== first) router.dismissTo(getStepRoute(first));
  };

  // Within the app the way forward is the steps' own. Only what the layout opens with is looked at.
  const checkEntry = useEffectEvent(() => {
    const isReached = screens$.peek().indexOf(name as StepPath) <= currentIndex$.peek();
    if (initState$.peek() === 'ready' && pathToConfig(name) && !isReached) leadToFirst();
  });
  useEffect(() => checkEntry(), []);

  return leadToFirst;
}

/**
 * True once it is known that nobody was logged in when registration opened. Whoever was has an
 * account, and is led home. A sign-up ends with a login too, which changes nothing.
 */
export function useIsVisitor(): boolean {
  const router = useRouter();
  const { isAuthenticated, isLoading } = useAuthState();
  const [isVisitor, setIsVisitor] = useState<boolean | null>(null);
  if (isVisitor === null && !isLoading) setIsVisitor(!isAuthenticated);
  useEffect(() => {
    if (isVisitor === false) dismissToHome(router);
  }, [isVisitor, router]);
  return isVisitor === true;
}
