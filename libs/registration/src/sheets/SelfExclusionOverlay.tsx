import type { MenuNavigationContext } from '@varantis/account-flow/menu';
import { SelfExclusionView } from '@varantis/responsible-gaming/exclusion';
import { Overlay } from '@varantis/ui/Overlay';
import { View } from 'react-native';
import { flowActions } from '../flow/flowActions';
import { OverlayQueryProvider } from './OverlayQueryProvider';

/** There is no menu around the view here: going back closes the sheet. */
const navigationContext: MenuNavigationContext = {
  currentPath: [],
  currentItem: { id: 'self-exclusion', label: 'Self Exclusion' },
  navigateTo: () => {},
  navigateBack: flowActions.closeOverlay,
  navigateToRoot: flowActions.closeOverlay,
  getMenuItem: () => undefined,
};

/** The account menu's self-exclusion, for a player who has just signed up. */
export const SelfExclusionOverlay = () => (
  <Overlay
    open
    type="half-sheet"
    showClose
    textAlign="left"
    onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
    content={{ title: 'Self Exclusion', ids: { ctas: { close: { testID: 'registration-self-exclusion-close' } } } }}
  >
    <OverlayQueryProvider>
      <View className="w-full">
        <SelfExclusionView navigationContext={navigationContext} />
      </View>
    </OverlayQueryProvider>
  </Overlay>
);
