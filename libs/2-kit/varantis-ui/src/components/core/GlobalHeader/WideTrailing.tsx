/*
 * Draws the end of the wide header: search, action buttons, balance with reward credits, deposit
 * button, then the avatar or login and join. Unlike on the phone, the balance stands apart from
 * the deposit button and does not depend on its handler. The search field is loaded through a
 * dynamic import, so it can appear later than the rest.
 */
import { fetchedOnUse } from '@varantis/platform';
import { View } from 'react-native';
import { Button } from '../Button/Button';
import { ActionButtonItem } from '../HeaderItem/ActionButtonItem';
import { BalanceDisplay } from '../HeaderItem/BalanceDisplay';
import { HeaderAuthControls } from './HeaderAuthControls';
import type { HeaderBundle } from './useGlobalHeader';

/**
 * Shared by the field and the empty view given along with its import, so both claim at least 200
 * points and the neighbours need not move for less.
 */
const SEARCH_FIELD = { minWidth: 200 };

/** Few headers have a search field. */
const SearchInput = fetchedOnUse(
  async () => (await import('../SearchInput/SearchInput')).SearchInput,
  <View style={SEARCH_FIELD} />,
);

export function WideTrailing(props: HeaderBundle) {
  // trailingButtonType is not read here: the action buttons get the size md and no type.
  const {
    trailingSlot,
    actionButtons = [],
    onDepositButtonPress,
    depositButtonDisabled,
    auth,
    testID,
    _classes,
  } = props;
  // Typing itself is not reported: onSearch gets the text on submit, and onSearchClear is called
  // when a change leaves the field empty.
  const { showSearch, searchPlaceholder = 'Search...', onSearch, onSearchClear, onSearchFocus } = props;
  if (trailingSlot) return trailingSlot;
  // Wide windows have the same two buttons for every brand.
  const wideAuth = auth && { ...auth, loginButtonType: 'primary' as const, joinButtonType: 'ghost' as const };
  // The balance's wrapper keeps its minimum width for logged in players only, so a logged out
  // header holds no place for it. The divider class is given only if a search field or an action
  // button comes before.
  return (
    <View testID={`${testID}-right`} className={_classes.trailingGroup()}>
      {showSearch && (
        <SearchInput
          testID={`${testID}-search`}
          style={SEARCH_FIELD}
          placeholder={searchPlaceholder}
          dictation={false}
          onSubmit={onSearch}
          onChange={(text) => text === '' && onSearchClear?.()}
          onFocus={onSearchFocus}
        />
      )}
      {actionButtons.map((action, index) => (
        <ActionButtonItem
          key={action.id ?? index}
          action={action}
          size="md"
          testID={`${testID}-action-${action.id ?? index}`}
        />
      ))}
      <View className={auth?.isLoggedIn ? _classes.balance() : ''}>
        <BalanceDisplay
          testID={`${testID}-balance`}
          balance={props.balance}
          isCanadian={props.isCanadian}
          rewardCredits={props.rewardCredits}
          animateBalance={props.animateBalance}
          balanceDividerClass={showSearch || actionButtons.length > 0 ? _classes.balanceDivider() : ''}
          balanceGroupClass={_classes.balanceGroup()}
        />
      </View>
      {onDepositButtonPress && (
        <Button
          testID={`${testID}-deposit-button`}
          text="Deposit"
          type="primary"
          size="md"
          disabled={depositButtonDisabled}
          className="self-center"
          onPress={onDepositButtonPress}
        />
      )}
      <HeaderAuthControls auth={wideAuth} testID={testID} size="md" avatarSize={44} initialsSize="xl-bold" />
    </View>
  );
}
