import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Drawer } from '@varantis/ui/Drawer';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

interface CashierSheetWrapperProps {
  open: boolean;
  /** May tell of one closing twice. */
  onOpenChange: (open: boolean) => void;
  showClose?: boolean;
  onClose: () => void;
  header?: ReactNode;
  /** For a view that scrolls by itself, such as a page of a provider. */
  scrollable?: boolean;
  accessibilityLabel: string;
  testID?: string;
  children: ReactNode;
}

/** Above and below a dialog: the session's clock stands at the window's lower edge. */
const CLOCK_ROOM = 32;

/**
 * The cashier's sheet. Only its close control and the system's way back close it: a tap beside it or a
 * drag must not lose what the player has entered.
 */
export function CashierSheetWrapper(props: CashierSheetWrapperProps) {
  const { open, onOpenChange, showClose, onClose, header, children, ...rest } = props;
  const { height } = useWindowDimensions();
  const isDesktop = useIsDesktopWeb();
  return (
    <Drawer
      {...rest}
      open={open}
      onOpenChange={onOpenChange}
      onStateChange={(state) => {
        if (state === 'closed') onOpenChange(false);
      }}
      header={
        <View className="w-full flex-row items-start gap-sm px-md pb-sm pt-md">
          <View className="min-h-8 flex-1 justify-center">{header}</View>
          {showClose ? (
            <Button
              type="tertiary"
              size="xs"
              leftIcon="icon_ui_x"
              hitSlop={12}
              accessibilityLabel="Close"
              onPress={onClose}
            />
          ) : null}
        </View>
      }
      headerDivider={false}
      showBackdrop
      closeOnBackdropPress={false}
      rounded="lg"
      topBorder={false}
      disableSheet
      disableTap
      preventDrag
      showHandle={false}
      maxOpenHeight={isDesktop ? height - 2 * CLOCK_ROOM : '97%'}
    >
      <View className="w-full">{children}</View>
    </Drawer>
  );
}
