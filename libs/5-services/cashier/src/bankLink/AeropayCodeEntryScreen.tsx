/*
 * Takes the code that proves an existing account at the provider, and swaps it for the bank
 * accounts linked there. verify sends the code through linkAccounts, which also settles a link
 * whose answer was lost, and passes the accounts on to showLinkedAccounts. resend asks for a new
 * code. Both put their failures into the one error text, which typing clears.
 */
import { MfaInput } from '@varantis/core-auth/mfa';
import { useState } from 'react';
import { View } from 'react-native';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { isForPlayers, toApiError } from '../api/errors';
import { linkAccounts } from './bankLinks';
import { showLinkedAccounts } from './linkedAccounts';
import { OpenLinkNotice } from './OpenLinkNotice';

const CODE_LENGTH = 6;

async function textOf(thrown: unknown, fallback: string): Promise<string> {
  const { code, message } = await toApiError(thrown);
  // A bare status such as HTTP_500 gives the fallback, and so does an empty message. NETWORK_ERROR
  // keeps its own words.
  return (isForPlayers(code) && message) || fallback;
}

/** The player has an account at the bank-linking provider, and proves by a code that it is theirs. */
export function AeropayCodeEntryScreen() {
  const [code, setCode] = useState('');
  const [error, setError] = useState<string | null>(null);
  const [isChecking, setChecking] = useState(false);

  // A code passed in goes before the state, which may still lack the last digit in this render.
  const verify = async (given = code): Promise<void> => {
    const context = getApiContext();
    if (!context || isChecking) return;
    if (given.length < CODE_LENGTH) {
      setError(`Please enter the complete ${CODE_LENGTH}-digit code.`);
      return;
    }
    setChecking(true);
    setError(null);
    try {
      // Passed as a function because linkAccounts decides when to send, and may call it again if
      // an earlier link was still open.
      const accounts = await linkAccounts(() => cashierApi.confirmBankCode(context, given));
      // Undefined means that the player has left this view or the outcome is still open, so there
      // is nothing to show here.
      if (accounts) showLinkedAccounts(accounts);
    } catch (thrown) {
      setError(await textOf(thrown, 'We could not check this code. Please try again.'));
    } finally {
      setChecking(false);
    }
  };
  /** The provider sends a code with every request for the account. */
  const resend = async (): Promise<boolean> => {
    const context = getApiContext();
    if (!context) return false;
    setError(null);
    try {
      // The same request that starts a link, used here only for the code that it sends; its answer
      // is ignored.
      await cashierApi.connectPaymentMethod(context, { accountConnectionRequest: {} });
      return true;
    } catch (thrown) {
      setError(await textOf(thrown, 'No code was sent. Please try again.'));
      return false;
    }
  };
  return (
    <View testID="aeropay-code-entry" className="w-full gap-md px-md pb-lg">
      <MfaInput
        value={code}
        subtitle="Enter the code that Aeropay sent you to use the bank accounts that you linked there."
        onChange={(next) => {
          setCode(next);
          setError(null);
        }}
        onComplete={verify}
        onResend={resend}
        error={error}
        isLoading={isChecking}
        disabled={isChecking}
        isRateLimited={false}
      />
      <OpenLinkNotice />
    </View>
  );
}
