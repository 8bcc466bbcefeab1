/*
 * Tells a player in a running Cool Off what is barred until it ends and what still works. It keeps
 * no state of its own: the end date and both button handlers come from the parent, so closing and
 * extending are decided there. The main sentence is put together from the brand's verb, the
 * account label and the formatted end date.
 */
import { formatEndDate } from '@varantis/account-flow/format';
import { getBrand, getBrandWords } from '@varantis/core-buildtime-config';
import { LiveChatLink } from '@varantis/live-chat';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface ActiveCoolOffProps {
  /** ISO 8601; a cool-off without one goes on. */
  endDate: string | null | undefined;
  onClose: () => void;
  onExtend: () => void;
}

const getCoolOffBrandLabel = () =>
  getBrand() === 'brockfield-nevada' ? 'Brockfield account' : 'Varantis Digital accounts';

export function ActiveCoolOff({ endDate, onClose, onExtend }: ActiveCoolOffProps) {
  // An empty result leaves the date out below, so the sentence stops at "has ended." and never
  // reads "on undefined".
  const end = formatEndDate(endDate);
  return (
    <View className="gap-md">
      <Body size="md-bold">You are currently within a Cool Off period.</Body>
      <Body>
        {`You are not able to ${getBrandWords().verb}, deposit or make changes to your ${getCoolOffBrandLabel()} until this Cool Off period has ended${end ? ` on ${end}` : ''}.`}
      </Body>
      <Body>You can still withdraw funds within this period via My Account.</Body>
      <Body>
        {'If you have questions about this, please contact '}
        <LiveChatLink inline source="cool-off" className="text-fg-primary underline">
          Customer Support.
        </LiveChatLink>
      </Body>
      <View className="mt-sm gap-sm">
        <Button fluid size="lg" text="OK" onPress={onClose} />
        <Button fluid size="lg" type="secondary" text="Extend Cool Off" onPress={onExtend} />
      </View>
    </View>
  );
}
