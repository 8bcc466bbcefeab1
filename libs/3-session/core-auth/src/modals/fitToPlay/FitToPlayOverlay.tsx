/*
 * Asks the fit-to-play question in a half sheet while that modal has its turn, and turns the
 * player's reaction into accept or cancel. Those actions close the question first and then run the
 * callback stored when it was opened, so this component keeps no state of its own.
 */
import { getBrand } from '@varantis/core-buildtime-config';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { useIsCurrentAuthModal } from '../currentAuthModal';
import { fitToPlayActions } from './fitToPlay';

/**
 * Keyed by what getBrand() returns. A brand without an entry gets the vrn icon, so a new brand
 * works before it has a picture here.
 */
const ICONS: Partial<Record<string, string>> = {
  'brockfield-nevada': 'brand_bq_responsible_gaming',
  'varantis-orlenza-online': 'brand_vog_responsible_gaming',
  'quenmark-online-casino': 'brand_quenmark_responsible_gaming_color',
};

/**
 * The slots and looks are crossed on purpose: the primary slot holds the refusal, drawn minimal,
 * and the secondary slot holds the consent, drawn as primary. Closing the sheet counts as a
 * refusal.
 */
export function FitToPlayOverlay() {
  return (
    <Overlay
      open={useIsCurrentAuthModal('fit-to-play')}
      type="half-sheet"
      size="sm"
      showClose={false}
      stayOpen
      textAlign="center"
      ctaInline={false}
      dataQa="fit-to-play"
      zIndex={LAYER_Z_INDEX.notice}
      onOpenChange={fitToPlayActions.cancel}
      content={{
        icon: {
          name: ICONS[getBrand()] ?? 'brand_vrn_responsible_gaming_color',
          size: '3xl',
          color: 'fg-primary',
          accessibilityLabel: 'Responsible gaming',
        },
        title: 'Are you fit to play?',
        body: 'We are legally required to ask you to acknowledge that you are fit to play.',
        primaryCta: 'I decline, log me out',
        primaryButton: { type: 'minimal', size: 'lg', onPress: fitToPlayActions.cancel },
        secondaryCta: 'I am Fit to Play',
        secondaryButton: { type: 'primary', size: 'lg', onPress: fitToPlayActions.accept },
        ids: {
          title: { testID: 'fit-to-play-title' },
          body: { testID: 'fit-to-play-body' },
          ctas: { primary: { testID: 'fit-to-play-decline' }, secondary: { testID: 'fit-to-play-accept' } },
        },
      }}
    />
  );
}
