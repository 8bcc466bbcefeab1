/*
 * Shows one screen of a break from betting: loading, a load failure, the running Cool Off, the
 * choice of a length, or the question whether to go through with it. The polled status and three
 * pieces of local state (the days, confirming, extending) decide which. Choosing leads to
 * confirming, which sends a create or an extend through one shared run. Its outcome resets the
 * local state, so that the status alone picks the screen again.
 */
import { getBrandWords } from '@varantis/core-buildtime-config';
import { formatEndDate } from '@varantis/account-flow/format';
import type { AccountViewProps } from '@varantis/account-flow/menu';
import { ViewLayout } from '@varantis/account-flow/views';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Button, NewButtons } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body, Heading } from '@varantis/ui/Typography';
import { useOneRun } from '@varantis/platform';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { ResponsibleGamingDisclaimer } from '../../footers/disclaimer';
import {
  trackCoolOffExtensionConfirmed,
  trackCoolOffExtensionRejected,
  trackCoolOffExtensionShown,
  trackCoolOffStart,
} from '../coolOffEvents';
import { COOL_OFF_STATE, deriveCoolOffState } from '../coolOffState';
import { FindingOut, useOpenRequest } from '../../outcomes';
import { coolOffChanges, mustWait, useCreateCoolOff, useDeleteCoolOff, useExtendCoolOff } from '../useChangeCoolOff';
import { useCoolOffStatus } from '../useCoolOffStatus';
import { ActiveCoolOff } from './ActiveCoolOff';
import { CoolOffChoice, daysLabel } from './CoolOffChoice';

/**
 * A day counts as exactly 24 hours, so a clock change in between can move the local time of the
 * computed end by an hour.
 */
const DAY_MS = 24 * 3_600_000;

const LoadingLines = () => (
  <View className="gap-sm" aria-busy accessibilityLabel="Loading">
    <Skeleton width="80%" height={20} />
    <Skeleton width="100%" height={60} />
    <Skeleton width="100%" height={48} rounded="md" />
  </View>
);

