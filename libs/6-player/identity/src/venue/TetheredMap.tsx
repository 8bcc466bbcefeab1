/*
 * Connects the venue list and the shared focus to VenueMap. A press on a marker writes the venue's
 * coordinates to tetheredReg$, and the next render finds the selected marker from them, so a venue
 * focused in the list is highlighted here too.
 */
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { View } from 'react-native';
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { tetheredReg$, tetheredRegActions } from './tetheredReg';
import { useDeviceLocation, useSortedRegistrationLocations } from './useDeviceLocation';
import { VenueMap } from './VenueMap';

/** The venues around the player. */
export function TetheredMap({ isListShown }: { isListShown: boolean }) {
  const { lat, lng, isRegionDefaultLocation } = useDeviceLocation();
  const venues = useSortedRegistrationLocations();
  const focused = useValue(tetheredReg$.focusedLocationOnMap);
  // The focus holds coordinates and no uid, so the venue is found by exact equality, which works
  // because the numbers are copied unchanged. If two venues share a spot, the first is selected.
  // Without a focus the first comparison is false, and focused.lng is not read.
  const selected = venues.find(({ latitude, longitude }) => latitude === focused?.lat && longitude === focused.lng);
  return (
    <View className="min-h-[180px] flex-1">
      <VenueMap
        center={{ lat, lng }}
        isPlayerAtCenter={!isRegionDefaultLocation}
        selectedId={selected?.uid}
        markers={venues.map(({ uid, title, latitude, longitude, distanceToDisplay }) => ({
          id: uid,
          title,
          position: { lat: latitude, lng: longitude },
          description: distanceToDisplay,
        }))}
        onPressMarker={(id) => {
          // The map hands back just an id, and one that is no longer in the list is ignored. The
          // view stays the same; only the focus moves.
          const venue = venues.find(({ uid }) => uid === id);
          if (!venue) return;
          const { latitude, longitude, title: name } = venue;
          tetheredRegActions.setFocusedLocationOnMap({ lat: latitude, lng: longitude, name });
        }}
      />
      {!isListShown && (
        <View className="absolute bottom-sm left-0 right-0 items-center" pointerEvents="box-none">
          <Button
            size="sm"
            className="self-center"
            text="View Locations"
            leftIcon="icon_ui_list"
            testID="tethered-view-locations"
            onPress={() => {
              trackCTAClick({ ctaText: CtaTexts.VIEW_LOCATIONS, location: Locations.VISIT_LOCATION_MAP });
              tetheredRegActions.setView('mapAndLocationsList');
            }}
          />
        </View>
      )}
    </View>
  );
}
