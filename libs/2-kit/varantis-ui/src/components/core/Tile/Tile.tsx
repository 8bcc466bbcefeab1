/*
 * Picks one of three forms for a tile from what `useTile` works out: a busy placeholder, a plain
 * view or a pressable. They share the same root props, so box and classes come from one place.
 */
import { View } from 'react-native';
import { Pressable } from '../Pressable/Pressable';
import { TileContent } from './TileContent';
import { TileSkeleton } from './TileSkeleton';
import { type TileProps, useTile } from './useTile';

/** A choice: an icon above a title and a text, in a box that can be selected. */
export function Tile(props: TileProps) {
  const tile = useTile(props);
  const { id, baseClassName, resolvedStyle, accessibilityProps, rest, skeleton, children, isInteractive } = tile;
  const root = { id, className: baseClassName, style: resolvedStyle };

  // Comes first, so a loading tile shows neither children nor content and takes no press.
  if (skeleton) {
    return (
      <View {...root} accessible role="group" aria-busy aria-label="Loading tile" {...rest}>
        <TileSkeleton _classes={tile._classes} hasIcon={tile.hasIcon} />
      </View>
    );
  }
  // Only null or undefined children bring in the standard content.
  const content = children ?? <TileContent {...tile} />;
  if (!isInteractive) {
    return (
      <View {...root} {...accessibilityProps} {...rest}>
        {content}
      </View>
    );
  }
  // `rest` is spread last, so a prop of the caller such as `onPress` replaces the one set here.
  return (
    <Pressable {...root} disabled={tile.disabled} onPress={tile.handleSelect} {...accessibilityProps} {...rest}>
      {content}
    </Pressable>
  );
}
