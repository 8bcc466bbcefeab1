/*
 * Shows the casino bonus balance as a pressable amount that opens a modal explaining it. The
 * display component owns the open state and hands the modal only a flag and a way to close.
 * Whether the build is casino-only decides the icon and the heading size, and the brand decides
 * which gradient icon is drawn.
 */
import { QmkGradientInfoIcon, VogGradientInfoIcon } from '@varantis/casino-ui/badges';
import { getBrand, isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCasinoBonusBalance } from '@varantis/reward-center-data/bonusBalance';
import { Display } from '@varantis/ui/Display';
import { Icon } from '@varantis/ui/Icon';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { GoldDivider } from './GoldDivider';

/**
 * The third paragraph is in two pieces because the word between them, "including", is set in
 * italics in the markup. The space at the end of the first piece and the one at the start of the
 * second keep that word apart from its neighbours.
 */
const copy = {
  title: 'CASINO BONUS BALANCE',
  paragraph1:
    'Casino Bonus Balance includes your Casino Bonus Cash, deposits associated with a Casino Bonus, and winnings tied to bonus requirements. For example, if you deposit $10 and receive a $10 bonus, a $20 balance will appear in Casino Bonus Cash.',
  paragraph2:
    'Once you have completed the wagering requirements associated with a specific offer, Casino Bonus Cash related to your offer will be converted to your Cash Balance.',
  paragraph3BeforeItalic:
    'Reminder: For the most up-to-date Casino Bonus information, including progress made towards clearing a bonus and how to cancel an active bonus, visit the promotions page. Cancelling a bonus will forfeit all Casino Bonus Cash tied to that offer, ',
  paragraph3AfterItalic: ' any winnings associated with the cancelled offer.',
};

/** An "i" in the colours of the casino's brand. */
export const GradientInfoIcon = ({ size = 14 }: { size?: number }) =>
  getBrand() === 'quenmark-online-casino' ? <QmkGradientInfoIcon size={size} /> : <VogGradientInfoIcon size={size} />;

/**
 * Holds no state of its own. Whatever change the overlay reports is treated as closing, since the
 * modal is opened only by the parent's flag.
 */
function BalanceExplained({ open, onClose }: { open: boolean; onClose: () => void }) {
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
        <Body size="sm">{copy.paragraph1}</Body>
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

/** The player's bonus money in the casino, with an explanation behind it. */
export function CasinoBonusCashDisplay({ showBorder = false }: { showBorder?: boolean }) {
  const [isExplained, setIsExplained] = useState(false);
  // Until a balance is there, and also if it can't be loaded, the amount reads $0.00 rather than
  // leaving a gap. Two decimals are always shown and thousands aren't grouped: 12.5 becomes $12.50
  // and 1250 becomes $1250.00.
  const { data: balance = 0 } = useCasinoBonusBalance();
  // The gradient icon is raised beside the amount like a superscript: the row centres its children
  // including their margins, so a bottom margin of 12 lifts the icon by 6.
  return (
    <View className="w-full items-center">
      <Pressable
        role="button"
        accessibilityLabel="Casino Bonus Cash information"
        testID="casino-bonus-cash-button"
        className="min-h-11 flex-row items-center gap-2xs active:opacity-80"
        onPress={() => setIsExplained(true)}
      >
        <Display size="lg-bold" testID="casino-bonus-cash-value">
          ${balance.toFixed(2)}
        </Display>
        {isCasinoOnly ? (
          <View style={{ marginBottom: 12 }}>
            <GradientInfoIcon size={14} />
          </View>
        ) : (
          <Icon name="icon_ui_info_outline" size="sm" decorative />
        )}
      </Pressable>
      <Heading size={isCasinoOnly ? 'sm-bold' : 'xs-bold'}>Casino Bonus Cash</Heading>
      {showBorder && <GoldDivider />}
      <BalanceExplained open={isExplained} onClose={() => setIsExplained(false)} />
    </View>
  );
}
