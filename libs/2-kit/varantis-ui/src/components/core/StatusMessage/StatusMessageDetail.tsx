/*
 * Draws one requirement as a row with an icon and a label, both coloured by its state.
 */
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Body } from '../Typography/Typography';
import type { FieldSize } from '../Label/types';
import { StatusMessageDetailStyles } from './StatusMessageStyles';
import {
  detailAccessibilityLabel,
  detailStateIconMap,
  resolveDetailIconColor,
  resolveDetailTextColorClass,
} from './detailStates';
import type { DetailState } from './detailStates';

export interface StatusMessageDetailProps {
  label: string;
  state?: DetailState;
  size?: FieldSize;
}

/**
 * The row is a single element for a screen reader, and its label carries the state in words, such
 * as "A digit — not met". The icon is therefore decorative; without that wording the state would
 * show only in icon and colour.
 */
export const StatusMessageDetail = ({ label, state = 'default' }: StatusMessageDetailProps) => (
  <View
    accessible
    accessibilityRole="text"
    accessibilityLabel={detailAccessibilityLabel(label, state)}
    className={StatusMessageDetailStyles().row()}
  >
    <Icon name={detailStateIconMap[state]} size={14} color={resolveDetailIconColor(state)} decorative />
    <Body tag="span" size="sm-bold" className={`shrink break-words ${resolveDetailTextColorClass(state)}`}>
      {label}
    </Body>
  </View>
);
