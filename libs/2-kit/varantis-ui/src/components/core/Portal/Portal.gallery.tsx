/*
 * Shows a portal being opened from the page and closed from within its own content, both through
 * one state flag. It needs a `PortalHost` above it, since without one the first button changes the
 * state but nothing appears.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Button } from '../Button';
import { Portal } from './Portal';

function PortalExample() {
  const [isShown, setIsShown] = useState(false);
  return (
    <>
      <Button text="Show above the page" onPress={() => setIsShown(true)} />
      {isShown && (
        <Portal>
          <View className="mt-auto bg-bg-layer-two p-md">
            <Button fluid text="Hide" onPress={() => setIsShown(false)} />
          </View>
        </Portal>
      )}
    </>
  );
}

export const gallery: GalleryEntry = { name: 'Portal', component: PortalExample };
