/*
 * Decides what stands on the hosted deposit and withdrawal screens: a notice while a request of
 * the app is open, the code entry that a withdrawal can ask for, or the provider's page.
 * `HostedCashier` gets the address, mounts the page once there is one, and lays a spinner or a
 * retry view over it. A failed request for the address, a timeout and an error of the page lead to
 * the same modal. The load timing starts with an address and is ended by a load, an error or a
 * timeout.
 */
import {
  usePerformDepositGeoCheckRequirement,
  usePerformWithdrawalGeoCheckRequirement,
} from '@varantis/core-geolocation/cashier';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { useCallback, useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { leaveCashier } from '../deposit/leaveCashier';
import { DepositNotice } from '../deposit/submit/DepositNotice';
import { deposits } from '../deposit/submit/deposits';
import { useOpenRequest } from '../outcomes/OpenRequestNotice';
import { ONE } from '../outcomes/paymentRules';
import { endNuveiPageLoadTiming, startNuveiPageLoadTiming } from '../reports/monitoring';
import { assertUnreachable } from '../reports/capture';
import { useFullHeight } from '../sheet/layout';
import { close, leaveView, openModal } from '../store/navigation';
import { initializePendingWithdrawals } from '../store/pendingWithdrawals';
import { useCashierStore } from '../store/useCashierStore';
import { useWithdrawalMfaCallbacks } from '../withdrawal/mfa/useWithdrawalMfaCallbacks';
import { WithdrawalMfaScreen } from '../withdrawal/mfa/WithdrawalMfaScreen';
import { WithdrawalNotice } from '../withdrawal/WithdrawalNotice';
import { withdrawals } from '../withdrawal/withdrawals';
import { NuveiCashier } from './NuveiCashier';
import { useLoadTimeout } from './useLoadTimeout';
import { useNuveiActionIntentCallbacks } from './useNuveiActionIntentCallbacks';
import { useNuveiUrl } from './useNuveiUrl';

const TOO_LONG = 'The cashier is taking too long to load. Please try again.';

const showError = (message: string) => openModal({ type: 'CASHIER_ERROR', data: { message, origin: 'nuvei_error' } });

/** One modal for whatever kept the page away. */
function useNuveiErrorHandler({ error, isTimedOut }: { error: Error | null; isTimedOut: boolean }) {
  // The request's error comes before the timeout, and an empty text means that there is nothing to
  // show. The effect depends on the text, so rerenders with the same message don't open the modal
  // again.
  const message = error?.message ?? (isTimedOut ? TOO_LONG : '');
  useEffect(() => {
    if (message) showError(message);
  }, [message]);
  // An error of the page comes as an event and not as state, so it goes to the modal directly,
  // past the effect.
  const onComponentError = useCallback(({ message: reason }: Error) => showError(reason), []);
  return { onComponentError };
}

function useNuveiGeoTriggers() {
  const checkDeposit = usePerformDepositGeoCheckRequirement();
  const checkWithdrawal = usePerformWithdrawalGeoCheckRequirement();
  return {
    onGeoComplianceCheck(reason: string): void {
      // `handleNuveiAnalytics` sends `DEPOSIT` for a first deposit attempt only, which is what
      // `isFirstTimeUsingMethod` passes on.
      if (reason === 'WITHDRAWAL') checkWithdrawal();
      else if (reason === 'DEPOSIT') checkDeposit({ isFirstTimeUsingMethod: true });
      else
        assertUnreachable({
          message: `Uknown reason provided to "onGeoComplianceCheck(reason)". Received ${reason}`,
        });
    },
  };
}

/**
 * Opaque and laid over the whole area: a page below it stays mounted and can go on loading unseen.
 */
const Centered = ({ children }: { children: ReactNode }) => (
  <View className="absolute inset-0 items-center justify-center gap-md bg-bg-default p-lg">{children}</View>
);

function HostedCashier({ flow }: { flow: 'deposit' | 'withdrawal' }) {
  const { url, error, isLoading: isAsking, request } = useNuveiUrl(flow);
  // The time limit applies to the page alone. While the address is still null the limit is off,
  // and `isAsking` keeps the spinner up.
  const { isLoading, isTimedOut, onLoaded } = useLoadTimeout({ enabled: url !== null });
  // An error inside the page isn't part of the `error` of `useNuveiUrl`, so it needs a state of
  // its own.
  const [hasPageFailed, setPageFailed] = useState(false);
  const { onComponentError } = useNuveiErrorHandler({ error, isTimedOut });
  const { onGeoComplianceCheck } = useNuveiGeoTriggers();
  const actionIntentCallbacks = useNuveiActionIntentCallbacks();
  const mfaId = useCashierStore(({ withdrawal }) => withdrawal.mfaId);
  const { handleResend } = useWithdrawalMfaCallbacks();
  const height = useFullHeight();

  // Timed from the arrival of the address, so the request for it isn't counted. A new address
  // starts the timing again.
  useEffect(() => {
    if (url) startNuveiPageLoadTiming(flow);
  }, [flow, url]);
  useEffect(() => {
    if (isTimedOut) endNuveiPageLoadTiming('Failure');
  }, [isTimedOut]);
  useEffect(() => {
    // The work is done in the cleanup, so it runs when the player leaves the withdrawal page and
    // not on arrival. A refresh that fails is dropped, since nobody waits for it here.
    if (flow !== 'withdrawal') return undefined;
    // The account menu below lists what is on its way: on this page the player may have sent or cancelled something.
    return () => void initializePendingWithdrawals({ entryPoint: 'withdrawal' }).catch(() => undefined);
  }, [flow]);

  // The code entry takes the place of the page until the id is gone from the store. A verified id
  // goes into a new request for the address. This return has to stay below the hooks, since React
  // needs the same hooks in each render.
  if (flow === 'withdrawal' && mfaId) {
    return (
      <WithdrawalMfaScreen
        mfaId={mfaId}
        onSuccess={(id) => void request(id)}
        onResend={handleResend}
        onBack={leaveView}
        onClose={close}
        isResubmitting={isAsking}
      />
    );
  }
  const hasFailed = error !== null || isTimedOut || hasPageFailed;
  // A new address doesn't reset `hasPageFailed`: without the first line the retry view would stay
  // over a page that loads well.
  const retry = () => {
    setPageFailed(false);
    void request();
  };
  return (
    <View testID="hosted-cashier" className="w-full" style={{ height }}>
      {url ? (
        <NuveiCashier
          url={url}
          testID="nuvei-cashier"
          onClose={leaveCashier}
          onLoad={() => {
            onLoaded();
            endNuveiPageLoadTiming('Success');
          }}
          onError={(reason) => {
            endNuveiPageLoadTiming('Failure');
            setPageFailed(true);
            onComponentError(reason);
          }}
          onGeoComplianceCheck={onGeoComplianceCheck}
          actionIntentCallbacks={actionIntentCallbacks}
        />
      ) : null}
      {hasFailed ? (
        <Centered>
          <Body className="text-center">The cashier could not be loaded.</Body>
          <Button className="self-center" text="Try Again" onPress={retry} />
        </Centered>
      ) : null}
      {!hasFailed && (isAsking || isLoading) ? (
        <Centered>
          <Loading size="xl" />
          <Body color="fg-moderate">Opening the secure cashier</Body>
        </Centered>
      ) : null}
    </View>
  );
}

interface NuveiScreenProps {
  flow: 'deposit' | 'withdrawal';
  outcomes: Parameters<typeof useOpenRequest>[0];
  notice: ReactNode;
}

/**
 * What the app has sent and knows no end of could be paid once more on the provider's page, which knows nothing of
 * it: the notice stands in its place.
 */
function NuveiScreen({ flow, outcomes, notice }: NuveiScreenProps) {
  // While a request is open, `HostedCashier` isn't mounted and none of its hooks run, so no
  // address is asked for from here.
  const isOpen = useOpenRequest(outcomes, ONE) !== undefined;
  if (!isOpen) return <HostedCashier flow={flow} />;
  return (
    <View className="items-center gap-md px-md pb-lg">
      <Loading size="xl" />
      {notice}
    </View>
  );
}

/**
 * The flow, the outcomes and the notice have to be of the same kind: with the outcomes of the
 * other flow, an open request would go unseen.
 */
export const NuveiDepositScreen = () => <NuveiScreen flow="deposit" outcomes={deposits} notice={<DepositNotice />} />;
export const NuveiWithdrawalScreen = () => (
  <NuveiScreen flow="withdrawal" outcomes={withdrawals} notice={<WithdrawalNotice />} />
);
