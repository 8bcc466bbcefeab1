/*
 * Draws a day and its time as two small cells, side by side or stacked. The text goes through
 * formatDate once, and its `isValid` decides for both cells whether they hold a label or a short
 * line. Props that aren't about the date are passed to the style table.
 */
import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import type { VariantProps } from '../../../styling/tv';
import { Body } from '../Typography/Typography';
import { formatDate } from './formatDate';

/**
 * The day cell carries the line between the two cells: on its right when horizontal, below it when
 * vertical. The outlined variant fills that cell instead.
 */
export const dateDetailsStyles = tv({
  slots: {
    wrapper: 'h-4 items-center self-start',
    daySlot: 'px-1 text-center',
    timeSlot: 'whitespace-nowrap px-1 text-center',
    empty: 'my-1 h-px w-6 border-0 bg-fg-moderate',
  },
  variants: {
    orientation: { horizontal: { wrapper: 'flex-row' }, vertical: { wrapper: 'h-auto flex-col' } },
    variant: {
      divider: { wrapper: 'rounded-sm border border-neutrals-transparent' },
      outlined: { wrapper: 'rounded-sm border border-solid border-fg-moderate', daySlot: 'bg-fg-moderate' },
      simple: { wrapper: 'rounded-sm' },
    },
    mode: { light: {}, dark: {} },
  },
  compoundVariants: [
    { variant: 'divider', orientation: 'horizontal', class: { daySlot: 'border-r border-fg-moderate' } },
    { variant: 'divider', orientation: 'vertical', class: { daySlot: 'border-b border-fg-moderate' } },
  ],
  defaultVariants: { orientation: 'horizontal', variant: 'divider' },
});

interface DateDetailsProps extends VariantProps<typeof dateDetailsStyles> {
  date?: string;
  /**
   * Writes Yesterday, Today or Tomorrow where one fits; other days keep weekday and date.
   */
  asRelative?: boolean;
  /**
   * Cuts names to three letters, so "Thursday, September 10" reads "Thu, Sep 10". It is on by
   * default here, but off in formatDate.
   */
  shortDateNames?: boolean;
}

/** A day with its time; a short line stands in for a date that can't be read. */
export const DateDetails = ({ date = '', asRelative, shortDateNames = true, ...variants }: DateDetailsProps) => {
  const styles = dateDetailsStyles(variants);
  const { dateLabel, timeLabel, isValid } = formatDate(date, asRelative, shortDateNames);
  // The outlined day cell is filled with fg-moderate, on which text of that same colour would
  // vanish.
  const dayColor = variants.variant === 'outlined' ? 'fg-inverse' : 'fg-moderate';
  return (
    <View className={styles.wrapper()}>
      <View className={styles.daySlot()}>
        {isValid ? (
          <Body size="xs" color={dayColor}>
            {dateLabel}
          </Body>
        ) : (
          <View className={styles.empty()} />
        )}
      </View>
      <View className={styles.timeSlot()}>
        {isValid ? (
          <Body size="xs" numberOfLines={1}>
            {timeLabel}
          </Body>
        ) : (
          <View className={styles.empty()} />
        )}
      </View>
    </View>
  );
};
