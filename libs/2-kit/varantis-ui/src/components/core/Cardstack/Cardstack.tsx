/*
 * Puts a card inside an outer view and passes most props through to it. `ref` and `className` go
 * to the outer view, not to the card's frame. A filled `restrictTo` is widened by the display
 * names of cards and stacks, so those can still be nested; an empty one lifts the restriction. In
 * a row the body wraps.
 */
import { View } from 'react-native';
import { Card } from '../Card/Card';
import type { CardProps } from '../Card/types';

const CardstackView = ({
  ref,
  gap = 'xs',
  restrictTo = [],
  flow,
  className,
  cardBodyClasses = '',
  ...rest
}: CardProps) => (
  <View ref={ref} className={className}>
    <Card
      {...rest}
      gap={gap}
      flow={flow}
      restrictTo={restrictTo.length > 0 ? ['Card', 'Cardstack', ...restrictTo] : undefined}
      cardBodyClasses={flow === 'row' ? `flex-row flex-wrap ${cardBodyClasses}`.trim() : cardBodyClasses}
    />
  </View>
);

/** A card that holds cards. */
export const Cardstack = Object.assign(CardstackView, {
  displayName: 'Cardstack',
  Header: Card.Header,
  SubHeader: Card.SubHeader,
  PreFooter: Card.PreFooter,
  Footer: Card.Footer,
});
