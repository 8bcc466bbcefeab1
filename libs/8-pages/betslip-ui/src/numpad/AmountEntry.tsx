/*
 * Draws one amount of a bet as a pressable field that takes no text itself. The value and the
 * slip's symbol are split into the part already entered and the part still to come, with a
 * blinking cursor between them while the field is active and enabled. A press only reports the
 * focus through `onFocus`; the new value comes back through the props.
 */
import { getSlipSymbol } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { InputStyles } from '@varantis/ui/Input';
import { Pressable } from '@varantis/ui/Pressable';
import { Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { amountClasses, isLongAmount } from './amountClasses';
import type { AmountEntryProps } from './types';
import { formatWagerDisplay, splitWagerDisplay } from './wagerDisplay';

const blink = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: 500,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as const;

/**
 * Fades out in 500 ms and back in the next 500, without end. With reduced motion the style is
 * `false`, so the bar stands there fully visible.
 */
function Cursor() {
  const isStill = useReducedMotion();
  return <Animated.View className="h-4 w-0.5 bg-fg-focus" style={!isStill && blink} />;
}

/** A button, so that the system keyboard stays away: the numpad types, and the decimals to come stand greyed behind. */
export function AmountEntry(props: AmountEntryProps) {
  const { label, value, betName, isActive = false, disabled = false, onFocus, testID, placeholder } = props;
  const symbol = useValue(getSlipSymbol);
  const { entered, pending } = splitWagerDisplay(value, symbol);
  // Both parts share one row, so their lengths are added: 13 characters still get the large
  // heading, 14 the small one.
  const { frame, amount } = amountClasses({ isActive, isLong: isLongAmount(entered + pending) });
  return (
    <Pressable
      className={InputStyles({ disabled, isFocused: isActive }).wrapper({ class: frame() })}
      role="button"
      aria-label={`${label}, ${betName}`}
      accessibilityValue={{ text: formatWagerDisplay(value, symbol) }}
      aria-expanded={isActive}
      disabled={disabled}
      onPress={onFocus}
      testID={testID && `${testID}-field`}
    >
      <Heading className={amount()} color={value ? 'fg-default' : 'fg-subtle'}>
        {placeholder ?? entered}
      </Heading>
      {isActive && !disabled ? (
        <View className="pt-5">
          <Cursor />
        </View>
      ) : null}
      {pending ? (
        <Heading className={amount()} color="fg-subtle">
          {pending}
        </Heading>
      ) : null}
    </Pressable>
  );
}
