/*
 * Lets the player choose a date of birth through three selects that share one form value. On each
 * render that value is split into parts for display; on a choice the part is merged into the
 * current value and written back. On phones the focus then moves from month to day to year and on
 * to whatever follows the field.
 */
import { type FieldId, registrationFormState } from '@varantis/sign-up-journey/flow';
import { platformNow } from '@varantis/platform';
import { useValue } from '@varantis/state';
import type { InputHandle } from '@varantis/ui/Input';
import { Select, type SelectOption } from '@varantis/ui/Select';
import { useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { LEGAL_AGE } from '../validation/checks';
import { createDateKeeper, parseDate, type DatePart } from './dateParts';
import { errorIdOf, FieldBody } from './FieldBody';
import { setFieldValue } from './setFieldValue';
import { useScrollToField } from './useScrollToField';

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
/**
 * The highest age, in calendar years, that the list of years offers.
 */
const OLDEST = 130;

/**
 * Pads the stored value, so that 3 becomes "03", while the day's label stays "3".
 */
const twoDigits = (number: number) => String(number).padStart(2, '0');
const sameText = (text: string): SelectOption => ({ label: text, value: text });
/**
 * Read once when the module loads; the list of years is not rebuilt while the app runs.
 */
const thisYear = new Date(platformNow()).getFullYear();

/**
 * The lists are independent of each other: days run to 31 whatever the month. Years go from the
 * newest down; with a `LEGAL_AGE` of 21 there would be 110 entries, from `thisYear` - 21 to
 * `thisYear` - 130.
 */
const options: Record<DatePart, readonly SelectOption[]> = {
  month: MONTHS.map((label, index) => ({ label, value: twoDigits(index + 1) })),
  day: Array.from({ length: 31 }, (_, index) => ({ label: String(index + 1), value: twoDigits(index + 1) })),
  year: Array.from({ length: OLDEST - LEGAL_AGE + 1 }, (_, index) => sameText(String(thisYear - LEGAL_AGE - index))),
};

const PARTS = [
  { part: 'month', label: 'Month', autoComplete: 'bday-month', className: 'flex-[10]' },
  { part: 'day', label: 'Day', autoComplete: 'bday-day', className: 'flex-[6]' },
  { part: 'year', label: 'Year', autoComplete: 'bday-year', className: 'flex-[7]' },
] as const;

/** A date of birth, chosen in three parts. */
export function DateFieldDropdown({ title, id }: { title: string; id: FieldId }) {
  const value = useValue(registrationFormState.values[id]);
  const error = useValue(registrationFormState.errors[id]);
  const { fieldRef, inputRef, handleSubmitEditing } = useScrollToField(id);
  const day = useRef<InputHandle>(null);
  const year = useRef<InputHandle>(null);
  // The month takes the field's own `inputRef`, so focusing the field as a whole starts at the
  // first select.
  const refs = { month: inputRef, day, year };
  const parts = parseDate(value);
  // React calls `createDateKeeper` once, on mounting, and keeps what it returns, so each mounted
  // field has one keeper of its own across renders.
  const [withPart] = useState(createDateKeeper);

  // An empty choice does not get here, since `onSelect` checks for it first.
  function handleChange(part: DatePart, chosen: string) {
    // Read anew: autofill changes all three before the next render.
    setFieldValue(id, withPart(registrationFormState.values[id].peek(), part, chosen));
    // In a browser the arrow keys choose as they go, and the focus must not run away from them.
    if (Platform.OS === 'web') return;
    // The year is the last part, so only that one hands over to the next field.
    if (part === 'month') day.current?.focus();
    else if (part === 'day') year.current?.focus();
    else handleSubmitEditing();
  }

  return (
    <FieldBody
      ref={fieldRef}
      title={title}
      // The list of years ends there.
      subtitle={`You must be ${LEGAL_AGE} or older to play.`}
      error={error}
      id={id}
    >
      <View className="flex-row gap-xs">
        {PARTS.map(({ part, label, autoComplete, className }) => (
          <View key={part} className={className}>
            <Select
              ref={refs[part]}
              label={label}
              value={parts[part]}
              options={options[part]}
              hasError={Boolean(error)}
              autoComplete={autoComplete}
              aria-describedby={error && errorIdOf(id)}
              testID={`${id}-${part}`}
              onSelect={(chosen) => chosen && handleChange(part, chosen)}
            />
          </View>
        ))}
      </View>
    </FieldBody>
  );
}
