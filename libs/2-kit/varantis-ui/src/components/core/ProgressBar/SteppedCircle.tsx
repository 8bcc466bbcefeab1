/*
 * Draws one step as a numbered circle, with colours picked by its state. To a screen reader it is
 * a single element whose label holds the number, name and state, so the visible digit is hidden
 * from it.
 */
import { Platform, View } from 'react-native';
import { Body } from '../Typography/Typography';
import { resolveSize, SteppedStyles } from './steppedStyles';
import type { StepState, StepStyle } from './stepRules';

interface SteppedCircleProps {
  index: number;
  state: StepState;
  label?: string;
  stepStyle: StepStyle;
}

/**
 * `index` counts from 0 and is shown from 1: index 1 with the label "Details" reads "Step 2:
 * Details, completed".
 */
export function SteppedCircle({ index, state, label, stepStyle }: SteppedCircleProps) {
  const size = resolveSize(stepStyle.size);
  const { bg, border = '', text } = stepStyle[state];
  // An empty typography also falls back to the size rule: 28 still gets the small text, 29 the
  // larger.
  const typography = stepStyle.typography || (size <= 28 ? 'xs-bold' : 'sm-bold');
  return (
    <View
      className={SteppedStyles().circle({ className: `${bg} ${border}`.trim() })}
      style={{ width: size, height: size }}
      accessible
      importantForAccessibility="yes"
      // A browser reads no label without a role.
      role={Platform.OS === 'web' ? 'img' : 'none'}
      aria-label={`Step ${index + 1}${label ? `: ${label}` : ''}, ${state}`}
    >
      <Body size={typography as never} color={text} aria-hidden importantForAccessibility="no">
        {index + 1}
      </Body>
    </View>
  );
}
