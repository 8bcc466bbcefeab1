/*
 * Explains that withdrawing needs a saved payment method, with online banking as the exception,
 * and offers a single button that closes the notice.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { View } from 'react-native';
import { closeModal } from '../store/navigation';

/**
 * It takes no props, and the container labels the sheet with its own copy of the heading, so a new
 * wording belongs in both places.
 */
export const LimitedWithdrawalsNoticeModal = () => (
  <View className="w-full gap-md">
    <Heading size="xl-bold" accessibilityRole="header">
      Limited Withdrawal Methods
    </Heading>
    <Body size="md">
      To withdraw funds, you must have a saved payment option. When making a deposit, you can save payment methods such
      as Cards, Venmo, and PayPal.
    </Body>
    <Body size="md">You can always withdraw to Online Banking without needing to save a payment method first.</Body>
    <Button fluid size="lg" text="Got It" accessibilityLabel="Got it, dismiss notice" onPress={closeModal} />
  </View>
);
