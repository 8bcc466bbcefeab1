/**
 * Pure rules that turn a list of steps and a current step into a fill percentage, a state for each
 * step and a number to count from. Input is first normalized to records, then the current step is
 * resolved to a target index and state, and the other results follow from that pair. Numbers count
 * from 1, while the ids given to plain labels count from 0.
 */
interface Step {
  id: string;
  label?: string;
}
/** Labels, or records; the first element decides which. */
export type StepInput = readonly string[] | readonly Step[];
export type StepState = 'completed' | 'active' | 'upcoming';
/** Nothing reached yet, a number from 1, or a step by its id. */
export type CurrentStep = number | { id: string | number; state: 'active' | 'completed' } | null | undefined;

interface StepLook {
  bg: string;
  border?: string;
  text: string;
}

export interface StepStyle {
  completed: StepLook;
  active: StepLook;
  upcoming: StepLook;
  /** Body size of the number; empty means by the circle's size. */
  typography: string;
  labelActive: string;
  labelInactive: string;
  labelMarginTop: number;
  size: 'sm' | 'md' | 'lg' | number;
}

export interface SteppedHandle {
  nextStep: () => void;
  prevStep: () => void;
  goToStep: (step: CurrentStep) => void;
  complete: () => void;
  reset: () => void;
  getCurrentStep: () => CurrentStep;
}

/**
 * Plain labels get their index as id, so 'Details' in second place is '1'. A missing or empty list
 * gives an empty array.
 */
export function normalizeSteps(steps?: StepInput | null): readonly Step[] {
  if (!steps || steps.length === 0) return [];
  if (typeof steps[0] !== 'string') return steps as readonly Step[];
  return (steps as readonly string[]).map((label, index) => ({ id: String(index), label }));
}

interface ResolvedStep {
  targetIndex: number;
  targetState: 'active' | 'completed';
}

export function resolveCurrentStep(current: CurrentStep, steps: readonly Step[]): ResolvedStep | undefined {
  if (current === null || current === undefined) return undefined;
  if (typeof current === 'number') {
    if (current <= 0) return undefined;
    // One past the last step is how a number says that everything is done: 4 of 3 steps resolves
    // to index 2, completed.
    if (current > steps.length) return { targetIndex: steps.length - 1, targetState: 'completed' };
    return { targetIndex: current - 1, targetState: 'active' };
  }
  // Ids are compared as strings, so a numeric 1 finds '1'. An id that isn't found counts as
  // nothing reached.
  const targetIndex = steps.findIndex((step) => step.id === String(current.id));
  return targetIndex < 0 ? undefined : { targetIndex, targetState: current.state };
}

export function stepState(index: number, resolved: ResolvedStep | undefined): StepState {
  if (!resolved || index > resolved.targetIndex) return 'upcoming';
  if (index < resolved.targetIndex) return 'completed';
  return resolved.targetState === 'completed' ? 'completed' : 'active';
}

export function getSteppedPercent(steps: StepInput | null | undefined, current: CurrentStep): number {
  const normalized = normalizeSteps(steps);
  const resolved = resolveCurrentStep(current, normalized);
  if (!resolved) return 0;
  // A single step would divide by zero below, so it is either empty or full.
  if (normalized.length <= 1) return resolved.targetState === 'completed' ? 100 : 0;
  // The fill ends at the target step whether that is active or completed: the second of three
  // gives 1 / 2, so 50.
  return (resolved.targetIndex / (normalized.length - 1)) * 100;
}

/** Where the current step stands as a number, from which "next" and "previous" count. */
export function stepNumber(current: CurrentStep, steps: readonly Step[]): number {
  // A number is returned as it stands, without limiting it to the list.
  if (typeof current === 'number') return current;
  const resolved = resolveCurrentStep(current, steps);
  if (!resolved) return 0;
  // A completed step counts as the following one being active: index 1 gives 3 when completed and
  // 2 when active.
  return resolved.targetIndex + (resolved.targetState === 'completed' ? 2 : 1);
}
