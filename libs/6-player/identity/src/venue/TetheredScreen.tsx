/*
 * Chooses what a player sees who must verify in person, from two questions: does their state use a
 * front desk, and can this device check in. Both paths end in VenuePage, which draws the map and
 * takes the differing part as children. Nothing of it appears until useKycGuard lets the player
 * through.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { Platform } from 'react-native';
import { Locations, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { useKycGuard } from '../verification/useKycGuard';
import { Waiting } from '../verification/Waiting';
import { useStepAction } from '@varantis/sign-up-journey/views';
import { DownloadAppButton, showTetheredDownloadCta } from './DownloadAppButton';
import { isFrontDeskTetheredRegState } from './places';
import { useCheckIn } from './useCheckIn';
import { VenuePage } from './VenuePage';

type Variant = 'front-desk' | 'self-service';

const FrontDesk = () => <Body size="md-bold">When you are there, show your ID to an employee at the front desk.</Body>;

/**
 * The button is disabled while the action runs, so a second press can't start another check-in.
 */
function CheckIn() {
  const checkIn = useCheckIn();
  const { submit, isSubmitting } = useStepAction(checkIn);
  return (
    <Button
      fluid
      size="lg"
      text="I'm at a Sportsbook"
      testID="tethered-check-in-button"
      disabled={isSubmitting}
      onPress={() => void submit()}
    />
  );
}

/**
 * For the front desk canCheckIn is false, so the page doesn't show the beacon panel even if the
 * shared view asks for it.
 */
function MapVariant({ variant }: { variant: Variant }) {
  const isSelfService = variant === 'self-service';
  return <VenuePage canCheckIn={isSelfService}>{isSelfService ? <CheckIn /> : <FrontDesk />}</VenuePage>;
}

/** A browser finds no beacons: it shows the way, and the check-in is for the phone. */
function TetheredWebVariant({ variant }: { variant: Variant }) {
  // Reported from this variant, so the impression stands for the browser page and not for the one
  // with check-in.
  useImpression(() => trackFormFlow({ currentStep: Locations.TETHERED_MAP }));
  return (
    <VenuePage>
      {variant === 'front-desk' ? (
        <FrontDesk />
      ) : (
        <Body size="md-bold">When you are there, log in to the app on your phone to check in.</Body>
      )}
      {showTetheredDownloadCta(variant === 'front-desk') && <DownloadAppButton testID="tethered-download-app" />}
    </VenuePage>
  );
}

/** For players who have to prove who they are in person. */
export function TetheredScreen() {
  // The player stays in the state that they came for.
  const [variant] = useState<Variant>(() =>
    isFrontDeskTetheredRegState(getCurrentJurisdiction()?.jurisdictionCode) ? 'front-desk' : 'self-service',
  );
  // The early return comes after the last hook, as React needs the same hooks in the same order on
  // each render. A new hook has to go above it.
  if (!useKycGuard()) return <Waiting />;
  // Phones can check in regardless of the setting; a browser can when venueCheckInOnWeb is on, and
  // otherwise gets the page with the download button or the front-desk text.
  const canCheckIn = Platform.OS !== 'web' || getSettings().venueCheckInOnWeb;
  return canCheckIn ? <MapVariant variant={variant} /> : <TetheredWebVariant variant={variant} />;
}
