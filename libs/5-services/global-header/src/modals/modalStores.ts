import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

/** Whoever opens a modal sets its store; the account modal may be given the path it opens on first. */
export const accountModalVisible$ = observable(false);
export const accountModalInitialPath$ = observable<string | undefined>(undefined);
export const oddsSettingsModalVisible$ = observable(false);

export function closeAccountModal(): void {
  accountModalVisible$.set(false);
  accountModalInitialPath$.set(undefined);
}

playerScope.register({ name: 'account modal', reset: closeAccountModal });
