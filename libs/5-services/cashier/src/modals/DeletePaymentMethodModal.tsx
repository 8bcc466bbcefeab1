/*
 * Asks whether a saved payment method should be removed and starts the removal. Progress is not
 * kept here but read from the shared removals under the method's id, so a modal opened again for
 * the same method finds a removal that is still open. While there is one, the first button is
 * disabled and the second merely closes.
 */
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';
import { FindingOutNotice } from '../outcomes/OpenRequestNotice';
import { removals } from '../removal/removals';
import { cashierActions } from '../store/cashierActions';

interface DeletePaymentMethodModalProps {
  methodId: string;
  displayName: string;
  methodType: string;
}

/**
 * The type is compared in lowercase but shown as given. "Cards" with the name "Visa 1234" gives
 * "Remove Visa 1234?", and "PayPal" gives "Remove this PayPal account?".
 */
function questionOf({ displayName, methodType }: DeletePaymentMethodModalProps): string {
  const type = methodType.toLowerCase();
  if (type === 'venmo') return 'Remove this Venmo account?';
  return type === 'cards' || type === 'card' ? `Remove ${displayName}?` : `Remove this ${methodType} account?`;
}

export function DeletePaymentMethodModal(props: DeletePaymentMethodModalProps) {
  // Reading inside useValue is what subscribes the modal to the entry for this method.
  const open = useValue(() => removals.open$[props.methodId]?.get());
  // Holds for any open request, also one past "sending" whose outcome is still being found out.
  // Otherwise the player could send a second removal meanwhile.
  const isRemoving = open !== undefined;
  return (
    <View className="w-full items-center gap-md">
      <Icon name="icon_ui_trash" size="3xl" color="fg-default" decorative />
      <Heading size="xl-bold" accessibilityRole="header" className="text-center">
        {questionOf(props)}
      </Heading>
      <Body size="md" color="fg-moderate" className="text-center">
        You will not be able to deposit or withdraw to it unless you add it again.
      </Body>
      {open && open.state !== 'sending' ? (
        <FindingOutNotice
          subject={`${props.displayName} was removed`}
          whereToLook="Please check your connection."
          isOverdue={open.state === 'overdue'}
        />
      ) : null}
      <View className="w-full gap-xs">
        <Button
          fluid
          size="lg"
          text="Yes, Remove"
          accessibilityLabel="Yes, remove payment method"
          disabled={isRemoving}
          status={isRemoving ? 'pending' : null}
          onPress={() => void cashierActions.deletePaymentMethod(props.methodId)}
        />
        <Button
          fluid
          type="minimal"
          size="sm"
          text={isRemoving ? 'Close' : 'No, keep it'}
          accessibilityLabel={isRemoving ? 'Close' : 'No, keep payment method'}
          onPress={cashierActions.closeModal}
        />
      </View>
    </View>
  );
}
