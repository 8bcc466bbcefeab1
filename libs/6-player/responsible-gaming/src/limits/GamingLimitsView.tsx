import { ResponseNotOKError } from '@varantis/core-networking';
import { useEnableRGLossLimitsFlag } from '@varantis/feature-flags';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { ErrorDisplay, SessionExpiredDisplay } from './displays';
import { useOpenRequest } from '../outcomes';
import { GamingLimitsConfirm, LimitsFindingOut } from './GamingLimitsConfirm';
import { problemWith } from './amountBounds';
import {
  editsOfChanges,
  getAllChangedLimits,
  getFormValuesFromLimits,
  type LimitFormValues,
  type LimitGroup,
} from './limitForm';
import { LimitsForm } from './LimitsForm';
import type { PlayerLimits } from './limitState';
import { useDepositLimitOptions, usePlayerLimits, useWagerLimitOptions } from './usePlayerLimits';
import { isRecorded, limitChanges } from './useSaveLimits';

type LimitsScreen = 'form' | 'confirm';

export interface LimitsScreenChange {
  screen: LimitsScreen;
  setScreen: (screen: LimitsScreen) => void;
  /** Something was entered that is neither saved nor on its way. */
  hasChanges: boolean;
  /** What was entered can be confirmed. */
  isSound: boolean;
}

interface GamingLimitsViewProps {
  /** The changes are saved. */
  onLimitsUpdateSuccess?: () => void;
  /** Null once neither is shown any more: a way back to the form would lead nowhere. */
  onScreenChange?: (change: LimitsScreenChange | null) => void;
  onSessionExpiredErrorLogoutPress?: () => void;
}

const LoadingLimits = () => (
  <View className="gap-sm" role="status" accessibilityLabel="Loading your limits">
    {[252, 252, 132, 132].map((height, index) => (
      <Skeleton key={index} width="100%" height={height} rounded="md" />
    ))}
  </View>
);

interface ReadyProps extends GamingLimitsViewProps {
  playerLimits: PlayerLimits;
  isWalletLimitsV2: boolean;
}

function ReadyLimits(props: ReadyProps) {
  const { playerLimits, isWalletLimitsV2, onLimitsUpdateSuccess, onScreenChange } = props;
  const deposit = useDepositLimitOptions().data;
  const wallet = useWagerLimitOptions(isWalletLimitsV2).data;
  const [screen, setScreen] = useState<LimitsScreen>('form');
  const { isLost, open } = useOpenRequest(limitChanges);
  const initialValues = getFormValuesFromLimits(playerLimits);
  // Only what the player has edited, so that what is saved elsewhere in the meantime shows.
  // What has no answer yet stands there too: a new wish takes its place, and would leave it out.
  const onItsWay = editsOfChanges(open?.request.changes ?? {});
  const [edited, setEdited] = useState<Partial<Record<string, string>>>(onItsWay);
  const values = applyEdits(initialValues, edited);

  const enterScreen = useEffectEvent(() => {
    // After a save that failed half-way, what is recorded is no change any more.
    if (screen === 'form') setEdited((edits) => withoutRecordedEdits(edits, playerLimits));
  });
  useEffect(() => enterScreen(), [screen]);
  const unsaved = Object.entries(withoutRecordedEdits(edited, playerLimits));
  const hasChanges = unsaved.some(([name, value]) => value !== onItsWay[name]);
  const bounds = { deposit, wallet };
  const isSound = Object.entries(edited).every(([name, value = '']) => {
    const [group, period = ''] = name.split('.') as [LimitGroup, string?];
    return !problemWith(bounds, group, period, value);
  });
  const tellScreen = useEffectEvent(() => onScreenChange?.({ screen, setScreen, hasChanges, isSound }));
  useEffect(() => tellScreen(), [screen, hasChanges, isSound]);
  const tellGone = useEffectEvent(() => onScreenChange?.(null));
  useEffect(() => () => tellGone(), []);

  if (screen === 'confirm') {
    return (
      <GamingLimitsConfirm
        formValues={values}
        initialValues={initialValues}
        playerLimits={playerLimits}
        isWalletLimitsV2={isWalletLimitsV2}
        onSuccess={() => onLimitsUpdateSuccess?.()}
      />
    );
  }
  return (
    <LimitsForm
      notice={isLost && <LimitsFindingOut isOverdue={open?.state === 'overdue'} />}
      hasLossLimits={isWalletLimitsV2}
      bounds={bounds}
      isSound={isSound}
      values={values}
      initialValues={initialValues}
      playerLimits={playerLimits}
      onChange={(next) => setEdited(editsOf(next, initialValues))}
      onReview={() => setScreen('confirm')}
    />
  );
}

const editsOf = (values: LimitFormValues, initialValues: LimitFormValues) =>
  editsOfChanges(getAllChangedLimits(values, initialValues));

const withoutRecordedEdits = (edits: Partial<Record<string, string>>, limits: PlayerLimits) =>
  Object.fromEntries(
    Object.entries(edits).filter(([name, value = '']) => {
      const [group, period = ''] = name.split('.') as [LimitGroup, string?];
      return !isRecorded(value, limits[group][period]);
    }),
  );

const applyEdits = (initialValues: LimitFormValues, edits: Partial<Record<string, string>>): LimitFormValues =>
  Object.fromEntries(
    Object.entries(initialValues).map(([group, periods]) => [
      group,
      Object.fromEntries(
        Object.entries(periods).map(([period, value]) => [period, edits[`${group}.${period}`] ?? value]),
      ),
    ]),
  ) as unknown as LimitFormValues;

/** Shows and changes what the player allows themselves: deposits, stakes, losses and time. */
export function GamingLimitsView(props: GamingLimitsViewProps) {
  // Loss limits need the second version of the wallet's limits. A flag that arrives late counts at the next visit,
  // or what is read and what is written would be two versions.
  const hasLossLimits = useEnableRGLossLimitsFlag();
  const [isWalletLimitsV2] = useState(hasLossLimits);
  const { data, error, isFetching, refetch } = usePlayerLimits(isWalletLimitsV2, isWalletLimitsV2);
  // The form begins with what an earlier visit left open, or the player couldn't know that they change it.
  const [isResumed, setIsResumed] = useState(false);
  useEffect(() => void limitChanges.resume().finally(() => setIsResumed(true)), []);

  if (data && !isResumed) return <LoadingLimits />;
  if (data) return <ReadyLimits {...props} playerLimits={data} isWalletLimitsV2={isWalletLimitsV2} />;
  if (isFetching || !error) return <LoadingLimits />;
  const isSessionExpired = error instanceof ResponseNotOKError && error.response.status === 401;
  return isSessionExpired ? (
    <SessionExpiredDisplay onLogout={props.onSessionExpiredErrorLogoutPress} />
  ) : (
    <ErrorDisplay error={{ message: LOADING_FAILED }} onRetry={() => void refetch()} />
  );
}

const LOADING_FAILED = 'We couldn’t load your limits. Check your connection and try again.';
