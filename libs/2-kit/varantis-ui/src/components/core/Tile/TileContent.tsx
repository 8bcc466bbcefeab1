/*
 * The standard inside of a tile: icon above title and description. Sizes, classes and icon props
 * arrive resolved from `useTile`, so nothing is decided here but which parts to draw.
 */
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Body, Heading } from '../Typography/Typography';
import type { ResolvedTile } from './useTile';

/**
 * Two props for one aim, as platforms differ in which they heed. The root carries the label, so
 * reading these parts too would say it twice.
 */
const hidden = { 'aria-hidden': true, importantForAccessibility: 'no-hide-descendants' } as const;
const headingTags = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6'];

type TileContentProps = Pick<
  ResolvedTile,
  'iconProps' | 'title' | 'description' | 'resolvedTitleSize' | 'resolvedDescriptionSize' | 'headingLevel' | '_classes'
>;

export function TileContent(props: TileContentProps) {
  // `headingLevel` counts from 1: level 3 takes index 2, "h3". Outside 1 to 6 the tag is
  // undefined.
  const { iconProps, title, description, resolvedTitleSize, resolvedDescriptionSize, headingLevel, _classes } = props;
  // Each wrapper is left out with its content, since an empty one would still take up a gap in the
  // tile.
  return (
    <>
      {iconProps && (
        <View className={_classes.iconWrapper()} {...hidden}>
          <Icon {...(iconProps as { name: string })} decorative />
        </View>
      )}
      {(title || description) && (
        <View className={_classes.textGroup()} {...hidden}>
          {title && (
            <Heading size={resolvedTitleSize} tag={headingTags[headingLevel - 1]} className={_classes.title()}>
              {title}
            </Heading>
          )}
          {description && (
            <Body size={resolvedDescriptionSize} color="fg-moderate" className={_classes.description()}>
              {description}
            </Body>
          )}
        </View>
      )}
    </>
  );
}
