/*
 * Renders a card's actions as a row or stack of small buttons. The caller's order is not kept:
 * orderActions sorts by button type according to the layout, and the result is mapped to buttons.
 * Classes come ready-made from the card.
 */
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from '../Button/Button';
import type { ButtonProps } from '../Button/types';
import type { PromoCardClasses } from './promoCardStyles';

export interface PromoCardAction {
  text: string;
  type?: ButtonProps['type'];
  onClick?: () => void;
  disabled?: boolean;
  accessibilityLabel?: string;
}

export type CtaLayout = 'inline' | 'stacked';

interface PromoCardCTAProps {
  ctas?: PromoCardAction[];
  ctaLayout?: CtaLayout;
  style?: StyleProp<ViewStyle>;
  _classes: PromoCardClasses;
}

// Side by side the way out stands on the left; stacked, the main action stands on top.
const orders: Record<CtaLayout, string[]> = { inline: ['tertiary', 'primary'], stacked: ['primary', 'tertiary'] };

/**
 * Inline, a primary 'Go' has place 1 and a tertiary 'More Info' place 0, so 'More Info' comes
 * first; stacked, it is the reverse.
 */
export const orderActions = (ctas: PromoCardAction[], layout: CtaLayout): PromoCardAction[] => {
  const place = ({ type = 'primary' }: PromoCardAction) => orders[layout].indexOf(type);
  // sort works in place, hence the copy. It is also stable, so actions of the same type keep the
  // caller's order.
  return [...ctas].sort((a, b) => place(a) - place(b));
};

export const PromoCardCTA = ({ ctas = [], ctaLayout = 'inline', style, _classes }: PromoCardCTAProps) => {
  // Avoids an empty container, which could still take up space in the card.
  if (ctas.length === 0) return null;
  return (
    <View className={_classes.ctaContainer()} style={style}>
      {orderActions(ctas, ctaLayout).map(({ text, type = 'primary', onClick, disabled, accessibilityLabel }, index) => (
        <View key={index} className={_classes.ctaButtonWrapper()}>
          <Button
            text={text}
            type={type}
            size="sm"
            onClick={onClick}
            disabled={disabled}
            accessibilityLabel={accessibilityLabel ?? text}
            fluid
          />
        </View>
      ))}
    </View>
  );
};
