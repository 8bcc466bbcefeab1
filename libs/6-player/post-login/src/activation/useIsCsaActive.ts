import { useValue } from '@varantis/state';
import { csa$ } from './csaStore';

/** Whatever else wants the player's attention waits meanwhile. */
export const useIsCsaActive = (): boolean => useValue(() => csa$.visible.get() || csa$.isLoading.get());
