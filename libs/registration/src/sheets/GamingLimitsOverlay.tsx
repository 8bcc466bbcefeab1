import { GamingLimitsView } from '@varantis/responsible-gaming/limits';
import { View } from 'react-native';
import { flowActions } from '../flow/flowActions';
import { OverlayQueryProvider } from './OverlayQueryProvider';
import { SheetOverlay } from '../layout/SheetOverlay';

/** The account menu's limits, for a player who has just signed up. */
export const GamingLimitsOverlay = () => (
  <SheetOverlay
    open
    showClose
    textAlign="left"
    onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
    content={{ title: 'Gaming Limits', ids: { ctas: { close: { testID: 'registration-gaming-limits-close' } } } }}
  >
    <OverlayQueryProvider>
      <View className="w-full">
        <GamingLimitsView onLimitsUpdateSuccess={flowActions.closeOverlay} />
      </View>
    </OverlayQueryProvider>
  </SheetOverlay>
);
