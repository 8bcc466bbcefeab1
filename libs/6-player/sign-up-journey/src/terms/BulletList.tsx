/*
 * Lays terms out as a bulleted list that is only read, not ticked: TermItem draws each sentence,
 * and the style props that came with the items go on to it unchanged.
 */
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { TermItem, type TermStyle } from './TermItem';
import type { Term } from './termsOfService';

export const BulletList = ({ items, ...style }: TermStyle & { items: readonly Term[] }) => (
  <View role="list" className="gap-md">
    {items.map((term, index) => (
      <View key={term.text} role="listitem" testID={`term-${index + 1}`} className="flex-row gap-sm">
        <Body size="sm">•</Body>
        <View className="flex-1">
          <TermItem term={term} index={index} {...style} />
        </View>
      </View>
    ))}
  </View>
);
