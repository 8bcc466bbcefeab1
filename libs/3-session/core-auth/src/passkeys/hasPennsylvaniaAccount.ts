import type { User } from '../state/types';

/** In Pennsylvania a player may not remove the only passkey. */
export const hasPennsylvaniaAccount = (user: Pick<User, 'multiverse'> | null | undefined): boolean =>
  user?.multiverse?.some(({ universe }) => universe.split('-').at(-1) === 'pa') ?? false;
