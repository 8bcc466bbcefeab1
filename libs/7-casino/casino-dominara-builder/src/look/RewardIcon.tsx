/*
 * Draws a reward's picture in a frame of fixed size, with a gift icon when there is no link. At
 * size 40 the picture measures 36 and the gift 24.
 */
import { Icon } from '@varantis/ui/Icon';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

/** A reward's picture from the vendor, in its golden frame. */
export function RewardIcon({ iconLink, size = 40 }: { iconLink?: string; size?: number }) {
  // Keeps the link that failed, not a mere flag, so a new link is tried without any reset. After a
  // failure the frame stays empty.
  const [failed, setFailed] = useState<string>();
  return (
    <View
      aria-hidden
      className="items-center justify-center overflow-hidden rounded-sm border border-[#F8E755] bg-fg-global-black"
      style={{ width: size, height: size }}
    >
      {!iconLink && <Icon name="ui_gift" size={size * 0.6} color="#F1DD80" decorative />}
      {iconLink && failed !== iconLink && (
        <Image
          source={{ uri: iconLink }}
          style={{ width: size - 4, height: size - 4 }}
          contentFit="contain"
          cachePolicy="disk"
          onError={({ error }) => {
            console.warn(`EntryTile: failed to load reward icon '${iconLink}'`, error);
            setFailed(iconLink);
          }}
        />
      )}
    </View>
  );
}
