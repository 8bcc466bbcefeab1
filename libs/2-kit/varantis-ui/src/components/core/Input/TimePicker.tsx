/*
 * Three scrolling columns that together edit one time string. The value is parsed on each render,
 * and a pick in one column is joined with the current parts of the other two and sent to onChange
 * as a whole. No time is stored here, so the highlight moves only when the owner passes the new
 * value back.
 */
import { platformNow } from '@varantis/platform';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { RadioGroup } from '../RadioGroup/RadioGroup';
import { Body } from '../Typography/Typography';
import { dayOfValue, formatTimeValue, parseTimeValue } from './timeValue';
import type { Period } from './timeValue';

/**
 * Both the drawn height of an item and the step for scrolling: the position is calculated, not
 * measured, so items of another height would end up in the wrong place.
 */
const itemHeight = 36;
const hours = Array.from({ length: 12 }, (_, index) => index + 1);
const minutes = Array.from({ length: 60 }, (_, index) => index);
const periods: Period[] = ['AM', 'PM'];

const renderTimeItem = (item: number | string, isSelected: boolean, label: string) => (
  <View
    key={item}
    style={{ height: itemHeight }}
    className={`items-center justify-center rounded-md px-3 ${isSelected ? 'bg-fg-focus' : 'bg-transparent'}`}
  >
    <Body size={isSelected ? 'xs-bold' : 'xs'} color={isSelected ? 'fg-inverse' : 'fg-default'} className="text-center">
      {label}
    </Body>
  </View>
);

interface ColumnProps<T> {
  name: string;
  items: T[];
  selected: T;
  onSelect: (item: T) => void;
}

function Column<T extends number | string>({ name, items, selected, onSelect }: ColumnProps<T>) {
  const list = useRef<ScrollView>(null);
  // A ref and not state, since setting it needs no new render.
  const isPlaced = useRef(false);
  // Only once: a later pick must not pull the list from under the finger.
  const showSelected = () => {
    if (isPlaced.current) return;
    isPlaced.current = true;
    // Leaves two items above the selected one, which puts it near the middle of five. Minute 30
    // scrolls to 28 * 36 = 1008; minutes 0 to 2, or a value that is not in the list, stay at 0.
    list.current?.scrollTo({ y: Math.max(0, items.indexOf(selected) - 2) * itemHeight, animated: false });
  };
  // The content size is reported once the items have a height; before that there is nothing to
  // scroll.
  return (
    <ScrollView
      ref={list}
      onContentSizeChange={showSelected}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      className="flex-1"
    >
      <RadioGroup
        accessibilityLabel={name}
        options={items.map((value) => ({ value, label: String(value).padStart(2, '0') }))}
        value={selected}
        onChange={onSelect}
        renderOption={({ value, label }, checked) => renderTimeItem(value, checked, label)}
      />
    </ScrollView>
  );
}

interface TimePickerProps {
  type?: 'time' | 'datetime-local';
  value?: string;
  onChange?: (value: string) => void;
}

export const TimePicker = ({ type = 'time', value, onChange }: TimePickerProps) => {
  // A value that gives no time shows 12:00 PM without reporting it. A first pick of minute 5 then
  // sends 12:05 PM.
  const { hour, minute, period } = parseTimeValue(value) ?? { hour: 12, minute: 0, period: 'PM' as Period };
  // The clock is read at the pick, not at the render, so a picker left open does not pass on an
  // old date.
  const handleTimeChange = (nextHour: number, nextMinute: number, nextPeriod: Period) =>
    onChange?.(
      formatTimeValue(type, dayOfValue(value, new Date(platformNow())), {
        hour: nextHour,
        minute: nextMinute,
        period: nextPeriod,
      }),
    );
  return (
    <View
      style={{ height: itemHeight * 5 }}
      className="mt-1 w-full flex-row gap-1 rounded-md border border-fg-minimal bg-bg-default p-1"
    >
      <Column name="Hour" items={hours} selected={hour} onSelect={(next) => handleTimeChange(next, minute, period)} />
      <Column
        name="Minute"
        items={minutes}
        selected={minute}
        onSelect={(next) => handleTimeChange(hour, next, period)}
      />
      <Column
        name="AM or PM"
        items={periods}
        selected={period}
        onSelect={(next) => handleTimeChange(hour, minute, next)}
      />
    </View>
  );
};
