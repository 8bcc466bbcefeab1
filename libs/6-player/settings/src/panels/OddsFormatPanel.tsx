/*
 * Lets the player choose how odds are written, with the choice held in the shared preferences, not
 * in the panel. `useValue` subscribes to that preference, so what `setOddsFormat` writes comes
 * back as the new tick.
 */
import { setOddsFormat, userPreferences$ } from '@varantis/betslip-data/preferences';
import { brandDisplayName } from '@varantis/core-buildtime-config';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { View } from 'react-native';
import { SelectionOptionList, type SelectionOption } from './SelectionOptionList';

/**
 * The visible label has a dash, 'Decimal - 3.75', and the one for screen readers does without:
 * 'Decimal 3.75'.
 */
const format = (value: string, name: string, example: string): SelectionOption => ({
  value,
  label: `${name} - ${example}`,
  accessibilityLabel: `${name} ${example}`,
});

// One price, written in three ways.
const FORMATS = [
  format('american', 'American', '+275'),
  format('fractional', 'Fraction', '11/4'),
  format('decimal', 'Decimal', '3.75'),
];

export function OddsFormatPanel() {
  const current = useValue(userPreferences$.oddsFormat);
  return (
    <View>
      <Body size="lg-bold" accessibilityRole="header">
        Odds Format
      </Body>
      <Body color="fg-moderate" className="mt-2xs mb-sm">
        {`Choose how odds are displayed for all bets throughout ${brandDisplayName}.`}
      </Body>
      <SelectionOptionList
        accessibilityLabel="Odds Format"
        options={FORMATS}
        selectedValue={current}
        onChange={(value) => {
          // A press on the ticked row is reported too and must not write the same value again.
          if (value !== current) setOddsFormat(value);
        }}
      />
    </View>
  );
}
