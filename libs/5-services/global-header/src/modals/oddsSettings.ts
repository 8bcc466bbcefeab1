import { observable } from '@varantis/state';

/** Whoever sets it opens the odds settings, and the header shows them. */
export const oddsSettingsModalVisible$ = observable(false);
