/*
 * Tells the player that a bonus can't be claimed where they are. It is open while
 * progressTrack$.geoModalOpen says so, and closing it only sends a topic: the flag is not changed
 * here, so the modal stays until whoever hears the topic clears it.
 */
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { progressGeoModalClosedTopic } from '../data/topics';
import { progressTrack$ } from './progressTrack';

/**
 * Also serves onOpenChange, whose argument it ignores: any change the overlay reports counts as a
 * wish to close.
 */
const close = () => messageBus.emit(progressGeoModalClosedTopic, {});

export function GeoRestrictedModal() {
  const open = useValue(progressTrack$.geoModalOpen);
  return (
    <Overlay
      type="modal"
      size="sm"
      open={open}
      textAlign="center"
      ctaInline
      accessibilityLabel="This bonus cannot be claimed in your current location"
      onOpenChange={close}
      content={{
        body: (
          <View className="items-center gap-md">
            <Heading size="lg-bold" className="text-center">
              This bonus cannot be claimed in your current location
            </Heading>
            <Body size="sm" className="text-center">
              In order to claim this bonus you must access the app in a state where online casino gambling is available.
            </Body>
          </View>
        ),
        primaryCta: 'Got It',
        primaryButton: { type: 'primary', size: 'md', fluid: true, onClick: close },
      }}
    />
  );
}
