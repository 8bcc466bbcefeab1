/*
 * Shows a modal that explains the casino bonus balance: what it includes, when it turns into cash
 * and what cancelling a bonus costs. It keeps no state, as the parent's `open` decides whether it
 * is shown and onClose asks the parent to close it.
 */
import { dollarSign } from '@varantis/core-jurisdiction';
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * The third paragraph is cut in two around the italic word "including", which stands in the
 * markup. The space that ends the first part and the one that begins the second are needed to keep
 * the words apart.
 */
const copy = {
  title: 'CASINO BONUS BALANCE',
  // A function, because the sign is known only at render. The amounts form one sum, 10 + 10 = 20,
  // and have to be changed together.
  paragraph1: (sign: string) =>
    `Casino Bonus Balance includes your Casino Bonus Cash, deposits associated with a Casino Bonus, and winnings tied to bonus requirements. For example, if you deposit ${sign}10 and receive a ${sign}10 bonus, a ${sign}20 balance will appear in Casino Bonus Cash.`,
  paragraph2:
    'Once you have completed the wagering requirements associated with a specific offer, Casino Bonus Cash related to your offer will be converted to your Cash Balance.',
  paragraph3BeforeItalic:
    'Reminder: For the most up-to-date Casino Bonus information, including progress made towards clearing a bonus and how to cancel an active bonus, visit the promotions page. Cancelling a bonus will forfeit all Casino Bonus Cash tied to that offer, ',
  paragraph3AfterItalic: ' any winnings associated with the cancelled offer.',
};

/** What counts as bonus money in the casino, and when it becomes cash. */
export function BonusBalanceInfoPopup({ open, onClose }: { open: boolean; onClose: () => void }) {
  // onClose is handed over as onOpenChange, so any change that the overlay reports counts as a
  // wish to close.
  return (
    <Overlay
      type="modal"
      size="lg"
      textAlign="center"
      showClose
      open={open}
      dataQa="casino-bonus-balance-modal"
      onOpenChange={onClose}
      content={{
        title: (
          <Heading
            id="casino-bonus-balance-modal-title"
            size="md-bold"
            className="text-center font-secondary uppercase"
          >
            {copy.title}
          </Heading>
        ),
      }}
    >
      <View className="gap-md">
        <Body size="sm">{copy.paragraph1(dollarSign())}</Body>
        <Body size="sm">{copy.paragraph2}</Body>
        <Body size="sm">
          {copy.paragraph3BeforeItalic}
          <Body size="sm" className="italic">
            including
          </Body>
          {copy.paragraph3AfterItalic}
        </Body>
      </View>
    </Overlay>
  );
}