/** A player takes a break from betting, makes it longer, or sees when it ends. Nobody can end one early. */
export function CoolOffView({ navigationContext }: AccountViewProps) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { data: record, isError, isFetching, refetch } = useCoolOffStatus();
  const state = deriveCoolOffState(record);
  const isActive = state === COOL_OFF_STATE.ACTIVE;
  const create = useCreateCoolOff();
  const extend = useExtendCoolOff();
  const putAway = useDeleteCoolOff();
  const [days, setDays] = useState<number | null>(null);
  const [isConfirming, setIsConfirming] = useState(false);
  const [isExtending, setIsExtending] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  // Create and extend share this one run, so a single set of flags describes whichever change is
  // under way.
  const running = useOneRun((change: () => Promise<unknown>) => change());
  const { isLost, open } = useOpenRequest(coolOffChanges);
  // A run whose answer is lost no longer counts as busy. From then on mustWait decides whether
  // Confirm is held.
  const isBusy = running.isRunning && !isLost;
  // An earlier start may come through meanwhile.
  const isAsking = isConfirming && (isExtending || isBusy || !isActive);
  // A change still under way shows as pending on the button, so holding is left to a request that
  // is open without being busy here.
  const isHeld = !isBusy && mustWait(open, isExtending ? 'extend' : 'create');

  // Leaves hasFailed alone, because run sets it just before calling this and the notice has to
  // outlast the reset.
  const startOver = () => {
    setDays(null);
    setIsConfirming(false);
    setIsExtending(false);
  };
  // Both the Cancel buttons and the way back end an extension here, so each of them is tracked as
  // a rejection.
  const cancelExtension = () => {
    trackCoolOffExtensionRejected();
    startOver();
  };
  // True lets the player leave, false keeps them in this view after one step back: from the
  // question to the choice, or from the choice of an extension to the running Cool Off.
  const mayLeave = useEffectEvent((way: 'back' | 'close') => {
    // On its way a change goes on by itself, and is found here again.
    if (running.isRunning) return true;
    // Closing is not held back, and neither is going back when there is no inner step to undo.
    if (way === 'close' || !(isAsking || isExtending)) return true;
    // Asking is tested first because both flags are set while an extension is being confirmed. The
    // other order would drop the whole extension in one step.
    if (isAsking) setIsConfirming(false);
    else cancelExtension();
    return false;
  });
  const setNavigationGuard = navigationContext?.setNavigationGuard;
  // The guard is set once for each setter and not on each render. It still sees the current state,
  // because mayLeave is an effect event. The cleanup removes it, or a view that is gone would go
  // on answering for the navigation.
  useEffect(() => {
    setNavigationGuard?.((way) => mayLeave(way));
    return () => setNavigationGuard?.(null);
  }, [setNavigationGuard]);

  const run = async (change: () => Promise<unknown>) => {
    // The notice of an earlier failure goes away as soon as a new try starts.
    setHasFailed(false);
    // A change without an answer holds no new one back.
    if (isLost) running.letGo();
    const outcome = await running.run(change);
    // Without an outcome the screen stays as it is, with neither a failure shown nor the choice
    // reset.
    if (!outcome) return;
    // A failure arrives as an outcome with a "failed" key. Success and failure both start over, so
    // after a failed change the length has to be chosen again.
    setHasFailed('failed' in outcome);
    startOver();
  };
  const confirm = () => {
    if (days === null) return;
    // An ISO 8601 duration: 7 days become "P7D". In an extension these are the days to add, not
    // the new total.
    const period = `P${days}D`;
    if (!isExtending) return void run(() => create.mutateAsync(period));
    trackCoolOffExtensionConfirmed(days);
    void run(() => extend.mutateAsync({ exclusionPeriod: { type: 'cool-off', period } }));
  };

  // The days count from the present end in an extension, and otherwise from the moment the status
  // was read. An extension by 3 days thus shows the old end plus 259,200,000 ms. The 0 is not
  // shown, since content returns early without a record.
  const from = isExtending && record?.exclusionEnd ? Date.parse(record.exclusionEnd) : (record?.readAt ?? 0);
  const content = () => {
    // Only a failure without any record takes over the screen. Once there is one, a failed poll
    // leaves it in place.
    if (!record && isError) {
      return (
        <Callout
          announce
          status="negative"
          title="We could not load your Cool Off"
          description="Check your connection and try again."
          primaryCta={{ text: 'Try Again', loading: isFetching, onPress: () => void refetch() }}
          showSecondaryCta={false}
        />
      );
    }
    if (!record) return <LoadingLines />;
    // Comes before the running Cool Off below, because an extension is confirmed while one is
    // active. Without a length the player falls through to the other screens.
    if (isAsking && days !== null) {
      return (
        <>
          <Heading size="md-bold" role="heading">
            {isExtending ? 'Extend your Cool Off?' : 'Start your Cool Off?'}
          </Heading>
          <Body className="mt-sm">
            {`${daysLabel(days)}, until ${formatEndDate(new Date(from + days * DAY_MS).toISOString())}.`}
          </Body>
          <Body className="mt-sm">
            You will not be able to {getBrandWords().verb}, deposit or make changes to your account until then, and you
            can't end the Cool Off early.
          </Body>
          {isHeld && (
            <Body className="mt-sm" role="status">
              We’re still finding out about your last request. You can confirm this one as soon as we know.
            </Body>
          )}
          <NewButtons
            // The end that is confirmed may have changed just now.
            key={`${isHeld} ${isExtending && record.exclusionEnd}`}
            className="mt-lg gap-sm"
          >
            <Button
              fluid
              size="lg"
              text="Confirm"
              status={isBusy ? 'pending' : undefined}
              disabled={isHeld}
              onPress={confirm}
            />
            <Button
              fluid
              size="lg"
              type="secondary"
              text="Cancel"
              disabled={isBusy}
              onPress={isExtending ? cancelExtension : startOver}
            />
          </NewButtons>
        </>
      );
    }
    if (isActive && !isExtending) {
      return (
        <ActiveCoolOff
          endDate={record.exclusionEnd}
          onClose={() => navigationContext?.navigateToRoot()}
          onExtend={() => {
            trackCoolOffExtensionShown();
            setHasFailed(false);
            // Has to come before the next line, because it also sets isExtending to false. It
            // clears a length left over from an earlier choice.
            startOver();
            setIsExtending(true);
          }}
        />
      );
    }
    // Reached without an active Cool Off, or while one is being extended, so the heading, the text
    // and Cancel each have two forms.
    return (
      <>
        {state === COOL_OFF_STATE.POST_ACTIVE && (
          <Callout
            className="mb-md"
            status="info"
            title="Your Cool Off period has ended"
            description={`You can ${getBrandWords().verb} and deposit again, or take another break.`}
            primaryCta={{
              text: 'OK',
              loading: putAway.isPending,
              // Its outcome may come late, and leaves alone what the player has chosen by then.
              onPress: () => putAway.mutate(undefined, { onError: () => setHasFailed(true) }),
            }}
            showSecondaryCta={false}
          />
        )}
        <Heading size="md-bold" role="heading">
          {isExtending ? 'How many more days?' : `Take a break from ${getBrandWords().gerund}`}
        </Heading>
        <Body className="mb-md mt-sm">
          {isExtending
            ? 'They are added to the end of your Cool Off.'
            : `During a Cool Off you can't ${getBrandWords().verb}, deposit or make changes to your account. You can still withdraw funds.`}
        </Body>
        <CoolOffChoice
          days={days}
          onChange={setDays}
          onContinue={() => {
            // Only a new break is tracked at this point. An extension is tracked when it is
            // confirmed.
            if (days !== null && !isExtending) trackCoolOffStart(days);
            setHasFailed(false);
            setIsConfirming(true);
          }}
          onCancel={isExtending ? cancelExtension : () => navigationContext?.navigateBack()}
        />
      </>
    );
  };

  // The notices stand outside content, so they stay visible when a reset moves the player to
  // another screen.
  return (
    <ViewLayout>
      {hasFailed && (
        <Callout
          announce
          className="mb-md"
          status="negative"
          title="Your Cool Off was not changed"
          description="This page shows what holds now. Please try again."
          showDismiss
          onClose={() => setHasFailed(false)}
          showPrimaryCta={false}
          showSecondaryCta={false}
        />
      )}
      {isLost && (
        <FindingOut
          what="your Cool Off has changed"
          isOverdue={open?.state === 'overdue'}
          advice="Check your connection. “History” under “Responsible Gaming” lists every Cool Off."
        />
      )}
      {content()}
      <ResponsibleGamingDisclaimer regionCode={jurisdictionCode ?? ''} />
    </ViewLayout>
  );
}
