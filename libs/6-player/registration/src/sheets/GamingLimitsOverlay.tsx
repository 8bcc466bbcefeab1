/*
 * Shows the limits view in a sheet of the registration flow, with a query client of its own around
 * it. The view tells which screen it shows, and only on the confirmation does the sheet offer a
 * way back. A successful update closes the overlay, as does dismissing it.
 */
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { GamingLimitsView } from '@varantis/responsible-gaming/limits';
import { useState } from 'react';
import { View } from 'react-native';
import { OverlayQueryProvider } from './OverlayQueryProvider';

/** The account menu's limits, for a player who has just signed up. */
export function GamingLimitsOverlay() {
  /** From the confirmation to the form, which keeps what was entered. */
  const [goBack, setGoBack] = useState<(() => void) | null>(null);
  // The handler below is wrapped in one more function because React calls a function passed to a
  // state setter. Unwrapped, it would return to the form at once instead of being stored.
  return (
    <SheetOverlay
      open
      showClose
      showBack={goBack !== null}
      onBack={goBack ?? undefined}
      textAlign="left"
      onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
      content={{ title: 'Gaming Limits', ids: { ctas: { close: { testID: 'registration-gaming-limits-close' } } } }}
    >
      <OverlayQueryProvider>
        <View className="w-full">
          <GamingLimitsView
            onLimitsUpdateSuccess={flowActions.closeOverlay}
            onScreenChange={(shown) =>
              setGoBack(() => (shown?.screen === 'confirm' ? () => shown.setScreen('form') : null))
            }
          />
        </View>
      </OverlayQueryProvider>
    </SheetOverlay>
  );
}
