/*
 * Draws a deposit button for PayPal or Venmo from two tables keyed by brand. The caller decides on
 * text, disabling and loading; the button holds no state.
 */
import { Body } from '@varantis/ui/Body';
import { Pressable } from '@varantis/ui/Pressable';
import { ActivityIndicator } from 'react-native';
import { PayPalLogo, VenmoLogo } from './partnerLogos';

const PARTNER_BRAND_COLORS = { PAYPAL: '#FCBB32', VENMO: '#0074DE' } as const;

/**
 * Taken from the colours, so a brand added there without an entry in PARTNERS fails to type-check
 * at the lookup.
 */
export type PartnerBrand = keyof typeof PARTNER_BRAND_COLORS;

const PARTNERS = {
  PAYPAL: { name: 'PayPal', Logo: PayPalLogo, text: '#00205B' },
  VENMO: { name: 'Venmo', Logo: VenmoLogo, text: '#FFFFFF' },
} as const;

interface PartnerButtonProps {
  brand: PartnerBrand;
  text: string;
  disabled: boolean;
  isLoading: boolean;
  onPress: () => void;
  testID: string;
}

/** In the partner's own colours, by which players know where their money comes from. */
export function PartnerButton({ brand, text, disabled, isLoading, onPress, testID }: PartnerButtonProps) {
  const { name, Logo, text: color } = PARTNERS[brand];
  // A loading button keeps full opacity though it may be disabled; otherwise a disabled one fades
  // to 0.4. The label keeps the text that the spinner replaces.
  return (
    <Pressable
      role="button"
      accessibilityLabel={`${text} with ${name}`}
      aria-busy={isLoading}
      disabled={disabled}
      testID={testID}
      className="h-12 w-full flex-row items-center justify-center gap-xs rounded-full active:opacity-80"
      style={{ backgroundColor: PARTNER_BRAND_COLORS[brand], opacity: disabled && !isLoading ? 0.4 : 1 }}
      onPress={onPress}
    >
      {isLoading ? (
        // The kit's takes the theme's colours, which don't show on the partner's.
        <ActivityIndicator color={color} />
      ) : (
        <>
          <Body size="lg-bold" style={{ color }}>
            {text}
          </Body>
          <Logo />
        </>
      )}
    </Pressable>
  );
}
