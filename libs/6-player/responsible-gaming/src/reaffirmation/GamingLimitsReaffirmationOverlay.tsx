import { useOneRun } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { useIsAnswerable } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { SheetNotice } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { HoldingOverlay } from '../holding';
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
  const { accept, reject, isChecking } = useReaffirmPendingLimits();
  const [answering, setAnswering] = useState<'accept' | 'reject' | null>(null);
  const [isPutOff, setIsPutOff] = useState(false);
  const answers = useOneRun(async (choice: 'accept' | 'reject') => {
    setAnswering(choice);
    if (!(await (choice === 'accept' ? accept : reject)())) throw new Error('Not all answers were saved');
  });
  const { isLost, open } = useOpenRequest(reaffirmations);
  // Beside one that is only on its way, the platform would carry out whichever comes first.
  const isSending = useValue(() => Object.values(reaffirmations.open$.get()).some(({ state }) => state === 'sending'));
  const isOnItsWay = isSending || isChecking || (answers.isRunning && !isLost);
  const isOpen = rows.length > 0;
  // Each kind has a list of its own, and a slow one adds its limits later.
  const isRead = useIsAnswerable(JSON.stringify(rows));
  const hasFailed = answers.hasFailed && isOpen;
  const isStuck = isLost || answers.isLate || hasFailed;

  useEffect(() => {
    if (isOpen) trackReaffirmationShown();
    // Limits that come up later are another question.
    else setIsPutOff(false);
  }, [isOpen]);

  const answer = async (choice: 'accept' | 'reject') => {
    if (isOnItsWay || (choice === 'accept' && !isRead)) return;
    // Another choice, and a new try, take the place of one without an answer.
    if (isLost) answers.letGo();
    const outcome = await answers.run(choice);
    if (!outcome) return;
    setAnswering(null);
    if ('done' in outcome) (choice === 'accept' ? trackReaffirmationConfirmed : trackReaffirmationRejected)();
    // Whoever has gone on is asked again.
    else setIsPutOff(false);
  };
  const buttonOf = (choice: 'accept' | 'reject') => ({
    status: isOnItsWay && answering === choice ? ('pending' as const) : undefined,
    disabled: isOnItsWay && answering !== choice,
    onPress: () => void answer(choice),
  });

  return (
    <HoldingOverlay
      open={isOpen && !isPutOff}
      isStuck={isStuck}
      // Nothing changes until the answer is saved, so it can wait.
      onPutOff={() => setIsPutOff(true)}
      textAlign="left"
      ctaInline={false}
      content={{
        title: 'Confirm your higher limits',
        primaryCta: 'Accept New Limits',
        primaryButton: buttonOf('accept'),
        secondaryCta: 'Keep My Current Limits',
        secondaryButton: buttonOf('reject'),
      }}
    >
      <Body>You asked for higher limits. They only take effect if you confirm them.</Body>
      <SheetNotice>
        {isOnItsWay && answers.isLate && (
          <Callout
            announce
            title="We’re still saving your answer"
            description="No answer has come yet. If none comes, you can choose again in a moment."
            showPrimaryCta={false}
            showSecondaryCta={false}
          />
        )}
        {isLost && !isOnItsWay && (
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
      </SheetNotice>
      <View>
        {rows.map((row) => (
          <Row key={`${row.type} ${row.interval}`} {...row} />
        ))}
      </View>
    </HoldingOverlay>
  );
}
