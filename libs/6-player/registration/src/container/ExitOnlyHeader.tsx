/*
 * Lays a back button and an exit button over the top edge of whatever contains it. It keeps no
 * state: the caller says whether this is the first step and what each press does. The row is
 * positioned absolutely, so it takes no room in the layout, and touches that miss both buttons
 * reach the content below.
 */
import { useInsets } from '@varantis/ui/Layer';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useThemeVar } from '@varantis/ui/theme';
import { Pressable } from '@varantis/ui/Pressable';
import { View } from 'react-native';
import { LeftCircleSvg, XCircleSvg } from './headerIcons';

export interface ExitOnlyHeaderProps {
  /**
   * Leaves out the back button; the way out stays.
   */
  isFirst: boolean;
  onBack: () => void;
  onExit: () => void;
}

/**
 * The left slot keeps this width even when it is empty, so the middle does not shift on the first
 * step.
 */
const SLOT = 40;
/** The icons are small: this makes them as easy to hit as any button. */
const HIT_SLOP = 10;

/** The way back and the way out, over the top of a step. */
export function ExitOnlyHeader({ isFirst, onBack, onExit }: ExitOnlyHeaderProps) {
  const isDesktop = useIsDesktopWeb();
  // Added to the fixed padding: an inset of 40 puts the icons 52 from the top on a narrow layout
  // and 64 on a desktop.
  const { top } = useInsets();
  const color = useThemeVar('--color-fg-moderate');
  const background = useThemeVar('--color-bg-default');
  return (
    <View
      className="absolute inset-x-0 top-0 z-10 flex-row"
      style={{
        pointerEvents: 'box-none',
        paddingTop: top + (isDesktop ? 24 : 12),
        paddingHorizontal: isDesktop ? 24 : 16,
      }}
    >
      <View style={{ width: SLOT }} className="items-start">
        {!isFirst && (
          <Pressable
            testID="reg-back"
            accessibilityRole="button"
            accessibilityLabel="Go back"
            hitSlop={HIT_SLOP}
            onPress={onBack}
          >
            <LeftCircleSvg color={color} background={background} />
          </Pressable>
        )}
      </View>
      <View className="flex-1" style={{ pointerEvents: 'none' }} />
      <View style={{ width: SLOT }} className="items-end">
        <Pressable
          testID="reg-exit"
          accessibilityRole="button"
          accessibilityLabel="Exit registration"
          hitSlop={HIT_SLOP}
          onPress={onExit}
        >
          <XCircleSvg color={color} background={background} />
        </Pressable>
      </View>
    </View>
  );
}
