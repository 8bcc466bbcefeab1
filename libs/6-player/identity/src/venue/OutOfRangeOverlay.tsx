/*
 * Shows a sheet telling the player that they are out of range, with two ways on: try again or view
 * the locations. It holds no state: the parent decides through open when it is shown, and the two
 * callbacks decide what happens next. Both buttons go through one helper, so their presses are
 * reported in the same way.
 */
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { SheetOverlay } from '@varantis/sign-up-journey/views';

/**
 * The title is used twice, as the visible heading and as the sheet's accessibility label, so the
 * two can't drift apart.
 */
const OUT_OF_RANGE_COPY = {
  title: 'No longer within range',
  body: 'You are no longer within the required range of location. Please head back over to a sportsbook and try again.',
};

interface OutOfRangeOverlayProps {
  /**
   * Neither button changes this, so a callback that should end the overlay has to make the parent
   * pass false.
   */
  open: boolean;
  onTryAgain: () => void;
  onViewLocations: () => void;
}

/** The player has left the venue before their documents were sent. */
export function OutOfRangeOverlay({ open, onTryAgain, onViewLocations }: OutOfRangeOverlayProps) {
  // Builds a handler and does nothing yet: press(CtaTexts.TRY_AGAIN, onTryAgain) runs during
  // render, while the report and the action wait for the press. The report comes first, so it is
  // made even if the action fails or takes the overlay away.
  const press = (ctaText: string, action: () => void) => () => {
    trackCTAClick({ ctaText, location: Locations.TETHERED_BEACON_CHECK });
    action();
  };
  return (
    <SheetOverlay open={open} stayOpen accessibilityLabel={OUT_OF_RANGE_COPY.title}>
      <View className="w-full items-center gap-md pb-sm" testID="tethered-out-of-range-overlay">
        <Icon name="icon_ui_wifi" size="3xl" color="fg-moderate" decorative />
        <Heading
          size="xl-bold"
          role="heading"
          aria-level={2}
          className="text-center"
          testID="tethered-out-of-range-title"
        >
          {OUT_OF_RANGE_COPY.title}
        </Heading>
        <Body size="md" color="fg-moderate" className="text-center">
          {OUT_OF_RANGE_COPY.body}
        </Body>
        <View className="w-full" style={{ gap: 12 }}>
          <Button
            fluid
            size="lg"
            text="Try Again"
            testID="tethered-out-of-range-try-again"
            onPress={press(CtaTexts.TRY_AGAIN, onTryAgain)}
          />
          <Button
            fluid
            size="lg"
            type="secondary"
            text="View Locations"
            testID="tethered-out-of-range-view-locations"
            onPress={press(CtaTexts.VIEW_LOCATIONS, onViewLocations)}
          />
        </View>
      </View>
    </SheetOverlay>
  );
}
