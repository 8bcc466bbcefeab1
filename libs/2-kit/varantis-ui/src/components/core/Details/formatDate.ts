import { middayOf, platformNow } from '@varantis/platform';

interface FormattedDate {
  dateLabel: string;
  timeLabel: string;
  isValid: boolean;
}

const dayMs = 24 * 60 * 60 * 1000;
const relativeNames: Record<number, string> = { [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' };

// Written out: the first `Intl` format of a run loads the locale's data, which the home page would wait for.
const weekdays = 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');
const months = 'January February March April May June July August September October November December'.split(' ');

/** Labels of a date and its time, in the device's time zone. A view hands in `useToday()`, to follow the days. */
export const formatDate = (
  text: string,
  asRelative = false,
  shortNames = false,
  today = middayOf(platformNow()),
): FormattedDate => {
  const date = new Date(text);
  if (!text || Number.isNaN(date.getTime())) return { dateLabel: '', timeLabel: '', isValid: false };
  const days = Math.round((middayOf(date.getTime()) - today) / dayMs);
  const [weekday, month] = [weekdays[date.getDay()]!, months[date.getMonth()]!].map((name) =>
    shortNames ? name.slice(0, 3) : name,
  );
  const hours = date.getHours();
  return {
    dateLabel: (asRelative && relativeNames[days]) || `${weekday}, ${month} ${date.getDate()}`,
    timeLabel: `${hours % 12 || 12}:${String(date.getMinutes()).padStart(2, '0')} ${hours < 12 ? 'AM' : 'PM'}`,
    isValid: true,
  };
};
