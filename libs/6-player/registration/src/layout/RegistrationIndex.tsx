import { useValue } from '@varantis/state';
import { Redirect, useGlobalSearchParams } from 'expo-router';
import { getStepRoute } from '../flow/flowActions';
import { initState$, screens$ } from '../flow/flowStore';
import { PATHS } from '../flow/steps';
import { searchOf } from './searchOf';

/** Leads into the journey's first step, and keeps what the link brought. */
export function RegistrationIndex() {
  const isReady = useValue(initState$) === 'ready';
  const first = useValue(screens$)[0] ?? PATHS.CREDENTIALS;
  const params = useGlobalSearchParams();
  if (!isReady) return null;
  return <Redirect href={`${getStepRoute(first)}${searchOf(params)}`} />;
}
