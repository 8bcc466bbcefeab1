import { useHiddenTabs } from '@varantis/sportsbook-shared/tabs';

/** Whether the header offers the casino. */
export const useCasinoNavVisibility = (): boolean => !useHiddenTabs().includes('casino');
