import type { NumpadInputEvent } from '@varantis/betslip-data/math';
import { getSlipSymbol } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface NumpadProps {
  onInput: (input: NumpadInputEvent) => void;
  /** Stands above the keys. */
  toolbar?: ReactNode;
  /** Credits are whole. */
  hasPeriod?: boolean;
  /** The stake is fixed, as a free bet's is. */
  disabled?: boolean;
  /** It stands beside the bet in half the width. The keys come first, since the rest may have to be scrolled to. */
  isBesideBet?: boolean;
}

interface Key {
  label: string;
  name?: string;
  input: NumpadInputEvent;
}

const digit = (value: number): Key => ({ label: String(value), input: { type: 'digit', value } });

const period: Key = { label: '.', name: 'Decimal point', input: { type: 'period' } };
const backspace: Key = { label: '', name: 'Delete', input: { type: 'delete' } };

const ROWS: readonly (readonly Key[])[] = [
  [digit(1), digit(2), digit(3)],
  [digit(4), digit(5), digit(6)],
  [digit(7), digit(8), digit(9)],
  [period, digit(0), backspace],
];
/** In the order of a keyboard's row of digits. */
const LOW_ROWS: typeof ROWS = [
  [1, 2, 3, 4, 5, 6].map(digit),
  [digit(7), digit(8), digit(9), digit(0), period, backspace],
];

const ONE_ROW: typeof ROWS = [LOW_ROWS.flat()];

/** A browser would otherwise take the focus, and its caret, out of the field that is typed into. */
const keepFocus = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

interface QuickAddButtonsProps {
  amounts: readonly number[];
  onPress: (amount: number) => void;
  disabled?: boolean;
}

export function QuickAddButtons({ amounts, onPress, disabled }: QuickAddButtonsProps) {
  const symbol = useValue(getSlipSymbol);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      className="flex-1"
      contentContainerClassName="gap-2xs"
    >
      {amounts.map((amount) => (
        <Pressable
          key={amount}
          role="button"
          aria-label={`Add ${amount} dollars`}
          disabled={disabled}
          className="h-9 min-w-13 items-center justify-center rounded-full bg-bg-layer-two px-sm active:bg-bg-primary-minimal disabled:opacity-30"
          hitSlop={{ top: 4, bottom: 4 }}
          onPress={() => onPress(amount)}
        >
          <Body size="sm-bold" className="tabular-nums">{`+${symbol}${amount}`}</Body>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/** Below it, as on a small phone or with a browser's large text, four rows would push the bet itself out of sight. */
const LOW_WINDOW = 680;
/** A phone turned sideways, or a browser at 200 %. */
export const FLAT_WINDOW = { width: 560, height: 480 };

export function Numpad({ onInput, toolbar, hasPeriod = true, disabled = false, isBesideBet = false }: NumpadProps) {
  const { top, bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const height = window.height - top - bottom;
  const isFlat = height < FLAT_WINDOW.height && window.width >= FLAT_WINDOW.width;
  const lowRows = isFlat && !isBesideBet ? ONE_ROW : LOW_ROWS;
  return (
    <View className="gap-2xs" {...keepFocus}>
      {isBesideBet ? null : toolbar}
      {(height < LOW_WINDOW ? lowRows : ROWS).map((row) => (
        <View key={row[0]?.label} className="flex-row gap-2xs">
          {row.map(({ label, name, input }) => {
            const isOff = disabled || (input.type === 'period' && !hasPeriod);
            return (
              <Pressable
                key={input.type + label}
                role="button"
                aria-label={name ?? label}
                disabled={isOff}
                className={cx(
                  'flex-1 items-center justify-center rounded-md bg-bg-layer-two active:bg-bg-primary-minimal disabled:opacity-30',
                  isBesideBet ? 'h-10' : 'h-12',
                )}
                onPress={() => onInput(input)}
              >
                {label ? (
                  <Heading size="lg" className="tabular-nums">
                    {label}
                  </Heading>
                ) : (
                  <Icon name="icon_ui_backspace" size="md" color="fg-default" decorative />
                )}
              </Pressable>
            );
          })}
        </View>
      ))}
      {isBesideBet ? toolbar : null}
    </View>
  );
}
