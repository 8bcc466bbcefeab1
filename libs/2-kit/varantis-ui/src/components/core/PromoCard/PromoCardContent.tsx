/*
 * Renders the card's title and description, each only when it has text and isn't switched off.
 */
import { View } from 'react-native';
import { Body, Heading } from '../Typography/Typography';
import type { PromoCardClasses } from './promoCardStyles';

interface PromoCardContentProps {
  title?: string;
  description?: string;
  showTitle?: boolean;
  showDescription?: boolean;
  headingLevel?: 1 | 2 | 3 | 4 | 5 | 6;
  _classes: PromoCardClasses;
}

export const PromoCardContent = ({
  title,
  description,
  showTitle = true,
  showDescription = true,
  headingLevel = 3,
  _classes,
}: PromoCardContentProps) => {
  // Boolean matters for an empty title: with && alone, the empty string itself would end up as a
  // child of the View, outside any text element.
  const hasTitle = Boolean(showTitle && title);
  const hasDescription = Boolean(showDescription && description);
  // Returns before the group is drawn, so no empty wrapper is left behind.
  if (!hasTitle && !hasDescription) return null;
  return (
    <View className={_classes.textGroup()}>
      {hasTitle && (
        <Heading size="lg-bold" tag={`h${headingLevel}`} className={_classes.title()}>
          {title}
        </Heading>
      )}
      {hasDescription && (
        <Body size="md" className={_classes.description()}>
          {description}
        </Body>
      )}
    </View>
  );
};
