/*
 * Draws the end of the mobile header: action buttons, then the deposit button, then the avatar or
 * login and join. The balance is part of the deposit button, so it goes when onDepositButtonPress
 * is missing.
 */
import { View } from 'react-native';
import { DepositButton } from '../DepositButton/DepositButton';
import { ActionButtonItem } from '../HeaderItem/ActionButtonItem';
import { HeaderAuthControls } from './HeaderAuthControls';
import type { HeaderBundle } from './useGlobalHeader';

export function MobileTrailing(props: HeaderBundle) {
  const { trailingSlot, actionButtons = [], trailingButtonType, onDepositButtonPress, depositButtonDisabled } = props;
  const { balance, isCanadian, animateBalance, auth, testID, _classes } = props;
  // The slot comes without the row around it, so the spacing and the test ID of that row are gone
  // too.
  if (trailingSlot) return trailingSlot;
  // Buttons without an id are keyed by their index, so those whose position can change need an id
  // to keep their state.
  return (
    <View testID={`${testID}-right`} className={_classes.right()}>
      {actionButtons.map((action, index) => (
        <ActionButtonItem
          key={action.id ?? index}
          action={action}
          type={trailingButtonType}
          testID={`${testID}-action-${action.id ?? index}`}
        />
      ))}
      {onDepositButtonPress && (
        <DepositButton
          testID={`${testID}-deposit-button`}
          variant="ghost"
          className="h-8"
          balance={balance}
          isCanadian={isCanadian}
          animateBalance={animateBalance}
          formatBalance
          disabled={depositButtonDisabled}
          onPress={onDepositButtonPress}
        />
      )}
      <HeaderAuthControls auth={auth} testID={testID} size="sm" avatarSize={32} initialsSize="sm-bold" />
    </View>
  );
}
