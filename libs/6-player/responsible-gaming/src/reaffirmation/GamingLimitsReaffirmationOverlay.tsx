import { playerScope } from '@varantis/platform';
import { Callout } from '@varantis/ui/Callout';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import {
  trackReaffirmationConfirmed,
  trackReaffirmationRejected,
  trackReaffirmationShown,
} from '../limits/limitEvents';
import { FindingOut, useOpenRequest } from '../outcomes';
import type { PendingLimitRow } from './pendingLimits';
import { reaffirmations, useLimitsNeedingReaffirmation, useReaffirmPendingLimits } from './usePendingLimits';

const Row = ({ type, interval, increasesTo, takesEffectAt }: PendingLimitRow) => (
  <View className="flex-row items-center justify-between gap-md border-b border-fg-minimal py-sm">
    <View className="flex-1">
      <Body size="md-bold">{`${interval === 'Single Wager' ? interval : `${interval} ${type}`}`}</Body>
      <Body size="sm" color="fg-moderate">{`Takes effect ${takesEffectAt}`}</Body>
    </View>
    <Body size="md-bold">{increasesTo}</Body>
  </View>
);

/** Asks whether the player still wants the higher limits that they wished for. Until they say so, the old ones hold. */
export function GamingLimitsReaffirmationOverlay() {
  const { data: rows } = useLimitsNeedingReaffirmation();
  const { accept, reject } = useReaffirmPendingLimits();
  const [answering, setAnswering] = useState<'accept' | 'reject' | null>(null);
  const [hasFailed, setHasFailed] = useState(false);
  const isBusy = useRef(false);
  const { isLost, open } = useOpenRequest(reaffirmations);
  const isOpen = rows.length > 0;

  useEffect(() => {
    if (isOpen) trackReaffirmationShown();
    else setHasFailed(false);
  }, [isOpen]);

  const answer = async (choice: 'accept' | 'reject') => {
    if (isBusy.current) return;
    isBusy.current = true;
    const player = playerScope.mark();
    setAnswering(choice);
    setHasFailed(false);
    const isDone = await (choice === 'accept' ? accept : reject)();
    isBusy.current = false;
    setAnswering(null);
    if (!playerScope.isCurrent(player)) return;
    setHasFailed(!isDone);
    if (isDone) (choice === 'accept' ? trackReaffirmationConfirmed : trackReaffirmationRejected)();
  };

  return (
    <Overlay
      open={isOpen}
      stayOpen
      zIndex={LAYER_Z_INDEX.notice}
      textAlign="left"
      ctaInline={false}
      content={{
        title: 'Confirm your higher limits',
        primaryCta: 'Accept New Limits',
        primaryButton: {
          status: answering === 'accept' ? 'pending' : undefined,
          onPress: () => void answer('accept'),
        },
        secondaryCta: 'Keep My Current Limits',
        secondaryButton: {
          status: answering === 'reject' ? 'pending' : undefined,
          onPress: () => void answer('reject'),
        },
      }}
    >
      <Body>You asked for higher limits. They only take effect if you confirm them.</Body>
      {isLost && (
        <FindingOut
          what="your answer was saved"
          isOverdue={open?.state === 'overdue'}
          advice="Check your connection. Until it is saved, your current limits hold."
        />
      )}
      {hasFailed && (
        <Callout
          announce
          status="negative"
          title="Not all of your answer was saved"
          description="The limits below still wait for it. Please try again."
          showPrimaryCta={false}
          showSecondaryCta={false}
        />
      )}
      <View>
        {rows.map((row) => (
          <Row key={`${row.type} ${row.interval}`} {...row} />
        ))}
      </View>
    </Overlay>
  );
}
