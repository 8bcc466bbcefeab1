/*
 * Shows a switch for marketing offers, with a link to the privacy policy of the player's region
 * for opting out. The switch keeps no state of its own: it reads the registration form's value and
 * writes back to it, so the choice outlives this component.
 */
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { getRegionRegistrationLinks } from '@varantis/sign-up-journey/terms';
import { InlineLink } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Toggle } from '@varantis/ui/Toggle';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** Whether the player wants to hear of offers. */
export function MarketingToggle() {
  // The form keeps the choice as text, so it is compared with the word "true". A value not yet
  // set, like any other text, shows the switch as off.
  const isWanted = useValue(registrationFormState.values[ID.EMAIL_MARKETING_ACTIVATED]) === 'true';
  return (
    <View className="flex-row items-center gap-md rounded-md border border-fg-minimal p-md">
      <Icon name="icon_ui_gift" size={24} color="fg-primary" decorative />
      <View className="flex-1 gap-2xs">
        <Body size="md-bold">Receive Your Bonus Offers</Body>
        <Body size="sm" color="fg-moderate">
          Enroll to get our best personalized offers.
        </Body>
        <Body size="sm" color="fg-moderate">
          You can{' '}
          <InlineLink
            external
            size="sm"
            href={getRegionRegistrationLinks().privacyPolicy}
            accessibilityLabel="Opt out of marketing"
            testID="marketing-opt-out-link"
          >
            opt-out
          </InlineLink>{' '}
          at any time.
        </Body>
      </View>
      <Toggle
        id="marketing-toggle"
        size="sm"
        controlled
        disableToggleOnSelected
        accessibilityLabel="Receive Your Bonus Offers"
        selected={isWanted}
        onToggle={({ selected }) => {
          // The new position is reported, not the one being left: switching on sends the "on"
          // text.
          const ctaText = selected ? CtaTexts.DIRECT_MARKETING_TOGGLED_ON : CtaTexts.DIRECT_MARKETING_TOGGLED_OFF;
          trackCTAClick({ ctaText, location: Locations.TERMS_AND_CONDITIONS });
          // Written as "true" or "false", the form that the comparison above expects. Because the
          // switch is controlled, it is this write that moves it.
          registrationFormState.values[ID.EMAIL_MARKETING_ACTIVATED].set(String(selected));
        }}
      />
    </View>
  );
}
