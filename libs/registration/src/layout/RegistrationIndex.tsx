/*
 * Renders nothing until the journey's state is 'ready', then redirects to the first entry of
 * `screens$`, or to the credentials path while that list is empty. The link's parameters go along
 * as a query string.
 */
import { useValue } from '@varantis/state';
import { Redirect, useGlobalSearchParams, type Href } from 'expo-router';
import { getStepRoute } from '../flow/flowActions';
import { initState$, screens$ } from '../flow/flowStore';
import { PATHS } from '../flow/steps';

/** Leads into the journey's first step, and keeps what the link brought. */
export function RegistrationIndex() {
  const isReady = useValue(initState$) === 'ready';
  const first = useValue(screens$)[0] ?? PATHS.CREDENTIALS;
  const params = useGlobalSearchParams();
  if (!isReady) return null;

  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    // Of a parameter given more than once, the first value goes along: `?a=1&a=2` becomes `?a=1`.
    const text = Array.isArray(value) ? value[0] : value;
    if (text !== undefined && text !== null) query.set(name, text);
  }
  const search = query.toString();
  return <Redirect href={`${getStepRoute(first)}${search && `?${search}`}` as Href} />;
}
