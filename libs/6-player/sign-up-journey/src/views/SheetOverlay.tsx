import { useSheetLook } from '@varantis/account-flow';
import { Overlay, type OverlayProps } from '@varantis/ui/Overlay';

/** Rises from a phone's lower edge, and stands above the flow's window on a desktop page. */
export const SheetOverlay = (props: Omit<OverlayProps, 'type'>) => <Overlay {...useSheetLook()} {...props} />;
