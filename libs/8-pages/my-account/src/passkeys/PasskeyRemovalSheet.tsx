/*
 * Asks the player about removing a passkey, with the wording and the buttons chosen by the
 * variant. It holds no state and removes nothing itself: a press calls back to the owner, which
 * must set open to false to close the sheet. Closing the overlay by its own means counts as a
 * cancel.
 */
import { Button, type ButtonProps } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * 'confirm' offers plain removal, 'last-passkey' puts creating a new one first but still allows
 * removal, and 'pa-minimum' offers no removal at all.
 */
export type RemovalVariant = 'confirm' | 'last-passkey' | 'pa-minimum';

interface PasskeyRemovalSheetProps {
  open: boolean;
  variant: RemovalVariant;
  onCreateFirst: () => void;
  onRemove: () => void;
  onCancel: () => void;
}

/**
 * Record makes the type check demand a text for each variant, as it does for the buttons below, so
 * a new variant needs an entry in both.
 */
const texts: Record<RemovalVariant, { title: string; body: string }> = {
  confirm: {
    title: 'Remove passkey?',
    body: 'You will no longer be able to use this passkey to verify your sign-in on this account.',
  },
  'last-passkey': {
    title: 'Remove passkey?',
    body: 'This is your only passkey. We recommend creating a new passkey before deleting it to help keep your account secure and make signing in easier.',
  },
  'pa-minimum': {
    title: 'A minimum of one Passkey is required',
    body: 'This is your only passkey. Passkeys are required for second-factor authentication in Pennsylvania. Create a new passkey before deleting it to avoid sign-in issues.',
  },
};

export function PasskeyRemovalSheet({ open, variant, onCreateFirst, onRemove, onCancel }: PasskeyRemovalSheetProps) {
  if (!open) return null;
  const createFirst: ButtonProps = {
    type: 'primary',
    text: 'Create a new passkey first',
    testID: 'passkey-create-first',
    onPress: onCreateFirst,
  };
  const cancel: ButtonProps = {
    type: 'minimal',
    text: 'Cancel',
    testID: 'passkey-remove-cancel',
    onPress: onCancel,
  };
  // The order here is the order on screen. The testID also serves as the React key, so it must be
  // unique within a variant.
  const buttons: Record<RemovalVariant, ButtonProps[]> = {
    confirm: [{ type: 'primary', text: 'Remove', testID: 'passkey-remove-confirm', onPress: onRemove }, cancel],
    'last-passkey': [
      createFirst,
      { type: 'secondary', text: 'Remove Anyway', testID: 'passkey-remove-anyway', onPress: onRemove },
      cancel,
    ],
    'pa-minimum': [createFirst, cancel],
  };
  return (
    <Overlay
      open
      type="modal"
      canInteractWithBackground={false}
      onOpenChange={(isOpen) => {
        // Only closing matters here, since the owner alone opens the sheet.
        if (!isOpen) onCancel();
      }}
      content={{ title: texts[variant].title }}
    >
      <View className="gap-md">
        <Body color="fg-moderate">{texts[variant].body}</Body>
        <View className="gap-xs">
          {buttons[variant].map((button) => (
            <Button key={button.testID} fluid size="lg" {...button} />
          ))}
        </View>
      </View>
    </Overlay>
  );
}
