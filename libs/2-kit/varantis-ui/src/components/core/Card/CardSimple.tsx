/*
 * Renders a card without animation or height limit: the parts from `useCard` in fixed order, with
 * the body boxes left out when no child landed in them, since their padding would otherwise show
 * as an empty strip.
 */
import { View } from 'react-native';
import type { CardProps } from './types';
import { useCard } from './useCard';

export const CardSimple = (props: CardProps) => {
  const { rest, header, slots, _classes } = useCard(props)._props;
  return (
    <View {...rest} className={_classes.wrapper}>
      {header}
      {slots.subHeader}
      {slots.body.length > 0 && (
        <View className={_classes.contents}>
          <View className={_classes.body}>{slots.body}</View>
        </View>
      )}
      {slots.preFooter}
      {slots.footer}
    </View>
  );
};
CardSimple.displayName = 'CardSimple';
