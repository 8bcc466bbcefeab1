/*
 * Draws the balance button from what useDepositButton derives: classes, label, format and whether
 * there is a balance. With a balance it shows an animated number, otherwise a plain text. The
 * number is fed from the original props, not from the derived ones.
 */
import { View } from 'react-native';
import { haptic } from '../../../haptics/haptic';
import { AnimatedNumber } from '../AnimatedNumber/AnimatedNumber';
import { Pressable } from '../Pressable/Pressable';
import { Body } from '../Typography/Typography';
import { DepositIcon } from './DepositIcon';
import { type DepositButtonProps, useDepositButton } from './useDepositButton';

/** The header's pill: the player's balance, and the way to a deposit. */
export function DepositButton(props: DepositButtonProps) {
  // onPress is the handler the hook settled on, so props.onPress must not be called directly.
  const { variant, disabled, onPress, className, testID, ...derived } = useDepositButton(props)._props;
  const { _hasBalance, _format, _displayText, _accessibilityLabel, _classes } = derived;
  // Disabled comes first, so a disabled ghost button is subtle rather than white.
  const color = disabled ? 'fg-subtle' : variant === 'ghost' ? 'fg-global-white' : 'fg-default';
  const handlePress = () => {
    // The haptic comes before the handler and also runs when there is none.
    haptic('light');
    onPress?.();
  };
  return (
    <Pressable
      className={`${_classes.wrapper()} ${className}`.trim()}
      disabled={disabled}
      testID={testID}
      role="button"
      aria-label={_accessibilityLabel}
      hitSlop={10}
      onPress={handlePress}
    >
      <View className={_classes.icon()}>
        <DepositIcon variant={variant} disabled={disabled} />
      </View>
      {_hasBalance ? (
        <AnimatedNumber
          value={props.balance}
          format={_format}
          duration={250}
          animated={props.animateBalance !== false}
          variant="body"
          size="xs-bold"
          color={color}
          upColor="#34D399"
        />
      ) : (
        <Body size="xs-bold" color={color}>
          {_displayText}
        </Body>
      )}
    </Pressable>
  );
}
