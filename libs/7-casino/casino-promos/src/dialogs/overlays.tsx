/*
 * Draws the dialogs around cancelling a bonus: the question beforehand, and the notices for a
 * cancellation that isn't possible or has failed. They are controlled from outside. Each passes a
 * fixed open to Overlay, so it stays until the parent stops rendering it in answer to onDismiss.
 * The two notices share one layout, and closed() turns the overlay's open state into that
 * callback.
 */
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * Adapts onDismiss to onOpenChange, which reports both directions. Only a change to false is
 * passed on. Without the check, a report of true would dismiss a dialog that is just opening.
 */
const closed = (onDismiss: () => void) => (isOpen: boolean) => {
  if (!isOpen) onDismiss();
};

const AmountRow = ({ label, amount }: { label: string; amount: string }) => (
  <View className="flex-row items-center justify-between gap-sm">
    <Body size="md" color="fg-default" className="min-w-0 shrink">
      {label}
    </Body>
    <Body size="md-bold" color="fg-default" className="shrink-0">
      {amount}
    </Body>
  </View>
);

/**
 * The amounts arrive as finished text. Currency and rounding are up to the caller, and the dialog
 * does no sums.
 */
interface PromoCancelConfirmOverlayProps {
  forfeitedAmount: string;
  returnedAmount: string;
  onConfirm: () => void;
  onDismiss: () => void;
  /**
   * Blocks the confirming button alone. 'Go Back' stays usable, so the player can still leave
   * while confirming is disabled.
   */
  confirmDisabled: boolean;
}

/** What giving up a bonus costs, before it is given up. */
export const PromoCancelConfirmOverlay = (props: PromoCancelConfirmOverlayProps) => (
  <Overlay
    open
    size="sm"
    textAlign="left"
    ctaInline={false}
    mustBeRead
    accessibilityLabel="Are you sure you want to cancel your Bonus?"
    onOpenChange={closed(props.onDismiss)}
    content={{
      primaryCta: 'Yes, cancel Bonus',
      primaryButton: {
        type: 'primary',
        disabled: props.confirmDisabled,
        onPress: props.onConfirm,
      },
      secondaryCta: 'Go Back',
      secondaryButton: { type: 'minimal', onPress: props.onDismiss },
      ids: {
        ctas: {
          primary: { testID: 'casino-promos-cancel-confirm' },
          secondary: { testID: 'casino-promos-cancel-go-back' },
        },
      },
    }}
  >
    <View className="gap-md">
      <Heading size="lg-bold" color="fg-default">
        Are you sure you want to cancel your Bonus?
      </Heading>
      <Body size="md-bold" color="fg-default">
        Cancelling your bonus will forfeit all progress made towards your active bonus.
      </Body>
      <AmountRow label="Bonus cash forfeited:" amount={props.forfeitedAmount} />
      <AmountRow label="Funds returned to cash balance:" amount={props.returnedAmount} />
      <Body size="md" color="fg-default">
        Bonus spins that are left are lost, too.
      </Body>
      <Body size="md-bold" color="fg-default">
        This action cannot be undone.
      </Body>
    </View>
  </Overlay>
);

interface NoticeProps {
  title: string;
  text: string;
  testID: string;
  onDismiss: () => void;
}

/**
 * The button and every other way of closing that the overlay reports lead to the same onDismiss,
 * so callers have one path to handle.
 */
const Notice = ({ title, text, testID, onDismiss }: NoticeProps) => (
  <Overlay
    open
    size="sm"
    textAlign="left"
    ctaInline={false}
    onOpenChange={closed(onDismiss)}
    content={{
      title,
      body: text,
      primaryCta: 'OK',
      primaryButton: { onPress: onDismiss },
      ids: { ctas: { primary: { testID } } },
    }}
  />
);

export const PromoNotCancellableOverlay = ({
  gameName,
  onDismiss,
}: {
  /**
   * Null, like an empty name, selects the sentence that speaks of a game round in general, so the
   * text never has a gap where the name belongs.
   */
  gameName: string | null;
  onDismiss: () => void;
}) => (
  <Notice
    title="Error"
    text={
      gameName
        ? `You have an uncompleted round in ${gameName}. You cannot cancel this promotion!`
        : 'You cannot cancel this promotion while a game round is in progress.'
    }
    testID="casino-promos-cancel-not-cancellable-dismiss"
    onDismiss={onDismiss}
  />
);

export const PromoGenericErrorOverlay = ({ onDismiss }: { onDismiss: () => void }) => (
  <Notice
    title="ERROR"
    text="Sorry, something has gone wrong on our side. Please try again."
    testID="casino-promos-generic-error-dismiss"
    onDismiss={onDismiss}
  />
);
