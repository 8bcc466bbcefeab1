import { getConfigForIndex, getStepRoute, initState$, PATHS, screens$ } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Redirect, useGlobalSearchParams } from 'expo-router';
import { searchOf } from './searchOf';

/** Leads into the journey's first step, and keeps what the link brought. */
export function RegistrationIndex() {
  const isReady = useValue(initState$) === 'ready';
  const first = getConfigForIndex(0, useValue(screens$))?.path ?? PATHS.CREDENTIALS;
  const params = useGlobalSearchParams();
  if (!isReady) return null;
  return <Redirect href={`${getStepRoute(first)}${searchOf(params)}`} />;
}
