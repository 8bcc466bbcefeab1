/*
 * Draws the selection's name followed by its line in one of three forms: a button that opens the
 * choice of lines, plain text, or struck through beside the teaser's line. The row wraps, so a
 * long name can push the line below it.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { lineText } from './lineText';

interface SelectionLineProps {
  name: string;
  line?: number | null;
  selectionType?: string | null;
  /** Opens the choice of lines. */
  onLinePress?: () => void;
  injuryProtectionEligible?: boolean;
  /** What a teaser makes of the line. */
  adjustedLine?: number;
  testID?: string;
}

/** What is bet on: "Ravens -3.5". */
export function SelectionLine(props: SelectionLineProps) {
  const { name, line, selectionType, onLinePress, injuryProtectionEligible, adjustedLine, testID } = props;
  // A loose comparison catches both null and undefined but lets a line of 0 through.
  const text = line == null ? undefined : lineText(line, selectionType);
  const adjusted = adjustedLine === undefined ? undefined : lineText(adjustedLine, selectionType);
  return (
    <View className="flex-row flex-wrap items-center gap-x-2xs" testID={testID}>
      <Body size="md-bold" className="shrink">
        {name}
      </Body>
      {text && onLinePress ? (
        <Pressable
          role="button"
          aria-label={`Line ${text}. Buy points`}
          hitSlop={{ top: 10, bottom: 10, left: 4, right: 12 }}
          className="flex-row items-center rounded-sm bg-bg-primary-minimal px-2xs active:opacity-60"
          onPress={onLinePress}
        >
          <Body size="md-bold" color="fg-primary" className="tabular-nums">
            {text}
          </Body>
          <Icon name="icon_ui_chevron_down" size="xs" color="fg-primary" decorative />
        </Pressable>
      ) : null}
      {text && !onLinePress ? (
        <Body
          size="md-bold"
          color={adjusted ? 'fg-subtle' : 'fg-default'}
          className={adjusted ? 'tabular-nums line-through' : 'tabular-nums'}
        >
          {text}
        </Body>
      ) : null}
      {adjusted ? (
        <Body size="md-bold" color="fg-primary" className="tabular-nums">
          {adjusted}
        </Body>
      ) : null}
      {injuryProtectionEligible ? (
        <Icon name="icon_ui_injury_protection" size="sm" color="fg-primary" alt="Injury protection" />
      ) : null}
    </View>
  );
}
