/*
 * Draws one month as a grid of day buttons and hands the pressed day to `onPick`. The picked date
 * belongs to the parent; the calendar itself keeps only the month on show and the current time as
 * it was on mounting. `weeksOf` turns the month into rows of seven cells, and each cell is then
 * checked against the current time and `blockBefore`. Days are built in the device's time zone, at
 * midnight.
 */
import { platformNow } from '@varantis/platform';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { addMonths } from 'date-fns/addMonths';
import { isSameDay } from 'date-fns/isSameDay';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { useState } from 'react';
import { View } from 'react-native';

interface CalendarProps {
  date: Date;
  onPick: (date: Date) => void;
  /** Days before it can't be picked, nor can those that are still to come. */
  blockBefore?: Date;
}

/**
 * Sunday comes first to match `getDay()`, which gives 0 for Sunday. The position of a name is also
 * the column in `weeksOf`.
 */
const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
const DAYS_OF_WEEK = 7;
const monthName = new Intl.DateTimeFormat('en-US', { month: 'long', year: 'numeric' });
const dayName = new Intl.DateTimeFormat('en-US', { dateStyle: 'full' });

/** The days of a month in whole weeks; undefined before its first day and after its last. */
export function weeksOf(month: Date): (Date | undefined)[][] {
  const [year, index] = [month.getFullYear(), month.getMonth()];
  // The number of empty cells before the 1st. March 2025 begins on a Saturday, so it is 6.
  const lead = new Date(year, index, 1).getDay();
  // Day 0 of the next month is the last day of this one. In December the month index becomes 12,
  // which `Date` carries over into January.
  const count = new Date(year, index + 1, 0).getDate();
  // For March 2025, (6 + 31) / 7 is rounded up to 6 rows.
  return Array.from({ length: Math.ceil((lead + count) / DAYS_OF_WEEK) }, (_row, week) =>
    WEEKDAYS.map((_name, weekday) => {
      // In March 2025, row 0 and column 6 give 0 + 6 - 6 + 1 = 1; row 5 and column 1 give 35 + 1 -
      // 6 + 1 = 31. Results below 1 or above `count` are the empty cells.
      const day = week * DAYS_OF_WEEK + weekday - lead + 1;
      return day >= 1 && day <= count ? new Date(year, index, day) : undefined;
    }),
  );
}

function MonthButton({
  label,
  icon,
  onPress,
  disabled,
}: {
  label: string;
  icon: string;
  onPress: () => void;
  disabled?: boolean;
}) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      className={cx('size-[44px] items-center justify-center', disabled && 'opacity-30')}
    >
      <Icon name={icon} size="sm" color="fg-default" decorative />
    </Pressable>
  );
}

export function Calendar({ date, onPick, blockBefore }: CalendarProps) {
  // Read once: a later change of `date` moves the highlight but not the month on show. Holding the
  // first of the month also makes the test for "Next month" work: on March 10, April 1 is still to
  // come, so the button is disabled.
  const [month, setMonth] = useState(() => startOfMonth(date));
  const [today] = useState(() => new Date(platformNow()));
  // Cells stand for midnight, so today's cell is not later than the current time and can be
  // picked. `blockBefore` is cut back to midnight for the same reason: left at 14:30, it would
  // block its own day.
  const isBlocked = (day: Date) => day > today || (blockBefore !== undefined && day < startOfDay(blockBefore));

  return (
    <View>
      <View className="flex-row items-center justify-between">
        <MonthButton
          label="Previous month"
          icon="icon_ui_chevron_left"
          onPress={() => setMonth(addMonths(month, -1))}
        />
        <Body size="md-bold" role="heading" aria-live="polite">
          {monthName.format(month)}
        </Body>
        <MonthButton
          label="Next month"
          icon="icon_ui_chevron_right"
          disabled={addMonths(month, 1) > today}
          onPress={() => setMonth(addMonths(month, 1))}
        />
      </View>
      <View className="flex-row" aria-hidden>
        {WEEKDAYS.map((name) => (
          <Body key={name} size="xs" color="fg-moderate" className="flex-1 py-2xs text-center">
            {name}
          </Body>
        ))}
      </View>
      {weeksOf(month).map((week, row) => (
        <View key={row} className="flex-row">
          {week.map((day, weekday) => {
            // A filler of the same size keeps the days of the first week under their own weekday.
            if (!day) return <View key={weekday} className="aspect-square flex-1" />;
            const isPicked = isSameDay(day, date);
            const blocked = isBlocked(day);
            return (
              <Pressable
                key={weekday}
                accessibilityRole="button"
                accessibilityLabel={dayName.format(day)}
                aria-pressed={isPicked}
                disabled={blocked}
                onPress={() => onPick(day)}
                className={cx(
                  'aspect-square flex-1 items-center justify-center rounded-[20px]',
                  isPicked && 'bg-bg-primary',
                )}
              >
                <Body size="md" color={isPicked ? 'fg-inverse' : blocked ? 'fg-minimal' : 'fg-default'}>
                  {day.getDate()}
                </Body>
              </Pressable>
            );
          })}
        </View>
      ))}
    </View>
  );
}
