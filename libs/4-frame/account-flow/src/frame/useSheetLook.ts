import { useIsDesktopWeb } from '@varantis/sportsbook-shared';

const onDesktop = { type: 'modal', size: 'lg', maxWidth: 500 } as const;
const onPhone = { type: 'half-sheet' } as const;

/** For an overlay that rises from a phone's lower edge: on a desktop page it stands above the account's window. */
export const useSheetLook = () => (useIsDesktopWeb() ? onDesktop : onPhone);
