import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type CurrentStep, normalizeSteps, type StepInput, stepNumber, type SteppedHandle } from './stepRules';

interface SteppedOptions {
  steps?: StepInput;
  currentStep?: CurrentStep;
  onStepChange?: (step: CurrentStep) => void;
}

/** Holds the current step. The handle's moves are reported, a change of the prop is not. */
export function useSteppedProgressBar(ref: Ref<SteppedHandle> | undefined, options: SteppedOptions): CurrentStep {
  const { steps, currentStep, onStepChange } = options;
  const [current, setCurrent] = useState(currentStep);
  const [given, setGiven] = useState(currentStep);
  if (!isSameStep(given, currentStep)) {
    setGiven(currentStep);
    setCurrent(currentStep);
  }

  // The handle answers several calls in a row, before anything is drawn again.
  const latest = useRef({ current, steps, onStepChange });
  useEffect(() => {
    latest.current = { current, steps, onStepChange };
  });

  useImperativeHandle(ref, () => {
    const goToStep = (step: CurrentStep) => {
      latest.current.current = step;
      setCurrent(step);
      latest.current.onStepChange?.(step);
    };
    const count = () => normalizeSteps(latest.current.steps).length;
    const position = () => stepNumber(latest.current.current, normalizeSteps(latest.current.steps));
    return {
      nextStep: () => goToStep(Math.min(position() + 1, count() + 1)),
      prevStep: () => goToStep(Math.max(position() - 1, 0)),
      goToStep,
      complete: () => goToStep(count() + 1),
      reset: () => goToStep(null),
      getCurrentStep: () => latest.current.current,
    };
  }, []);

  return current;
}

// Callers write the record form in place, so a new record is not yet a change.
function isSameStep(a: CurrentStep, b: CurrentStep): boolean {
  if (typeof a === 'object' && typeof b === 'object' && a && b) return a.id === b.id && a.state === b.state;
  return a === b;
}
