/*
 * Lays the text out twice, once cut to maxLines and once whole in an invisible copy over it, and
 * offers the link only when the whole copy is taller. Both heights sit in one state, filled by
 * layout events after the first render.
 */
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';

/** A text folded to a few lines. Whether it needs folding shows only once it has been laid out. */
export function ExpandableText({ text, maxLines = 2 }: { text: string; maxLines?: number }) {
  const [heights, setHeights] = useState({ folded: 0, full: 0 });
  const [isExpanded, setIsExpanded] = useState(false);
  if (!text) return null;
  // Merging into the known state keeps both heights. The visible text is not measured while
  // unfolded, or its full height would replace the folded one and the link would vanish.
  const measure = (which: keyof typeof heights) => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights((known) => ({ ...known, [which]: height }));
  };
  // Zero means not measured yet. The extra point absorbs rounding: 32 against 32.5 is not long, 32
  // against 48 is.
  const isLong = heights.folded > 0 && heights.full > heights.folded + 1;
  return (
    <View>
      <View onLayout={isExpanded ? undefined : measure('folded')}>
        <Body size="xs" color="fg-moderate" numberOfLines={isExpanded ? undefined : maxLines}>
          {text}
        </Body>
      </View>
      <View
        onLayout={measure('full')}
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        pointerEvents="none"
        className="absolute left-0 right-0 top-0 opacity-0"
      >
        <Body size="xs">{text}</Body>
      </View>
      {isLong && (
        <Link size="sm" onPress={() => setIsExpanded(!isExpanded)}>
          {isExpanded ? 'Read Less' : 'Read More'}
        </Link>
      )}
    </View>
  );
}
