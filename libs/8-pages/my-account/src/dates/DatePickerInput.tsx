/*
 * Shows a day on a button and opens a calendar over the page to change it. Its only state is
 * whether the calendar is open: the date belongs to the parent, which must pass the new one back
 * in for the button to show it.
 */
import { Icon } from '@varantis/ui/Icon';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { Calendar } from './Calendar';
import { formatDay } from './dateRanges';

interface DatePickerInputProps {
  date: Date;
  /**
   * Gets the picked day at local midnight, so the time of day in `date` is lost.
   */
  onDateChange: (date: Date) => void;
  ariaLabel: string;
  /** Days before it can't be picked. */
  blockBefore?: Date;
}

export function DatePickerInput({ date, onDateChange, ariaLabel, blockBefore }: DatePickerInputProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${ariaLabel}, ${formatDay(date)}`}
        onPress={() => setIsOpen(true)}
        className="min-h-[48px] flex-row items-center justify-between rounded-md border border-fg-subtle px-sm"
      >
        <Body size="md">{formatDay(date)}</Body>
        <Icon name="icon_ui_calendar" size="sm" color="fg-moderate" decorative />
      </Pressable>
      <Overlay open={isOpen} onOpenChange={setIsOpen} accessibilityLabel={ariaLabel}>
        <Calendar
          date={date}
          blockBefore={blockBefore}
          onPick={(day) => {
            // Any pick closes the calendar, even of the day that was already chosen, and that one
            // is reported too.
            setIsOpen(false);
            onDateChange(day);
          }}
        />
      </Overlay>
    </>
  );
}
