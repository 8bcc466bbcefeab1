/*
 * Lists the venues in the order that useSortedRegistrationLocations gives, with buttons for
 * directions, help and the way back to the map. Navigation goes through the shared tetheredReg
 * state: a press sets a view, and the page that reads it swaps the content or opens a sheet.
 * Loading belongs to the parent, which passes in isLoading and onReload. The offer to sort by
 * distance appears while the region's default location is in use and there is more than one venue
 * to sort.
 */
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { NearbyLocation } from './distance';
import { tetheredRegActions } from './tetheredReg';
import { useDeviceLocation, useSortedRegistrationLocations } from './useDeviceLocation';

/**
 * The focus is set before the view, because the sheet that opens on 'mapAndDirections' reads its
 * destination from the focused location. In the other order it could open with the venue chosen
 * before.
 */
function showDirections({ latitude, longitude, title }: NearbyLocation): void {
  tetheredRegActions.setFocusedLocationOnMap({ lat: latitude, lng: longitude, name: title });
  tetheredRegActions.setView('mapAndDirections');
}

/**
 * The address line leaves out empty parts: '1 Main St', an empty city, 'NJ' and '07000' give "1
 * Main St, NJ 07000". The trim matters when state and zipCode are both empty, since the single
 * space left over would otherwise pass the filter and add a trailing comma.
 */
function Venue({ venue, isLast }: { venue: NearbyLocation; isLast: boolean }) {
  const { uid, title, address, city, state, zipCode, distanceToDisplay } = venue;
  return (
    <View
      className={`flex-row items-center gap-md py-sm ${isLast ? '' : 'border-b border-fg-minimal'}`}
      testID={`tethered-location-${uid}`}
    >
      <View className="flex-1">
        <Body size="md-bold">{title}</Body>
        <Body size="sm" color="fg-moderate">
          {[address, city, `${state} ${zipCode}`.trim()].filter(Boolean).join(', ')}
        </Body>
        {distanceToDisplay ? <Body size="sm-bold">{distanceToDisplay}</Body> : null}
      </View>
      <Button
        size="sm"
        type="secondary"
        text="Directions"
        accessibilityLabel={`Directions to ${title}`}
        onPress={() => showDirections(venue)}
      />
    </View>
  );
}

/** Asks for the player's place, and says so when it can't be had. */
function NearestFirst({ requestDeviceLocation }: { requestDeviceLocation: () => Promise<object | null> }) {
  // Both flags are local, so they are lost once the panel stops rendering this component, for
  // instance when a device location replaces the default one.
  const [hasFailed, setHasFailed] = useState(false);
  const [isLocating, setIsLocating] = useState(false);
  async function locate() {
    // An earlier failure is cleared before the new attempt, so the alert is gone while locating
    // and appears afresh if it fails again.
    setHasFailed(false);
    setIsLocating(true);
    // A result of null is the one sign of failure here; the object itself is not used, as the
    // panel reads the location through its own hook.
    setHasFailed((await requestDeviceLocation()) === null);
    setIsLocating(false);
  }
  return (
    <>
      {hasFailed && (
        <Body size="sm" color="fg-moderate" role="alert" className="text-center">
          {"We can't see where you are. Allow the use of your location in the settings, and try again."}
        </Body>
      )}
      <Button
        fluid
        type="secondary"
        leftIcon="icon_ui_location"
        text="Show the Nearest First"
        testID="tethered-use-location"
        disabled={isLocating}
        status={isLocating ? 'pending' : undefined}
        onPress={() => void locate()}
      />
    </>
  );
}

interface LocationsPanelProps {
  /**
   * Matters only while the list is empty: it picks the spinner over the error text. Venues already
   * at hand stay visible during a reload.
   */
  isLoading: boolean;
  onReload: () => void;
}

/** The venues as a list. */
export function LocationsPanel({ isLoading, onReload }: LocationsPanelProps) {
  const venues = useSortedRegistrationLocations();
  const { isRegionDefaultLocation, requestDeviceLocation } = useDeviceLocation();
  return (
    <View className="flex-1 gap-sm" testID="tethered-locations">
      <View className="flex-row items-center justify-between">
        <Heading size="lg-bold" role="heading">
          Sportsbooks near you
        </Heading>
        <Button
          size="sm"
          type="minimal"
          text="Need help?"
          testID="tethered-need-help"
          onPress={() => tetheredRegActions.setView('mapAndHelp')}
        />
      </View>
      <ScrollView className="-mx-2xs flex-1" contentContainerClassName="px-2xs">
        {venues.map((venue, index) => (
          <Venue key={venue.uid} venue={venue} isLast={index === venues.length - 1} />
        ))}
        {venues.length === 0 && (
          <View className="items-center gap-sm py-lg">
            {isLoading ? (
              <Loading size="md" />
            ) : (
              <>
                <Body size="md" color="fg-moderate" className="text-center">
                  {"We can't show the sportsbooks right now."}
                </Body>
                <Button
                  className="self-center"
                  size="sm"
                  text="Try Again"
                  testID="tethered-reload"
                  onPress={onReload}
                />
              </>
            )}
          </View>
        )}
      </ScrollView>
      {isRegionDefaultLocation && venues.length > 1 && <NearestFirst requestDeviceLocation={requestDeviceLocation} />}
      <Button
        fluid
        type="minimal"
        text="Back to the Map"
        testID="tethered-back-to-map"
        onPress={() => tetheredRegActions.setView('map')}
      />
    </View>
  );
}
