import { useInsertionEffect } from 'react';
import { isHomeDrawn$ } from '../store/onboardingStore';

/** Stands beside the pages and tells the splash that they are drawn. */
export function HomeDrawn() {
  // The only kind of effect that runs out of sight. It may set no state itself.
  useInsertionEffect(() => queueMicrotask(() => isHomeDrawn$.set(true)), []);
  return null;
}
