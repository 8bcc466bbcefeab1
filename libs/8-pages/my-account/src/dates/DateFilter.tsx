/*
 * Shows a chip with the date range in force and, behind it, a sheet for choosing another. The
 * choice is held twice: `pending` and the two custom dates are what the sheet edits, while
 * `applied` is what was last confirmed and what the chip names. Opening copies the applied choice
 * into the sheet. "Done" copies the edited one back and gives the parent the matching
 * `TimeFilter`; "Cancel" just closes.
 */
import { useSheetLook } from '@varantis/account-flow';
import { platformNow } from '@varantis/platform';
import { Overlay } from '@varantis/ui/Overlay';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { DATE_FILTER_OPTIONS, formatDays, timeFilterOf, type DatePreset, type TimeFilter } from './dateRanges';
import { DatePickerInput } from './DatePickerInput';
import { FilterChip } from './FilterChip';
import { useCustomDateRange } from './useCustomDateRange';

/**
 * The parent isn't told of this first preset, since `setTimeFilter` runs on "Done" alone. A list
 * has to begin with the same range by itself.
 */
export const INITIAL_PRESET: DatePreset = 'LAST_30';

/**
 * Sets the order of the options in the sheet.
 */
const PRESETS: DatePreset[] = ['LAST_7', 'LAST_14', 'LAST_30', 'CUSTOM_DATE'];
const OPTIONS = PRESETS.map((value) => ({ value, label: DATE_FILTER_OPTIONS[value] }));

interface DateFilterProps {
  /** Called with each choice that the player confirms. */
  setTimeFilter: (filter: TimeFilter) => void;
}

/** Which days a list shows. It starts with the last 30. */
export function DateFilter({ setTimeFilter }: DateFilterProps) {
  const [isOpen, setIsOpen] = useState(false);
  const sheetLook = useSheetLook();
  const [pending, setPending] = useState(INITIAL_PRESET);
  const { fromDate, toDate, setFromDate, setToDate } = useCustomDateRange();
  // The custom dates begin as the hook's last 7 days although the preset says 30. The chip ignores
  // them until the applied preset is 'CUSTOM_DATE'.
  const [applied, setApplied] = useState({ preset: INITIAL_PRESET, from: fromDate, to: toDate });
  const isCustom = applied.preset === 'CUSTOM_DATE';
  const label = isCustom ? formatDays(applied.from, applied.to) : DATE_FILTER_OPTIONS[applied.preset];

  // What was chosen but not confirmed last time is forgotten.
  const open = () => {
    setPending(applied.preset);
    // The beginning goes first, because `setFromDate` may move the end. With March 8 to 10 applied
    // and March 3 to 5 left over, it sets the end to March 8, and the next line puts March 10
    // back.
    setFromDate(applied.from);
    setToDate(applied.to);
    setIsOpen(true);
  };
  const confirm = () => {
    const custom = { from: fromDate, to: toDate };
    // The custom dates are kept with any preset, so they are still there when the player returns
    // to "Custom Date".
    setApplied({ preset: pending, ...custom });
    // The time is read at the press and not at rendering, so a sheet left open for long still
    // gives a range that ends now.
    setTimeFilter(timeFilterOf(pending, new Date(platformNow()), custom));
    setIsOpen(false);
  };

  return (
    <>
      <FilterChip text={label} accessibilityLabel="Date Filter" onPress={open} />
      <Overlay
        open={isOpen}
        onOpenChange={setIsOpen}
        {...sheetLook}
        textAlign="left"
        content={{
          title: 'Date Range',
          primaryCta: 'Done',
          primaryButton: { size: 'lg', onPress: confirm },
          secondaryCta: 'Cancel',
          secondaryButton: { size: 'lg', type: 'secondary', onPress: () => setIsOpen(false) },
        }}
      >
        <RadioGroup accessibilityLabel="Date Range" options={OPTIONS} value={pending} onChange={setPending} />
        {pending === 'CUSTOM_DATE' && (
          <View className="flex-row gap-sm pt-md">
            <View className="flex-1 gap-2xs">
              <Body size="sm">From</Body>
              <DatePickerInput date={fromDate} onDateChange={setFromDate} ariaLabel="Select from date" />
            </View>
            <View className="flex-1 gap-2xs">
              <Body size="sm">To</Body>
              <DatePickerInput
                date={toDate}
                onDateChange={setToDate}
                ariaLabel="Select to date"
                blockBefore={fromDate}
              />
            </View>
          </View>
        )}
      </Overlay>
    </>
  );
}
