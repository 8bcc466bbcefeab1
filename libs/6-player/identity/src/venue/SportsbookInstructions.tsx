/*
 * Tells the player what to do at a sportsbook and links to two sheets with more detail. They open
 * in different ways: the ID sheet belongs to this component, while 'Learn more' sets the shared
 * view and leaves it to the page to show its overlay.
 */
import { getBrand } from '@varantis/core-buildtime-config';
import { Link } from '@varantis/ui/Link';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { getTetheredBrandDisplayName } from './brandSigns';
import { KycAcceptableIds } from './helpSheets';
import { tetheredRegActions } from './tetheredReg';

/**
 * The view 'mapAndLearnMore' is not among the page's list views, so these instructions stay in
 * place behind the overlay.
 */
const TetheredLearnMore = () => (
  <Link
    inline
    size="sm-bold"
    color="fg-primary"
    testID="tethered-learn-more-link"
    onPress={() => {
      trackCTAClick({ ctaText: CtaTexts.LEARN_MORE, location: Locations.VISIT_LOCATION_MAP });
      tetheredRegActions.setView('mapAndLearnMore');
    }}
  >
    Learn more
  </Link>
);

/** What the player has to do in person, and what to bring. */
export function SportsbookInstructions() {
  // Kept locally because nothing outside needs it; opening the ID sheet leaves the shared view as
  // it is.
  const [hasIds, setHasIds] = useState(false);
  return (
    <View className="gap-xs">
      <Heading size="xl-bold" role="heading" aria-level={1}>
        Visit a sportsbook near you!
      </Heading>
      <Body size="md" color="fg-moderate">
        {`One visit to a ${getTetheredBrandDisplayName(getBrand())} partner confirms who you are. `}
        <TetheredLearnMore />
      </Body>
      <Body size="md" color="fg-moderate">
        {'Bring your '}
        <Link inline size="sm-bold" color="fg-primary" testID="tethered-acceptable-ids" onPress={() => setHasIds(true)}>
          government-issued ID
        </Link>
        .
      </Body>
      <KycAcceptableIds open={hasIds} onClose={() => setHasIds(false)} />
    </View>
  );
}
