/*
 * Shows a beacon check as one of two faces: a spinner while no error is reported, and a failure
 * text with a retry button once isError is set. The check runs in useBeaconCheck; this component
 * feeds it and renders its state. In both faces the last button leaves by setting the shared view
 * back to 'map'.
 */
import { useAuthState } from '@varantis/core-auth';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { getTetheredRegistrationService } from './places';
import { tetheredRegActions } from './tetheredReg';
import { useBeaconCheck } from './useBeaconCheck';

/** Looks for the venue that the player says they are in. */
export function CheckInPanel() {
  const { playerId } = useAuthState();
  // The getter is handed over uncalled, so React runs it as the initial state on mount and later
  // renders get the same service back instead of asking for another.
  const [tetheredService] = useState(getTetheredRegistrationService);
  // A playerId that is null or undefined goes in as an empty string, because the hook has to be
  // called on every render, even before a player is known.
  const { isError, trigger } = useBeaconCheck({ playerId: playerId ?? '', tetheredService, autoStart: true });
  return (
    <View className="items-center gap-md" role="status" testID="tethered-check-in">
      {isError ? (
        <>
          <Heading size="lg-bold" role="heading" className="text-center">
            {"We couldn't find you at a sportsbook"}
          </Heading>
          <Body size="md" color="fg-moderate" className="text-center">
            Move closer to the sportsbook, keep Bluetooth and your internet connection on, and try again. An employee at
            the front desk can help too.
          </Body>
          <Button fluid size="lg" text="Try Again" testID="tethered-check-in-retry" onPress={() => trigger()} />
        </>
      ) : (
        <>
          <Loading size="xl" />
          <Heading size="lg-bold" role="heading" className="text-center">
            Looking for the sportsbook
          </Heading>
          <Body size="md" color="fg-moderate" className="text-center">
            This takes a few seconds. Stay where you are.
          </Body>
        </>
      )}
      <Button
        fluid
        size="lg"
        type="minimal"
        text="Back to the Map"
        testID="tethered-check-in-back"
        onPress={() => tetheredRegActions.setView('map')}
      />
    </View>
  );
}
