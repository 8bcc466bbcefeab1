/*
 * Draws the form in which the player edits limits, one card for each section and one row for each
 * period. It keeps no values itself: a row reads its text from the values handed in, and every
 * edit goes up through onChange as a complete new set of form values. Whether the entries are
 * acceptable is decided twice with the same check, by the parent for the whole form and by the row
 * for its own message. The pinned button leads on to the review.
 */
import { BottomSheetPicker, ViewLayout } from '@varantis/account-flow/views';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useVrnPamHideGamingLimitsEffectiveAtFlag } from '@varantis/feature-flags';
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { useId, type ReactNode } from 'react';
import { View } from 'react-native';

import { ResponsibleGamingDisclaimer } from '../footers/disclaimer/ResponsibleGamingDisclaimer';
import { CurrencyInput, SingleWagerInput } from './AmountInput';
import { LIMIT_SECTIONS, valueOf, withValue } from './limitFields';
import { hasAnyChanges, NO_LIMIT, type LimitFormValues, type LimitGroup } from './limitForm';
import type { PlayerLimits } from './limitState';
import { createLocationLabel, formatHours, getLimitHelpText } from './limitTexts';
import { problemWith, type AmountBounds } from './amountBounds';

/**
 * No limit, then 1 to 23 hours, 24 entries in all. The picker works with these labels, and what
 * stands before the first space of a chosen one is stored as the value. A label therefore has to
 * begin with the bare number of hours.
 */
const HOURS = [NO_LIMIT, ...Array.from({ length: 23 }, (_, index) => formatHours(index + 1))];

/**
 * Values are those of the whole form and not of this row alone, because onChange has to hand back
 * all groups together.
 */
interface FieldProps {
  group: LimitGroup;
  period: string;
  caption: string;
  label: string;
  values: LimitFormValues;
  initialValues: LimitFormValues;
  playerLimits: PlayerLimits;
  bounds: AmountBounds;
  onChange: (values: LimitFormValues) => void;
}

function LimitField(props: FieldProps) {
  const { group, period, caption, label, values, initialValues, playerLimits, bounds, onChange } = props;
  const hideEffectiveAt = useVrnPamHideGamingLimitsEffectiveAtFlag();
  const messageId = useId();
  const value = valueOf(values, group, period);
  // Also settles what choosing no limit in the picker stores. If the form began with "", it stores
  // "" again and the row stays unchanged; if it began with "5", it stores NO_LIMIT, which differs
  // and so counts as a change.
  const initialValue = valueOf(initialValues, group, period);
  const isLogin = group === 'loginLimits';
  const isPerWager = period === 'perwager';
  const isDirty = value !== initialValue;

  // Only an edited value is checked, so a saved limit outside the present bounds raises no alert
  // until the player touches it.
  const problem = isDirty ? problemWith(bounds, group, period, value) : undefined;
  // The units differ by row: login time is in hours, a single wager in dollars and everything else
  // in cents.
  const help = getLimitHelpText(value, playerLimits[group][period], {
    isLogin,
    isPerWager,
    isCents: !isLogin && !isPerWager,
    period: isPerWager ? 'single wager' : period,
    isDirty,
    hideEffectiveAt,
  });
  // A problem takes the place of the help text, so a row shows one message at most.
  const message = problem ?? help;
  const change = (next: string) => onChange(withValue(values, group, period, next));
  // Shared by both kinds of amount input. The input points to the message only when there is one,
  // since the element with that id isn't rendered otherwise.
  const input = {
    label,
    value,
    onChange: change,
    isInvalid: Boolean(problem),
    describedBy: message ? messageId : undefined,
  };
  return (
    <View className="gap-2xs">
      <View className="flex-row items-center gap-xs">
        <Body className="flex-1">{caption}</Body>
        <View className="w-44">
          {isLogin ? (
            <BottomSheetPicker
              label={label}
              options={HOURS}
              value={value === '' || value === NO_LIMIT ? NO_LIMIT : formatHours(value)}
              // Without a limit to take away, there is nothing to change.
              onValueChange={(hours) => change(hours === NO_LIMIT ? initialValue && NO_LIMIT : hours.split(' ')[0]!)}
            />
          ) : isPerWager ? (
            <SingleWagerInput {...input} />
          ) : (
            <CurrencyInput {...input} />
          )}
        </View>
      </View>
      {message && (
        <Body
          size="sm"
          id={messageId}
          role={problem ? 'alert' : undefined}
          color={problem ? 'status-negative' : 'fg-moderate'}
          className="text-right"
        >
          {message}
        </Body>
      )}
    </View>
  );
}

/**
 * These are passed on unchanged to every row, which is why they are picked from the props of the
 * row.
 */
interface LimitsFormProps extends Pick<
  FieldProps,
  'values' | 'initialValues' | 'playerLimits' | 'bounds' | 'onChange'
> {
  hasLossLimits: boolean;
  isSound: boolean;
  /** Above the form. */
  notice?: ReactNode;
  onReview: () => void;
}

export function LimitsForm({ hasLossLimits, isSound, notice, onReview, ...fields }: LimitsFormProps) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { values, initialValues } = fields;
  // Without loss limits the whole card goes. The wager group has two cards, so the title and not
  // the group serves as the key below.
  const sections = LIMIT_SECTIONS.filter(({ group }) => hasLossLimits || group !== 'lossLimits');
  return (
    <ViewLayout
      // However long the form is: whoever has typed a limit must not have to look for the way to save it.
      pinned={
        <Button
          fluid
          text="Review Changes"
          disabled={!isSound || !hasAnyChanges(values, initialValues)}
          onPress={onReview}
        />
      }
      subtitle={`The limits you set for yourself at ${createLocationLabel(jurisdictionCode)}. Leave a field empty for no limit.`}
    >
      {notice}
      {sections.map(({ group, title, about, fields: own }) => (
        <View key={title} className="mb-sm gap-sm rounded-md bg-bg-layer-two p-md">
          <View className="gap-2xs">
            <Heading size="xs-bold" role="heading" aria-level={2}>
              {title}
            </Heading>
            <Body size="sm" color="fg-moderate">
              {about}
            </Body>
          </View>
          {own.map((field) => (
            <LimitField key={field.period} group={group} {...field} {...fields} />
          ))}
        </View>
      ))}
      {jurisdictionCode && <ResponsibleGamingDisclaimer regionCode={jurisdictionCode} showBrandAndState />}
    </ViewLayout>
  );
}
