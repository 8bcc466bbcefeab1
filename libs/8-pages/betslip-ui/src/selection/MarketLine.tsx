/*
 * Names the market under a selection and, while another line is chosen, adds a button back to the
 * main line. The press is passed up to the caller, which does the reset. Both the button's visible
 * text and its spoken label come from one formatted line.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { lineText } from './lineText';

interface MainLineButtonProps {
  currentLine: number;
  selectionType?: string | null;
  onPress: () => void;
}

/** Takes a bought line back to the market's main line. */
function MainLineButton({ currentLine, selectionType, onPress }: MainLineButtonProps) {
  const text = lineText(currentLine, selectionType);
  return (
    <Pressable
      role="button"
      aria-label={`Use main line ${text}`}
      hitSlop={{ top: 12, bottom: 12, left: 4, right: 8 }}
      className="flex-row items-center gap-2xs border-l border-border-subtle pl-2xs active:opacity-60"
      onPress={onPress}
    >
      <Body size="xs" color="fg-focus" className="tabular-nums">{`Main Line: ${text}`}</Body>
      <Icon name="icon_ui_opposite_directions" size="xs" color="fg-focus" decorative />
    </Pressable>
  );
}

interface MarketLineProps {
  marketName?: string | null;
  /** Given while another line than this one is chosen. */
  mainLine?: number;
  selectionType?: string | null;
  onResetAltLine: () => void;
}

/**
 * Without a market name the whole row goes, including the reset button. The main line is compared
 * with undefined and not tested for truth, because 0 is a valid line and must still offer the way
 * back.
 */
export function MarketLine({ marketName, mainLine, selectionType, onResetAltLine }: MarketLineProps) {
  if (!marketName) return null;
  return (
    <View className="flex-row items-center gap-2xs">
      <Body size="xs" numberOfLines={1} className="shrink">
        {marketName}
      </Body>
      {mainLine === undefined ? null : (
        <MainLineButton currentLine={mainLine} selectionType={selectionType} onPress={onResetAltLine} />
      )}
    </View>
  );
}
