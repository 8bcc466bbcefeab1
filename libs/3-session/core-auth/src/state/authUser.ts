import { observable } from '@varantis/state';
import { authState } from './authState';
import type { User } from './types';

/**
 * The player as screens read it. The store changes its record in place, and a compiled component
 * takes an unchanged reference for unchanged content: so each change makes a new record here.
 */
export const authUser$ = observable((): User | null => {
  const user = authState.user.get();
  return user ? { ...user } : null;
});
