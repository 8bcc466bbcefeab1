/*
 * Lays a row of steps over a bar that the caller passes as children. The steps are first
 * normalized and the current one is resolved against them; each column then derives its state from
 * its index. The same state picks the circle's look and the label's colour. Labels also decide the
 * geometry, since they need columns wider than the circles.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Body } from '../Typography/Typography';
import { SteppedCircle } from './SteppedCircle';
import { DEFAULT_STEPPED_STYLE, resolveSize, SteppedStyles } from './steppedStyles';
import {
  type CurrentStep,
  normalizeSteps,
  resolveCurrentStep,
  type StepInput,
  type StepState,
  stepState,
  type StepStyle,
} from './stepRules';

interface SteppedOverlayProps {
  steps?: StepInput;
  /**
   * Drives only the look of the steps. The bar's fill comes with the children, so the caller has
   * to derive both from the same step.
   */
  currentStep?: CurrentStep;
  /** Draws a step in place of its circle. */
  renderStep?: (state: StepState, index: number) => ReactNode;
  stepStyle?: Partial<StepStyle>;
  /** The bar behind the circles. */
  children?: ReactNode;
}

/** Numbered circles, evenly spread over the bar, with their labels below. */
export function SteppedOverlay({ steps, currentStep, renderStep, stepStyle, children }: SteppedOverlayProps) {
  const classes = SteppedStyles();
  // A shallow merge: an entry given for one state replaces the default entry whole, including its
  // border and text colour.
  const look = { ...DEFAULT_STEPPED_STYLE, ...stepStyle };
  const size = resolveSize(look.size);
  const normalized = normalizeSteps(steps);
  // Needs the normalized list, so it can't move above it.
  const resolved = resolveCurrentStep(currentStep, normalized);
  // One label is enough to give every step a wide column, which keeps the circles evenly spaced.
  const hasLabels = normalized.some((step) => step.label);
  // The bar runs from the centre of the first circle to that of the last: half a column from each side.
  const columnWidth = hasLabels ? (`${100 / normalized.length}%` as const) : size;
  // Four labelled steps give columns of 25% and an inset of 12.5%; unlabelled circles of 32 give
  // an inset of 16. An empty list has no labels, so it never reaches the division by its length.
  const barInset = hasLabels ? (`${50 / normalized.length}%` as const) : size / 2;
  return (
    <View className={classes.wrapper()}>
      <View className={classes.row()}>
        <View
          className={classes.barWrapper()}
          style={{ left: barInset, right: barInset, top: 0, height: size, justifyContent: 'center' }}
        >
          {children}
        </View>
        {normalized.map(({ id, label }, index) => {
          // Computed once for each column, so a custom `renderStep` and the label below it agree
          // on the state.
          const state = stepState(index, resolved);
          return (
            <View key={id} className={classes.stepCol()} style={{ width: columnWidth, zIndex: 2 }}>
              {renderStep ? (
                renderStep(state, index)
              ) : (
                <SteppedCircle index={index} state={state} label={label} stepStyle={look} />
              )}
              {label ? (
                <Body
                  size="xs"
                  color={state === 'upcoming' ? look.labelInactive : look.labelActive}
                  className="text-center px-0.5"
                  style={{ marginTop: look.labelMarginTop }}
                  numberOfLines={2}
                  aria-hidden
                  importantForAccessibility="no"
                >
                  {label}
                </Body>
              ) : null}
            </View>
          );
        })}
      </View>
    </View>
  );
}
