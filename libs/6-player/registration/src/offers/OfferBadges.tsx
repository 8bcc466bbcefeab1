/*
 * Two small pieces that show or hide themselves by shared sign-up state: a button that opens the
 * sheet for a promo code, and a line that confirms a friend's referral. Neither takes props.
 */
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { flowActions, rafStatus$, welcomeOffer$ } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

export function HaveAPromoCode() {
  const promoCode = useValue(welcomeOffer$.lastValidatedPromo);
  const isLoading = useValue(welcomeOffer$.isPromoCodeLoading);
  // While a code is still being loaded the button stays away, or it could show briefly and vanish
  // once that code is accepted.
  if (promoCode || isLoading) return null;
  return (
    <Button
      size="sm"
      type="minimal"
      text="Have a promo code?"
      testID="registration-have-a-promo-code"
      onPress={() => {
        trackCTAClick({ ctaText: CtaTexts.HAVE_A_PROMO_CODE, location: Locations.WELCOME_OFFER_BANNER });
        flowActions.showOverlay({ kind: 'promo-code' });
      }}
    />
  );
}

export function RafBanner() {
  // The status is null while a new referral is being checked, so the banner waits for the answer.
  if (useValue(rafStatus$) !== 'valid') return null;
  return (
    <View className="flex-row items-center gap-2xs" testID="registration-raf-banner">
      <Icon name="icon_ui_gift" size={10} color="fg-primary" />
      <Body size="sm-bold" color="fg-primary" testID="registration-raf-banner-text">
        Your friend referred you!
      </Body>
    </View>
  );
}
