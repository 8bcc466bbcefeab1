export type Period = 'AM' | 'PM';

interface PickedTime {
  hour: number;
  minute: number;
  period: Period;
}

const two = (part: number) => String(part).padStart(2, '0');

const hour24 = ({ hour, period }: PickedTime) => (hour % 12) + (period === 'PM' ? 12 : 0);

/**
 * The text of a picked time. A date and time is written in local time: in universal time a bet at
 * 9:05 PM would move to another hour, or to the next day.
 */
export const formatTimeValue = (type: string | undefined, date: Date, picked: PickedTime): string => {
  if (type !== 'datetime-local') return `${two(picked.hour)}:${two(picked.minute)} ${picked.period}`;
  const day = `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
  return `${day}T${two(hour24(picked))}:${two(picked.minute)}`;
};

const toPicked = (hours: number, minute: number): PickedTime => ({
  hour: hours % 12 || 12,
  minute,
  period: hours < 12 ? 'AM' : 'PM',
});

/** Reads a value back, "09:05 PM" as well as "21:05" or a date with its time; nothing when it is neither. */
export const parseTimeValue = (value?: string): PickedTime | undefined => {
  const [, hour = '', minute = '', period] =
    /(?:^|T)(\d{1,2}):(\d{2})(?::\d{2})?(?:\s*(AM|PM))?$/i.exec(value ?? '') ?? [];
  const hours = Number(hour);
  if (hour === '' || hours > 23 || Number(minute) > 59) return undefined;
  if (!period) return toPicked(hours, Number(minute));
  return { hour: hours % 12 || 12, minute: Number(minute), period: period.toUpperCase() as Period };
};

/** The day that a value names, else today. */
export const dayOfValue = (value: string | undefined, today: Date): Date => {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(value ?? '') ?? [];
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : today;
};
