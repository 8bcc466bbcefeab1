import { placeWagerStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { readablePlacementError } from './messages';
import { dismissPlacementError } from './useBetslipActionArea';

/**
 * For the outcomes after which pressing again at once could be wrong. All others are explained above the
 * button, which then is the way on.
 */
export function PlacementErrorModal({ onViewOpenBets }: { onViewOpenBets?: () => void }) {
  const isUnknown = useValue(() => placeWagerStore$.errorCategory.get() === 'IndeterminateError');
  const message = useValue(placeWagerStore$.errorMessage);
  return (
    <Overlay
      open={isUnknown}
      onOpenChange={dismissPlacementError}
      type="modal"
      size="sm"
      zIndex="top"
      ctaInline={false}
      content={{
        title: 'Check My Bets',
        body: readablePlacementError(message),
        primaryCta: 'View My Bets',
        primaryButton: {
          onPress: () => {
            dismissPlacementError();
            onViewOpenBets?.();
          },
        },
        secondaryCta: 'Back to Betslip',
        secondaryButton: { onPress: dismissPlacementError },
      }}
    />
  );
}
