export interface FormattedDate {
  dateLabel: string;
  timeLabel: string;
  isValid: boolean;
}

const dayMs = 24 * 60 * 60 * 1000;
const relativeNames: Record<number, string> = { [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' };

// Midday: a day with a change of the clock is an hour shorter or longer.
const middayOf = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12).getTime();

/** Labels of a date and its time, in the device's time zone. */
export const formatDate = (text: string, asRelative = false, shortNames = false): FormattedDate => {
  const date = new Date(text);
  if (!text || Number.isNaN(date.getTime())) return { dateLabel: '', timeLabel: '', isValid: false };
  const length = shortNames ? 'short' : 'long';
  const days = Math.round((middayOf(date) - middayOf(new Date())) / dayMs);
  const dateLabel =
    (asRelative && relativeNames[days]) ||
    date.toLocaleDateString('en-US', { weekday: length, month: length, day: 'numeric' });
  return {
    dateLabel,
    timeLabel: date.toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' }),
    isValid: true,
  };
};
