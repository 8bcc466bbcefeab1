/*
 * Shows the player's two odds preferences, how to treat changed odds and how to write a price, as
 * two groups of radio rows. The current values come from `userPreferences$`, and a pressed row
 * goes straight to the `mutate` of the matching mutation. The view keeps no copy of a choice, so
 * what appears checked follows the value read from the preferences, not the press itself. Both
 * groups are drawn by the same generic component, fed from two constant lists.
 */
import { userPreferences$, type OddsChangeBehavior, type OddsFormat } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { Body } from '@varantis/ui/Typography';
import { useEffect } from 'react';
import { View } from 'react-native';
import { trackOddsSettingsRoadblock } from '../analytics/betslipAnalytics';
import { useBettingPreferenceMutation, useOddsFormatMutation } from '../preferences/preferenceMutations';

/**
 * One row of a group. Within a list the values must be unique, because the detail is looked up by
 * value when the row is drawn.
 */
interface Choice<Value> {
  value: Value;
  label: string;
  /**
   * Read out as well as shown: 'American' and '+275' become the accessibility label 'American,
   * +275'.
   */
  detail: string;
}

const behaviors: Choice<OddsChangeBehavior>[] = [
  {
    value: 'acceptAll',
    label: 'Accept All Odds Changes (Fastest)',
    detail: 'Auto accept all price changes, up or down, without approval',
  },
  {
    value: 'acceptAllLongerOdds',
    label: 'Accept Higher Odds Only',
    detail: 'Auto accept odds that are only in your favor',
  },
  {
    value: 'default',
    label: 'Review All Odds Changes (Default)',
    detail: 'Review and accept all odds that have changed',
  },
];

// One price, written in three ways.
const formats: Choice<OddsFormat>[] = [
  { value: 'american', label: 'American', detail: '+275' },
  { value: 'decimal', label: 'Decimal', detail: '3.75' },
  { value: 'fractional', label: 'Fraction', detail: '11/4' },
];

interface ChoicesProps<Value> {
  title: string;
  choices: Choice<Value>[];
  value: Value;
  /**
   * Called only with a value other than the current one, so pressing the checked row saves
   * nothing.
   */
  onChange: (value: Value) => void;
  /** The details are short enough to stand at the row's end. */
  inline?: boolean;
}

function Choices<Value extends string>({ title, choices, value, onChange, inline }: ChoicesProps<Value>) {
  // Finds the text by the option's value while a row is drawn: 'decimal' gives '3.75'. A value
  // that is not in the list gives undefined, and the row then has no detail.
  const detailOf = (of: Value) => choices.find((choice) => choice.value === of)?.detail;
  return (
    <View className="gap-2xs">
      <Body size="xs-bold" color="fg-moderate" className="uppercase" role="heading" aria-level={3}>
        {title}
      </Body>
      <RadioGroup
        accessibilityLabel={title}
        options={choices.map((choice) => ({ ...choice, accessibilityLabel: `${choice.label}, ${choice.detail}` }))}
        value={value}
        onChange={(chosen) => chosen !== value && onChange(chosen)}
        className="-mx-xs"
        renderOption={(option, checked) => (
          <View className="min-h-11 flex-row items-center gap-sm p-xs">
            <View
              className={`size-5 rounded-full ${checked ? 'border-[6px] border-fg-primary' : 'border-2 border-fg-subtle'}`}
            />
            <View className={inline ? 'flex-1 flex-row items-center justify-between' : 'flex-1'}>
              <Body size="md-bold">{option.label}</Body>
              <Body size="sm" color="fg-moderate">
                {detailOf(option.value)}
              </Body>
            </View>
          </View>
        )}
      />
    </View>
  );
}

/** A choice takes effect, and is saved, at once. */
export function OddsSettingsView() {
  // The empty dependency list ties the report to mounting, so the renders that follow a changed
  // preference do not report the view again.
  useEffect(() => trackOddsSettingsRoadblock({ loaded: true }), []);
  const chooseBehavior = useBettingPreferenceMutation();
  const chooseFormat = useOddsFormatMutation();
  const behavior = useValue(userPreferences$.oddsChangeBehavior);
  const format = useValue(userPreferences$.oddsFormat);
  return (
    <View className="gap-lg pt-sm">
      <Choices title="Odds Changes" choices={behaviors} value={behavior} onChange={chooseBehavior.mutate} />
      <Choices title="Odds Format" choices={formats} value={format} onChange={chooseFormat.mutate} inline />
    </View>
  );
}
