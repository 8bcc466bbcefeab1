import { getSlipSymbol } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Input, type InputHandle } from '@varantis/ui/Input';
import { Heading } from '@varantis/ui/Typography';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { amountClasses, isLongAmount } from './amountClasses';
import type { AmountEntryProps } from './types';
import { formatWagerDisplay } from './wagerDisplay';

/** A text box, also beside the numpad: it takes a keyboard's keys, a pasted amount and the Tab key. */
export function AmountEntry(props: AmountEntryProps) {
  const { label, value, betName, isActive, disabled, hasNumpad, onFocus, onBlur, onChange, testID, placeholder } =
    props;
  const [isFocused, setIsFocused] = useState(false);
  const entry = useRef<InputHandle>(null);
  useEffect(() => {
    // The numpad was put away. With the focus still here, the next press would not bring it back.
    if (hasNumpad && !isActive) entry.current?.blur();
  }, [hasNumpad, isActive]);
  // The Tab key selects all of "12.50", to be typed over. Drawn anew as "12.5" it would only be added to.
  const selected = useRef<HTMLInputElement>(null);
  useLayoutEffect(() => {
    selected.current?.select();
    selected.current = null;
  }, [isFocused]);
  const symbol = useValue(getSlipSymbol);
  const shown = value && formatWagerDisplay(value, '', isFocused || isActive);
  const { frame, amount } = amountClasses({ isActive, isLong: isLongAmount(symbol + shown) });
  /** The symbol looks like a part of the text box, and is pressed like one. */
  const pressSymbol = {
    onMouseDown: (event: { preventDefault: () => void }) => {
      event.preventDefault();
      if (!disabled) entry.current?.focus();
    },
  };
  return (
    <Input
      ref={entry}
      type="currency-input"
      inputMode={hasNumpad ? 'none' : 'decimal'}
      value={shown}
      placeholder={placeholder ?? '0'}
      leadingIconStart={
        placeholder === undefined ? (
          <View aria-hidden {...pressSymbol}>
            <Heading className={amount()} color={value ? 'fg-default' : 'fg-subtle'}>
              {symbol}
            </Heading>
          </View>
        ) : null
      }
      accessibilityLabel={`${label}, ${betName}`}
      testID={testID && `${testID}-field`}
      disabled={disabled}
      className={frame()}
      entryClassName={amount()}
      autoComplete="off"
      // Enter ends no entry: a keyboard's player would be thrown back to the top of the page.
      submitBehavior="submit"
      blurOnSubmit={false}
      onChange={onChange}
      onFocus={({ target }) => {
        const field = target as unknown as HTMLInputElement;
        const isAllSelected = field.selectionStart === 0 && field.selectionEnd === field.value.length;
        selected.current = isAllSelected ? field : null;
        setIsFocused(true);
        onFocus?.();
      }}
      onBlur={() => {
        setIsFocused(false);
        onBlur?.();
      }}
    />
  );
}
