import { Platform, View, type ViewStyle } from 'react-native';
import { Callout } from '../Callout/Callout';
import { Pressable } from '../Pressable/Pressable';
import { tooltipStyles } from './tooltipStyles';
import { type TooltipProps, useTooltip } from './useTooltip';

// Left to itself the bubble would be no wider than its anchor. Only a browser can size it by its text.
const bubbleWidth = Platform.select<ViewStyle>({
  web: { width: 'max-content' as never, maxWidth: 280 },
  default: { width: 240 },
});

/** Opens a bubble beside its anchor; the anchor's own controls take no touches. */
export function Tooltip(props: TooltipProps) {
  const { isOpen, placement, children, calloutProps, handleToggle } = useTooltip(props);
  const classes = tooltipStyles({ placement });
  return (
    <View className={classes.wrapper({ className: isOpen ? 'z-50' : '' })}>
      <Pressable role="button" aria-expanded={isOpen} onPress={handleToggle}>
        <View style={{ pointerEvents: 'box-only' }}>{children}</View>
      </Pressable>
      {isOpen && (
        <View className={classes.calloutWrapper()} style={bubbleWidth}>
          <Callout {...calloutProps} />
        </View>
      )}
    </View>
  );
}
