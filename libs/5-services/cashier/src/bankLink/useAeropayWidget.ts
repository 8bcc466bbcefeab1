/*
 * Passes on what the Aeropay widget reports. A success payload is saved through the cashier API
 * and the accounts that come back are shown; an error, or a save that throws, leaves the view
 * first and then shows the link error.
 */
import { useState } from 'react';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { leaveView } from '../store/navigation';
import { useCashierStore } from '../store/useCashierStore';
import { linkAccounts } from './bankLinks';
import { showLinkedAccounts, showLinkError } from './linkedAccounts';

/** What comes of the provider's page. */
export function useAeropayWidget() {
  const token = useCashierStore(({ aeropay }) => aeropay.token);
  const [isLinking, setLinking] = useState(false);

  const fail = async (thrown: unknown) => {
    leaveView();
    await showLinkError(thrown);
  };
  const handleSuccess = async (payload: unknown): Promise<void> => {
    const context = getApiContext();
    // Nothing is sent without an API context, or once a render has seen a link under way.
    if (!context || isLinking) return;
    setLinking(true);
    try {
      const accounts = await linkAccounts(() => cashierApi.saveLinkedAccounts(context, payload));
      // A link that yields no accounts changes nothing on screen and counts as no error.
      if (accounts) showLinkedAccounts(accounts);
    } catch (thrown) {
      await fail(thrown);
    } finally {
      setLinking(false);
    }
  };
  const handleError = (error: string): void =>
    void fail(new Error(error || "We couldn't connect your bank. Please try again."));
  return { token, isLinking, handleSuccess, handleError, handleClose: leaveView };
}
