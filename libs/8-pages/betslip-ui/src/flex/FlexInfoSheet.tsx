/*
 * Shows a fixed explanation in a small overlay; the parent holds its visibility, and onClose runs
 * on the OK button or when the overlay reports that it closed, not when it reports that it opened.
 */
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';

/** Explains flex parlays. */
export function FlexInfoSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  return (
    <Overlay
      open={visible}
      size="sm"
      textAlign="left"
      onOpenChange={(isOpen) => !isOpen && onClose()}
      content={{ title: 'Flex Parlay', primaryCta: 'OK', primaryButton: { onPress: onClose } }}
    >
      <Body className="pb-sm">With a Flex Parlay, you still win even if one or two picks lose.</Body>
      <Body>
        Your payout is based on how many picks you get right. Win them all for the top payout, but still win if you miss
        a pick or two. You'll see all available payouts before placing your bet.
      </Body>
    </Overlay>
  );
}
