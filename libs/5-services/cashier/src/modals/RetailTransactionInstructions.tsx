/*
 * Tells the player how to deposit or withdraw cash in person, and links to more about the
 * locations. The steps are built from the brand name and the name of the current jurisdiction.
 * "OK" closes the modal, while "See More" opens the page and leaves the modal where it is.
 */
import { brandName } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { openUrl } from '@varantis/platform';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { View } from 'react-native';
import { getPaymentSupportUrl } from '../parts/getPaymentSupportUrl';
import { assertUnreachable } from '../reports/capture';
import { closeModal } from '../store/navigation';

/**
 * Each text also serves as its React key, so no two steps may read the same. The third names a
 * button, "See More", and has to change along with it.
 */
const instructions = (state: string) => [
  `Go to the cashier window at any ${brandName} location and provide your account username, email, or account number.`,
  'Provide the amount you want to deposit/withdraw.',
  `Deposits and withdrawals are available at ${brandName} locations located throughout ${state}. Click See More for a list of locations.`,
  "To make a cash deposit/withdrawal, you must bring a valid government-issued photo ID (passport, driver's license, military ID) that matches your account verified name, home address, and D.O.B.",
];

/**
 * A link that could not be opened is reported and not shown to the player.
 */
async function seeMore(): Promise<void> {
  const isOpened = await openUrl(getPaymentSupportUrl(), { browser: 'system' });
  if (!isOpened) assertUnreachable({ message: 'Failed to open link' });
}

/** How to pay in cash at a venue. */
export function RetailTransactionInstructions() {
  // Until the jurisdiction has a name the list stays empty, as the third step would otherwise lack
  // its state. Heading and buttons are shown regardless.
  const { jurisdictionDisplay } = useCurrentJurisdiction();
  return (
    <View className="w-full gap-md">
      <Heading size="xl-bold" accessibilityRole="header">
        Deposit & Withdrawal In-Person
      </Heading>
      <View role="list" className="gap-xs">
        {(jurisdictionDisplay ? instructions(jurisdictionDisplay) : []).map((text) => (
          <View key={text} role="listitem" className="flex-row gap-xs">
            <Body size="lg" aria-hidden>
              •
            </Body>
            <Body size="md" className="flex-1">
              {text}
            </Body>
          </View>
        ))}
      </View>
      <View className="w-full gap-xs">
        <Button fluid size="lg" text="OK" onPress={closeModal} />
        <Button fluid type="minimal" text="See More" onPress={() => void seeMore()} />
      </View>
    </View>
  );
}
