/*
 * Shows a loyalty card and its number as a barcode in a sheet. The parent owns the open state: the
 * sheet only asks to be closed, through onClose. Card and barcode are both sized from the window,
 * so they follow a rotation or a resize.
 */
import { Barcode } from '@varantis/ui/Barcode';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useWindowDimensions, View } from 'react-native';

import { TierCard } from './TierCard';

interface DigitalCardModalProps {
  tier: string;
  accountNumber: string;
  open: boolean;
  onClose: () => void;
}

/** Of the sheet, on each side. */
const PADDING = 16;

/** The member's card, to be shown at a counter. */
export function DigitalCardModal({ tier, accountNumber, open, onClose }: DigitalCardModalProps) {
  const windowWidth = useWindowDimensions().width;
  // A window 390 wide gives a card of 326 by about 217; from 404 on the width stays at 340. The
  // height is two thirds of the width.
  const width = Math.min(windowWidth - 64, 340);
  // onOpenChange passes on only the change to closed; a report of opening is ignored, as the
  // parent has set that itself. The barcode may be wider than the card: 358 in a window of 390.
  // Its white ground and black digits are fixed, so the theme doesn't alter their contrast.
  return (
    <Overlay
      open={open}
      type="sheet"
      size="lg"
      dataQa="rewards-digital-card"
      onOpenChange={(isOpen) => !isOpen && onClose()}
      content={{ title: 'My Varantis Rewards Card' }}
    >
      <View className="items-center gap-lg py-lg">
        <TierCard tier={tier.toUpperCase()} width={width} height={(width * 2) / 3} />
        <View className="items-center overflow-hidden rounded-md" style={{ backgroundColor: '#FFFFFF' }}>
          <Barcode
            value={accountNumber}
            maxWidth={windowWidth - 2 * PADDING}
            accessibilityLabel={`Barcode of card ${accountNumber}`}
          />
          <Body size="xl-bold" color="#000000" className="pb-sm" style={{ letterSpacing: 2 }}>
            {accountNumber}
          </Body>
        </View>
        <Body size="sm" color="fg-moderate" className="text-center">
          Show this card at any of our resorts and sportsbooks to earn and redeem.
        </Body>
      </View>
    </Overlay>
  );
}
