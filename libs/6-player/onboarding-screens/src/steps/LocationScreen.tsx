/*
 * Asks for location and settles which step follows. A grant starts the lookup of the player's
 * state; a refusal makes locationAccess the next step. Skipping goes on with the list as it is.
 */
import type { OnboardingConfig } from '../gate/useOnboardingConfig';
import { resolveJurisdictionFromLocation } from '../jurisdiction/resolveJurisdictionFromLocation';
import { BenefitItem } from '../components/BenefitItem';
import { finishStep } from '../store/onboardingStore';
import { MapPin, useMapPicture } from './MapPin';
import { StepLayout } from './StepLayout';
import { useAskPermission } from './useAskPermission';

export function LocationScreen({ config }: { config: OnboardingConfig }) {
  const { location } = config.content;
  const { isAsking, ask } = useAskPermission('location', (isGranted) => {
    // The state may be known by the time the player gets to choosing one.
    if (isGranted) void resolveJurisdictionFromLocation();
    // At index 0 of location, notifications, a refusal makes the list location, locationAccess,
    // notifications and the index 1. If locationAccess already follows, nothing is put in.
    finishStep('location', isGranted ? undefined : 'locationAccess');
  });

  return (
    <StepLayout
      content={location}
      picture={useMapPicture()}
      hero={<MapPin iconName="icon_ui_location" />}
      isBusy={isAsking}
      onAction={ask}
      onSkip={() => finishStep('location')}
    >
      {location.benefits.map(({ iconName, text }) => (
        <BenefitItem key={text} iconName={iconName} label={text} />
      ))}
    </StepLayout>
  );
}
