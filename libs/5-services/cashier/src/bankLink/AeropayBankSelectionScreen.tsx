/*
 * Lists the bank accounts held in the store and starts the linking of another. Choosing an account
 * selects it as the method and opens the form of the flow that the player came from. Adding one
 * fetches a token for the provider's widget and hands it to showWidget, while the row is busy; a
 * failure goes to showLinkError instead.
 */
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { Loading } from '@varantis/ui/Loading';
import { Pressable } from '@varantis/ui/Pressable';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import type { PaymentOption } from '../api/schemas';
import { savedMethodToCashierMethod } from '../methods/display';
import { getState, markView } from '../store/cashierState';
import { navigate, selectMethod } from '../store/navigation';
import { useCashierStore } from '../store/useCashierStore';
import { showLinkError, showWidget } from './linkedAccounts';

const ROW =
  'vui-focus-inset min-h-[73px] w-full flex-row items-center gap-sm border-b border-border-subtle px-xs py-xs active:opacity-80';

/**
 * Deposits and withdrawals share this screen, so the entry point decides which form follows. The
 * method is selected before the form opens.
 */
function choose(account: PaymentOption): void {
  selectMethod(savedMethodToCashierMethod(account));
  navigate(getState().ui.entryPoint === 'WITHDRAWAL' ? 'WITHDRAWAL_FORM' : 'DEPOSIT_FORM');
}

/**
 * An account without a upoName shows its payment method as the title, and the second line is left
 * out so that it doesn't appear twice.
 */
const AccountRow = ({ account }: { account: PaymentOption }) => (
  <Pressable
    role="button"
    accessibilityLabel={`Select ${account.upoName ?? account.paymentMethod}`}
    testID={`aeropay-bank-account-${account.id}`}
    className={ROW}
    onPress={() => choose(account)}
  >
    <Icon name="brand_cc_online_banking_color" size={29} decorative />
    <View className="flex-1">
      <Body size="md-bold">{account.upoName ?? account.paymentMethod}</Body>
      {account.upoName ? (
        <Body size="xs" color="fg-subtle">
          {account.paymentMethod}
        </Body>
      ) : null}
    </View>
    <Icon name="icon_ui_chevron-right" size={17} color="fg-subtle" decorative />
  </Pressable>
);

const Round = ({ children }: { children: ReactNode }) => (
  <View className="size-7 items-center justify-center rounded-full bg-bg-primary-minimal">{children}</View>
);

/** The player's linked accounts, and the way to another one. */
export function AeropayBankSelectionScreen() {
  // showLinkedAccounts writes to this same list, so a newly linked account appears here when the
  // player returns.
  const accounts = useCashierStore(({ aeropay }) => aeropay.bankAccounts);
  const [isAdding, setAdding] = useState(false);
  const add = async (): Promise<void> => {
    const context = getApiContext();
    if (!context || isAdding) return;
    // Has to be taken before the request: it remembers the view from which the player asked, for
    // the checks after the wait.
    const isSameView = markView();
    setAdding(true);
    try {
      const { token } = await cashierApi.getAeropayCredentials(context);
      // A token that comes after the player has moved on is dropped, as the widget would otherwise
      // open over another view.
      if (isSameView()) showWidget(token);
    } catch (thrown) {
      // Awaited, so the row stays busy until the error has been worked out and its modal opened.
      if (isSameView()) await showLinkError(thrown);
    } finally {
      // Runs for a player who has gone elsewhere too, so the row never stays disabled after a
      // request has ended.
      setAdding(false);
    }
  };
  return (
    <View testID="aeropay-bank-selection" className="w-full px-md pb-lg">
      {accounts.map((account) => (
        <AccountRow key={account.id} account={account} />
      ))}
      <Pressable
        role="button"
        accessibilityLabel="Add new bank account"
        aria-busy={isAdding}
        disabled={isAdding}
        testID="aeropay-add-bank-button"
        className={ROW}
        onPress={() => void add()}
      >
        <Round>
          {isAdding ? <Loading size="sm" /> : <Icon name="icon_ui_plus" size={17} color="fg-primary" decorative />}
        </Round>
        <Body size="md-bold">Add New Bank Account</Body>
      </Pressable>
    </View>
  );
}
