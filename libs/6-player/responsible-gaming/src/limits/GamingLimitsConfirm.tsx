/*
 * Lists the changed limits for confirmation, saves them and reports what became of each. The lines
 * come from comparing the form with the values it started from, while `playerLimits` tells which
 * of them are already recorded. `useSaveLimits` drives the saving and its state, and
 * `useOpenRequest` tells of an earlier change whose outcome is still open. After a failure the
 * same lines are split into saved and not saved, so the player sees what holds.
 */
import { formatCurrency, formatDollarDisplay } from '@varantis/core-jurisdiction';
import { ViewLayout } from '@varantis/account-flow/views';
import { Button, NewButtons } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';

import { FindingOut, useOpenRequest } from '../outcomes';
import { fieldName, LIMIT_SECTIONS, valueOf } from './limitFields';
import { type LimitFormValues, type LimitGroup } from './limitForm';
import { LimitBullet } from './LimitBullet';
import type { PlayerLimits } from './limitState';
import { formatHours } from './limitTexts';
import { isRecorded, limitChanges, useSaveLimits } from './useSaveLimits';

interface GamingLimitsConfirmProps {
  formValues: LimitFormValues;
  initialValues: LimitFormValues;
  /** As they are now: they change once something is saved. */
  playerLimits: PlayerLimits;
  isWalletLimitsV2?: boolean;
  onSuccess: () => void;
}

type Format = (value: string) => string;
/**
 * The form holds the single wager limit in dollars and the other money limits in cents: "20" under
 * "perwager" and "2000" under a deposit period both stand for $20. Formatting one by the other's
 * rule would be wrong by a factor of a hundred.
 */
const formatOf = (group: LimitGroup, period: string): Format => {
  if (group === 'loginLimits') return formatHours;
  return period === 'perwager'
    ? (dollars) => formatCurrency(Number(dollars))
    : (cents) => formatDollarDisplay(Number(cents));
};

/** The player's last change has no outcome yet. */
export const LimitsFindingOut = ({ isOverdue }: { isOverdue: boolean }) => (
  <FindingOut
    what="your limits were saved"
    isOverdue={isOverdue}
    advice="Check your connection. “History” under “Responsible Gaming” lists every change."
  />
);

/** What was asked for, and the way to make it so. */
export function GamingLimitsConfirm(props: GamingLimitsConfirmProps) {
  const { formValues, playerLimits, isWalletLimitsV2 = false, onSuccess } = props;
  // What the form started from moves on as soon as a change is saved, and its line would vanish.
  const [initialValues] = useState(props.initialValues);
  // Looks at the same `limitChanges` that saving works with, so a request without an outcome shows
  // its notice here too.
  const { isLost, open } = useOpenRequest(limitChanges);
  const { state, save } = useSaveLimits({ formValues, initialValues, playerLimits, isWalletLimitsV2, onSuccess });

  // Compares with the frozen starting values, not with the current limits, so a line stays after
  // its change is saved. An unchanged field returns an empty array, which `flatMap` drops.
  const changes = LIMIT_SECTIONS.flatMap(({ group, fields }) =>
    fields.flatMap(({ period, label }) => {
      const value = valueOf(formValues, group, period);
      if (value === valueOf(initialValues, group, period)) return [];
      const limit = playerLimits[group][period];
      const format = formatOf(group, period);
      // A field without a limit entry, or with no active value, reads "no limit" below. A stored
      // zero isn't undefined and is formatted like other values.
      const active = limit?.active.value;
      // `isSaved` is worked out anew at each render from `playerLimits`, so a line moves from "Not
      // saved" to "Saved" once the fresh limits contain it.
      return {
        label,
        group,
        format,
        name: fieldName(group, period),
        isSaved: isRecorded(value, limit),
        now: active === undefined ? 'no limit' : format(String(active)),
      };
    }),
  );
  // `withPresent` adds the limit in force below each line. The unsaved lines need it after a
  // failure, because the callout there says that the limits are as shown.
  const lines = (shown: typeof changes, withPresent = false) => (
    <View className="gap-xs">
      {shown.map(({ label, name, group, format, now }) => (
        <View key={name}>
          <LimitBullet
            {...{ label, name, formValues, initialValues, playerLimits }}
            formatFn={format}
            isLogin={group === 'loginLimits'}
          />
          {withPresent && <Body size="sm" color="fg-moderate" className="ml-sm">{`Holds now: ${now}`}</Body>}
        </View>
      ))}
    </View>
  );
  // One save can succeed in part. A single recorded change is enough to turn the failure title
  // into "Some changes were not saved" and to show the "Saved" list.
  const saved = changes.filter(({ isSaved }) => isSaved);
  const missing = changes.filter(({ isSaved }) => !isSaved);

  // A failure replaces the plain list with the split one, whereas an unknown outcome keeps the
  // whole list, since no line can be called saved or unsaved yet. The button is pending only while
  // saving with no lost request; once the request is lost it reads "Try Again" and drops the
  // pending status, so the player isn't left waiting on it.
  return (
    <ViewLayout title="Confirm your changes" titleBold titleSize="md">
      {isLost && <LimitsFindingOut isOverdue={open?.state === 'overdue'} />}
      {state === 'failed' ? (
        <View className="gap-md">
          <Callout
            announce
            status="negative"
            title={saved.length > 0 ? 'Some changes were not saved' : 'Your changes were not saved'}
            description="Please try again. Until then your limits are as you see them here."
            showPrimaryCta={false}
            showSecondaryCta={false}
          />
          {saved.length > 0 && (
            <View className="gap-xs">
              <Heading size="xs-bold">Saved</Heading>
              {lines(saved)}
            </View>
          )}
          <View className="gap-xs">
            <Heading size="xs-bold">Not saved</Heading>
            {lines(missing, true)}
          </View>
        </View>
      ) : (
        <View className="gap-md">
          {state === 'unknown' && (
            <Callout
              announce
              status="negative"
              title="We can’t tell whether your changes were saved"
              description="Check your connection and try again. Nothing is set twice."
              showPrimaryCta={false}
              showSecondaryCta={false}
            />
          )}
          {lines(changes)}
          <Body size="sm" color="fg-moderate">
            A lower limit takes effect at once. A higher one, or none, takes effect when the current period ends.
          </Body>
        </View>
      )}
      <NewButtons className="mt-lg">
        <Button
          fluid
          type="primary"
          text={isLost || state === 'failed' || state === 'unknown' ? 'Try Again' : 'Confirm'}
          status={state === 'saving' && !isLost ? 'pending' : undefined}
          onPress={() => void save()}
        />
      </NewButtons>
    </ViewLayout>
  );
}
