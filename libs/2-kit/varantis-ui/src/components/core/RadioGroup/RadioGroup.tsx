import type { KeyboardEvent, ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { ListRow, type ListRowProps } from '../ListRow/ListRow';
import { Pressable } from '../Pressable/Pressable';

interface RadioOption<Value> {
  value: Value;
  label: string;
  /** Spoken in place of the label. */
  accessibilityLabel?: string;
  disabled?: boolean;
}

export interface RadioGroupProps<Value> {
  options: readonly RadioOption<Value>[];
  value: Value | undefined;
  /** Called for the checked row too. The arrow keys call it, so it should not leave the screen. */
  onChange: (value: Value) => void;
  accessibilityLabel?: string;
  /** The look of every row. */
  rowProps?: Pick<ListRowProps, 'labelProps' | 'tick' | 'showDivider' | 'className'>;
  /** Draws an option as something other than a row; the group keeps its role and its keys. */
  renderOption?: (option: RadioOption<Value>, checked: boolean) => ReactNode;
  className?: string;
  testID?: string;
}

const STEPS: Record<string, number | undefined> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

function moveWithArrows(event: KeyboardEvent<HTMLElement>) {
  const step = STEPS[event.key];
  // With Alt or Command the arrows are the browser's back and forward.
  if (!step || event.altKey || event.metaKey || event.ctrlKey) return;
  event.preventDefault();
  const radios = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])')];
  const next = radios.at((radios.indexOf(event.target as HTMLElement) + step) % radios.length);
  next?.focus();
  next?.click();
}

const isWeb = Platform.OS === 'web';
const keys = isWeb ? { onKeyDown: moveWithArrows } : {};

/** One choice out of several. It is one tab stop: the arrows move the choice, and Space makes it. */
export function RadioGroup<Value extends string | number>(props: RadioGroupProps<Value>) {
  const { options, value, onChange, rowProps, renderOption, ...rest } = props;
  const enabled = options.filter((option) => !option.disabled);
  const tabStop = enabled.find((option) => option.value === value) ?? enabled[0];
  return (
    <View role="radiogroup" {...keys} {...rest}>
      {options.map((option) => {
        const checked = option.value === value;
        const radio = {
          role: 'radio',
          'aria-checked': checked,
          accessibilityLabel: option.accessibilityLabel ?? option.label,
          disabled: option.disabled,
          // On Android -1 would take the row from a keyboard altogether, and the arrows are the system's.
          tabIndex: isWeb && option !== tabStop ? -1 : undefined,
          onPress: () => onChange(option.value),
        } as const;
        return renderOption ? (
          <Pressable key={option.value} className="vui-focus-inset" {...radio}>
            {renderOption(option, checked)}
          </Pressable>
        ) : (
          <ListRow key={option.value} label={option.label} {...rowProps} {...radio} />
        );
      })}
    </View>
  );
}
