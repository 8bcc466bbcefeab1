/*
 * Keeps the switch's state and prepares everything its parts draw from. The owner's `selected`
 * flows into an observable, a press may change that observable directly, and the value read from
 * it decides classes, colours, accessibility and the knob's place. `onToggle` is called either
 * from the press or from the effect that watches the value, depending on the mode, so that one
 * change is not told twice.
 */
import { useObservable, useValue } from '@varantis/state';
import { useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { useAccessibility } from '../../../hooks/useAccessibility';
import { useAnimation } from '../../../hooks/useAnimation';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { randomIdString } from '../../../utilities/randomIdString';
import { customStyles, knobOffset } from './toggleRules';
import { ToggleStyles } from './toggleStyles';
import type { ToggleProps } from './types';

export function useToggle(props: ToggleProps) {
  const {
    selected: wanted = false,
    size = 'lg',
    shape = 'round',
    type = 'primary',
    icon,
    disabled = false,
    customColors,
    accessibilityLabel = 'Toggle',
    showAnimation = true,
    className,
    controlled = false,
    disableToggleOnSelected = false,
    onToggle,
    testID,
  } = props;
  // Made once and kept over redraws; on the web it ties the label to its checkbox.
  const [generatedId] = useState(() => `vui__toggle-id-${randomIdString()}`);
  const id = props.id ?? generatedId;
  const isPending = type === 'pending';
  const isRestricted = type === 'restricted';
  const isBlocked = disabled || isPending || isRestricted;
  // Disabled overrides the type's look, so a disabled alert switch is drawn as disabled.
  const styleType = disabled ? ('disabled' as const) : type;
  const tellsPresses = controlled || disableToggleOnSelected;

  const selected$ = useObservable(wanted);
  const selected = useValue(selected$);

  // While disabled or pending it keeps what it showed, and takes the owner's value again afterwards.
  useEffect(() => {
    if (!disabled && !isPending) selected$.set(wanted);
  }, [wanted, disabled, isPending, selected$]);

  // Starts at the first value, so mounting tells nothing. It is updated even when presses do the
  // telling; otherwise a later change of mode would report an old change.
  const reported = useRef(selected);
  useEffect(() => {
    if (reported.current === selected) return;
    reported.current = selected;
    if (!tellsPresses) onToggle?.({ id, selected });
  }, [selected, tellsPresses, onToggle, id]);

  const handlePress = () => {
    if (isBlocked) return;
    // Reads the current value, not the one from the last drawing. From off, a press wants true.
    const next = !selected$.peek();
    // A controlled switch stays put until its owner passes the new value.
    if (!controlled) selected$.set(next);
    if (tellsPresses) onToggle?.({ id, selected: next });
  };

  const offset = knobOffset(size, isPending, selected);
  // Kept from the first drawing, so the animation's starting point does not move along with the
  // state.
  const [initialOffset] = useState(offset);
  const knobAnimation = useAnimation({
    initial: { x: initialOffset },
    animate: { x: offset },
    transition: { duration: showAnimation ? 200 : 0, easing: 'ease-in-out' },
    autoPlay: false,
  });
  const startedOffset = useRef(offset);
  // Without a dependency list it runs after each drawing, when the animation has been given the
  // new target, and starts only if the offset changed, as from 0 to 24.
  useEffect(() => {
    if (startedOffset.current === offset) return;
    startedOffset.current = offset;
    knobAnimation.start();
  });

  const resolveColor = useResolveRawColor();
  return {
    $state: { selected: selected$ },
    _props: {
      id,
      testID,
      size,
      shape,
      icon,
      disabled,
      className,
      showAnimation,
      selected,
      isPending,
      isRestricted,
      styleType,
      knobAnimation,
      handlePress,
      _classes: ToggleStyles({
        size,
        shape,
        type: styleType,
        selected,
        showAnimation,
        _isWeb: Platform.OS === 'web',
      }),
      _custom: disabled ? {} : customStyles(customColors, selected, (color) => resolveColor(color)),
      accessibility: useAccessibility({
        role: 'switch',
        label: accessibilityLabel,
        checked: selected,
        disabled: disabled || undefined,
        focusable: !disabled,
      }),
    },
  };
}

/**
 * Derived from the hook, so a prop added there reaches the parts' types by itself.
 */
export type ToggleViewProps = ReturnType<typeof useToggle>['_props'];
