/*
 * Numbers the entries of content.list from 1 in the order given and puts text entries into a Body,
 * while elements are drawn as they are.
 */
import { View } from 'react-native';
import { Body } from '../Typography/Typography';
import { useOverlayContext } from './OverlayContext';

export function OverlayList() {
  const { content, _classes } = useOverlayContext();
  if (!content.list?.length) return null;
  // Keys are positions: an entry that moves within the list does not take its state along.
  return (
    <View role="list" className={_classes.list}>
      {content.list.map((entry, index) => (
        <View key={index} role="listitem" className={_classes.listItem}>
          <View className={_classes.listItemNumber}>
            <Body size="sm" color="fg-moderate">
              {index + 1}
            </Body>
          </View>
          {typeof entry === 'string' || typeof entry === 'number' ? (
            <Body size="sm" className="shrink">
              {entry}
            </Body>
          ) : (
            entry
          )}
        </View>
      ))}
    </View>
  );
}
