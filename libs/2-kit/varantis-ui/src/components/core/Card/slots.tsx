/*
 * Renders the four parts that a caller can place among a card's children. Each is a box with its
 * own class and side padding, and the header turns into a button once it has a press handler. The
 * loop at the end marks the components, and `sortCardSlots` recognises them by that mark before it
 * clones the card's state into them.
 */
import { View } from 'react-native';
import type { PressableProps } from 'react-native';
import { Pressable } from '../Pressable/Pressable';
import type { CardSlotProps } from './types';

// The card hands its state to whatever stands in a slot; a plain view must not pass it on.
interface HandedDown {
  isOpen?: boolean;
  collapsible?: boolean;
  details?: unknown;
  bg?: unknown;
}

/**
 * Drops false, undefined and empty strings, so `join('a', false, '')` gives `a` without stray
 * spaces.
 */
const join = (...classes: (string | false | undefined)[]) => classes.filter(Boolean).join(' ');

interface CardHeaderProps extends CardSlotProps, HandedDown {
  onClick?: PressableProps['onPress'];
  onPress?: PressableProps['onPress'];
}

export const CardHeader = ({
  noPad,
  className = '',
  onClick,
  onPress,
  isOpen,
  collapsible,
  details,
  bg,
  ...rest
}: CardHeaderProps) => {
  const classes = join('vui__card-header', !noPad && 'px-4 py-3', className);
  // The card sets both props to the same toggle; used alone, the header accepts either, and
  // `onClick` wins.
  const handlePress = onClick ?? onPress;
  // Without a handler there must be no button role, or a screen reader would offer a press that
  // does nothing.
  if (!handlePress) return <View {...rest} className={classes} />;
  return (
    <Pressable
      {...(rest as PressableProps)}
      accessibilityRole="button"
      aria-expanded={collapsible ? isOpen : undefined}
      onPress={handlePress}
      className={classes}
    />
  );
};

export const CardSubHeader = ({ className = '', noPad = false, ...rest }: CardSlotProps) => (
  <View {...rest} className={join('vui__card-subheader', !noPad && 'px-4', className)} />
);

export const CardPreFooter = ({ className = '', noPad = false, ...rest }: CardSlotProps) => (
  <View {...rest} className={join('vui__card-prefooter', !noPad && 'px-4', className)} />
);

/** Keeps its side padding in a card without padding, unlike the other parts. */
export const CardFooter = ({ isOpen, noPad: _noPad, className = '', ...rest }: CardSlotProps & HandedDown) => (
  <View {...rest} className={join('vui__card-footer px-4', isOpen === false && 'pb-3', className)} />
);

/**
 * The keys become the marks, so they have to equal the case labels in `sortCardSlots`; a renamed
 * key would send its part into the body.
 */
const slots = { CardHeader, CardSubHeader, CardPreFooter, CardFooter };
for (const [name, component] of Object.entries(slots)) {
  Object.assign(component, { displayName: name, __cardSlot: name });
}
