/*
 * Draws the game's large button in a frame that depends on the brand in the store. The label, the
 * handler and the disabled state come from the caller, and the label is also what screen readers
 * say.
 */
import { VOG_HIGHLIGHT_FIVE } from '@varantis/casino-ui/brand';
import { useValue } from '@varantis/state';
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { dominaraBuilder$ } from '../data/store';

interface CtaButtonProps {
  text: string;
  onPress: () => void;
  disabled?: boolean;
}

/** The one large button of each of the game's screens. */
export function CtaButton({ text, onPress, disabled }: CtaButtonProps) {
  const brand = useValue(dominaraBuilder$.brand);
  // Built once for both frames, so that they can't differ in behaviour.
  const button = (
    <Pressable
      role="button"
      accessibilityLabel={text}
      disabled={disabled}
      onPress={onPress}
      className={`h-12 w-full items-center justify-center rounded-full bg-fg-global-black active:opacity-80 ${disabled ? 'opacity-60' : ''}`}
    >
      <Body size="lg-bold" color="fg-global-white">
        {text}
      </Body>
    </Pressable>
  );
  // A brand that isn't known yet is null and gets the plain white border.
  return brand === 'vog' ? (
    <GradientBorder fluid colors={VOG_HIGHLIGHT_FIVE} direction="vertical" borderWidth={1} borderRadius={100}>
      {button}
    </GradientBorder>
  ) : (
    <View className="w-full rounded-full border border-fg-global-white">{button}</View>
  );
}
