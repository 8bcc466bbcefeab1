/*
 * Pays with a Venmo account through an unseen Braintree page that loads along with the form. A
 * press hands submit a function and not data, so the page is asked for its token only after
 * submitDeposit has marked the payment as submitting. While the player approves, the address that
 * the page reports brings up the panel to open Venmo again or cancel. The nonce and device data
 * that come back become the form data that is sent.
 */
import { deeplinkingConfig } from '@varantis/core-buildtime-config';
import { useVrnPamCashierUseUpdatedVenmoKeysFlag } from '@varantis/feature-flags';
import { openUrl } from '@varantis/platform';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useCashierStore } from '../../store/useCashierStore';
import { CANCELLED } from '../forms/ProviderPage';
import { SavePaymentToggle } from '../forms/SavePaymentToggle';
import { useProviderPageLoad } from '../forms/useProviderPageLoad';
import { CashierSubmitButton } from '../submit/CashierSubmitButton';
import { TransactionSummary } from '../submit/TransactionSummary';
import { useSubmitDeposit } from '../submit/useSubmitDeposit';
import { BraintreeWebView, type BraintreeWebViewHandle } from './BraintreeWebView';
import { getVenmoConfig, resolveVenmoClientToken } from './venmoConfig';

const FAILED = { message: 'Your Venmo deposit could not be processed. Please try again.' };

/** What the player does while Venmo has them, which may not have opened at all. */
function InVenmo({ url, onCancel }: { url: string; onCancel: () => void }) {
  return (
    <View className="w-full items-center gap-xs" role="status">
      <Body size="md" className="text-center">
        Approve the payment in Venmo, then come back here.
      </Body>
      <View className="flex-row gap-sm">
        <Button type="tertiary" size="sm" text="Open Venmo" onPress={() => void openUrl(url, { browser: 'system' })} />
        <Button type="minimal" size="sm" text="Cancel" onPress={onCancel} />
      </View>
    </View>
  );
}

/** A new Venmo account; a saved one needs no more than its name. */
export function VenmoDepositForm() {
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const usesUpdatedKeys = useVrnPamCashierUseUpdatedVenmoKeysFlag();
  const { submit, isLoading } = useSubmitDeposit();
  const load = useProviderPageLoad(FAILED);
  const page = useRef<BraintreeWebViewHandle>(null);
  const [venmoUrl, setVenmoUrl] = useState<string>();
  // Stands after the hooks, since React needs the same hooks in the same order on every render,
  // with or without a chosen method.
  if (!method) return null;

  const pay = async () => {
    const formData = async () => {
      // The ref is empty while no page is mounted. The throw rejects submit before anything is
      // sent and ends in the catch below.
      if (!page.current) throw new Error('Venmo SDK not ready');
      // Success, cancel and failure all clear the address, so the panel never outlives the request
      // it belongs to.
      const { nonce, deviceData } = await page.current.tokenize().finally(() => setVenmoUrl(undefined));
      return { type: 'venmo' as const, venmoNonce: nonce, venmoDeviceData: deviceData };
    };
    try {
      // A refusal by the payments service is shown by submitDeposit and does not reject, so a page
      // that gave no token is what the catch is for.
      await submit({ formData });
    } catch (thrown) {
      // A player who cancels has met no error: the page stays loaded for the next press.
      if (thrown instanceof Error && thrown.message === CANCELLED) return;
      // The next try begins with a fresh page.
      load.onFailed();
    }
  };

  return (
    <View className="w-full gap-md">
      <BraintreeWebView
        key={load.key}
        ref={page}
        clientToken={resolveVenmoClientToken(getVenmoConfig(), usesUpdatedKeys)}
        deepLinkScheme={deeplinkingConfig.customSchemes[0] || 'varantissportsbook'}
        // Held back from the router: the player stays where the cashier was opened.
        returnPath="payments/pam-deposits"
        onReady={load.onReady}
        onFailed={load.onFailed}
        onNavigate={setVenmoUrl}
      />
      <SavePaymentToggle />
      <TransactionSummary testID="deposit-transaction-summary" />
      {venmoUrl ? <InVenmo url={venmoUrl} onCancel={() => page.current?.cancel()} /> : null}
      <CashierSubmitButton
        brand="VENMO"
        isLoading={load.isLoading || isLoading}
        submitEnabled={load.isReady && !isLoading}
        onSubmit={() => void pay()}
      />
    </View>
  );
}
