/*
 * Shows the venues on a Google map and moves the camera when the center or the selected venue
 * changes. The region is not controlled: initialRegion sets the start, and later moves go through
 * the ref, so the player can pan freely in between.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import { reportJourneyEvent, TetheredMonitoringAction } from '@varantis/sign-up-journey/analytics';
import type { VenueMapProps } from './mapTypes';

/** In degrees: a town and what lies around it, and most of a state. */
const TOWN = 0.5;
/**
 * Used while the center is not the player's own position, as a close view of a default point would
 * say little.
 */
const STATE = 4;

const regionAround = ({ lat, lng }: VenueMapProps['center'], delta: number) => ({
  latitude: lat,
  longitude: lng,
  latitudeDelta: delta,
  longitudeDelta: delta,
});

/** The map of the provider that the build has a key for. */
export default function ProviderMap({ center, isPlayerAtCenter, markers, selectedId, onPressMarker }: VenueMapProps) {
  const map = useRef<MapView>(null);
  const { lat, lng } = center;
  const selected = markers.find(({ id }) => id === selectedId)?.position;
  const { lat: selectedLat, lng: selectedLng } = selected ?? {};
  // Depends on the numbers and not on center, which the parent builds anew on each render; with
  // the object as a dependency, every render would pull the camera back.
  useEffect(() => {
    map.current?.animateToRegion(regionAround({ lat, lng }, isPlayerAtCenter ? TOWN : STATE));
  }, [lat, lng, isPlayerAtCenter]);
  // Stands after the center's effect on purpose: when both run in one commit, this move is issued
  // last and the selected venue wins. Without a selection the camera stays where it is.
  useEffect(() => {
    if (selectedLat === undefined || selectedLng === undefined) return;
    map.current?.animateToRegion(regionAround({ lat: selectedLat, lng: selectedLng }, TOWN));
  }, [selectedLat, selectedLng]);
  return (
    <MapView
      ref={map}
      provider={PROVIDER_GOOGLE}
      style={StyleSheet.absoluteFill}
      initialRegion={regionAround(center, isPlayerAtCenter ? TOWN : STATE)}
      showsUserLocation={isPlayerAtCenter}
      toolbarEnabled={false}
      onMapReady={() =>
        reportJourneyEvent({ metric: TetheredMonitoringAction.MAP_CREATED, result: 'Success', screen: 'tethered' })
      }
    >
      {markers.map(({ id, title, description, position }) => (
        <Marker
          key={id}
          identifier={id}
          title={title}
          description={description}
          coordinate={{ latitude: position.lat, longitude: position.lng }}
          onPress={() => onPressMarker(id)}
        />
      ))}
    </MapView>
  );
}
