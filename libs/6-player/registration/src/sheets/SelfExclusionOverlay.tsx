/*
 * Shows the account menu's self-exclusion view in a registration sheet by giving it a small
 * navigation context of its own. Through that context the view can leave a guard, which is asked
 * before a dismissal closes the sheet.
 */
import type { MenuNavigationContext } from '@varantis/account-flow/menu';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { SelfExclusionView } from '@varantis/responsible-gaming/exclusion';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { OverlayQueryProvider } from './OverlayQueryProvider';

type NavigationGuard = Parameters<NonNullable<MenuNavigationContext['setNavigationGuard']>>[0];

/** The account menu's self-exclusion, for a player who has just signed up. */
export function SelfExclusionOverlay() {
  // A ref, because the guard is read only at the moment of closing; setting it needs no new
  // render.
  const guard = useRef<NavigationGuard>(null);
  // There is no menu around the view here: going back closes the sheet.
  const [navigationContext] = useState<MenuNavigationContext>(() => ({
    currentPath: [],
    currentItem: { id: 'self-exclusion', label: 'Self Exclusion' },
    navigateTo: () => {},
    navigateBack: flowActions.closeOverlay,
    navigateToRoot: flowActions.closeOverlay,
    getMenuItem: () => undefined,
    setNavigationGuard: (next) => {
      guard.current = next;
    },
  }));
  return (
    <SheetOverlay
      open
      showClose
      textAlign="left"
      onOpenChange={(isOpen) => {
        // Only an explicit false keeps the sheet open. Without a guard the optional call gives
        // undefined, which is not false, so the overlay closes.
        if (!isOpen && guard.current?.('close') !== false) flowActions.closeOverlay();
      }}
      content={{ title: 'Self Exclusion', ids: { ctas: { close: { testID: 'registration-self-exclusion-close' } } } }}
    >
      <OverlayQueryProvider>
        <View className="w-full">
          <SelfExclusionView navigationContext={navigationContext} />
        </View>
      </OverlayQueryProvider>
    </SheetOverlay>
  );
}
