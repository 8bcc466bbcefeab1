/*
 * Shows the chosen label in a pressable field and offers the options in a half sheet. A press
 * gives the focus to a hidden text field and opens the sheet; a press on a row closes it and hands
 * the row's value to the owner. The choice itself lives with the owner, so the label changes only
 * when a new value comes back. Only the open and the focused state are kept here.
 */
import { useState } from 'react';
import { FlatList, TextInput, View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Icon } from '../Icon/Icon';
import { InputStyles } from '../Input/InputStyles';
import { useInputHandle } from '../Input/useInputHandle';
import { ListRow } from '../ListRow/ListRow';
import { Overlay } from '../Overlay/Overlay';
import { Pressable } from '../Pressable/Pressable';
import { Body } from '../Typography/Typography';
import type { SelectProps } from './types';

/**
 * Must agree with the h-[52px] class of the rows: the list works out offsets from this number
 * without measuring, so row 10 is taken to start at 520.
 */
const ROW_HEIGHT = 52;
/** Rows that stay visible above the chosen one. */
const ROWS_ABOVE = 2;

/** One choice from a list, which opens in a sheet. */
export function Select(props: SelectProps) {
  const { label, value, options, placeholder = label, allowEmpty = false, hasError, disabled = false, testID } = props;
  const [isOpen, setIsOpen] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  // A view can't take the focus from a text field, so that the keyboard would stay: this one can.
  const focusTarget = useInputHandle<TextInput>(props.ref);

  // An empty value counts as no choice even if an option carries it, and a value without an option
  // shows the placeholder as well.
  const shown = options.find((option) => option.value === value && value !== '');
  // The row for no choice comes first and bears the placeholder as its label; it moves every
  // option down by one.
  const rows = allowEmpty ? [{ label: placeholder, value: '' }, ...options] : options;
  // This is -1 when nothing matches, which the list below raises to 0. With the chosen row at 7
  // the list starts at row 5, so rows 5 and 6 stand above it; with row 1 it starts at 0.
  const chosenRow = rows.findIndex((option) => option.value === value);
  // An open sheet keeps the focused look, even when the hidden field has lost the focus to it.
  const classes = InputStyles({
    size: 'lg',
    isFocused: isFocused || isOpen,
    disabled,
    status: hasError ? 'negative' : undefined,
  });

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${label}: ${shown?.label ?? placeholder}`}
        accessibilityState={{ disabled, expanded: isOpen }}
        disabled={disabled}
        testID={testID}
        className={classes.wrapper()}
        onPress={() => {
          // The field raises no keyboard of its own, since showSoftInputOnFocus is off.
          focusTarget.current?.focus();
          setIsOpen(true);
        }}
      >
        <Body size="lg" color={shown ? 'fg-default' : 'fg-moderate'} className="flex-1" numberOfLines={1}>
          {shown?.label ?? placeholder}
        </Body>
        <Icon name="icon_ui_chevron_down" size={16} color="fg-moderate" decorative />
        <TextInput
          ref={focusTarget}
          testID={testID && `${testID}-hidden`}
          showSoftInputOnFocus={false}
          caretHidden
          accessible={false}
          importantForAccessibility="no-hide-descendants"
          // Android gives the focus to nothing without a size.
          className="absolute size-px opacity-0"
          onFocus={() => {
            setIsFocused(true);
            props.onFocus?.();
          }}
          onBlur={() => {
            setIsFocused(false);
            props.onBlur?.();
          }}
        />
      </Pressable>
      <Overlay open={isOpen} type="half-sheet" scrollable={false} onOpenChange={setIsOpen} content={{ title: label }}>
        <View className="shrink">
          <FlatList
            data={rows}
            keyExtractor={(option) => option.value}
            getItemLayout={(_data, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
            initialScrollIndex={Math.max(0, chosenRow - ROWS_ABOVE)}
            renderItem={({ item }) => (
              <ListRow
                label={item.label}
                selected={item.value === value}
                testID={testID && `${testID}-option-${item.value}`}
                labelProps={{ size: 'lg', color: item.value === value ? 'fg-default' : 'fg-moderate' }}
                className={cx('h-[52px] px-lg', item.value === value && 'bg-bg-layer-two')}
                onPress={() => {
                  // Pressing the row that is already chosen closes the sheet too, and reports the
                  // same value again.
                  setIsOpen(false);
                  props.onSelect(item.value);
                }}
              />
            )}
          />
        </View>
      </Overlay>
    </>
  );
}
