import { PlainProgressBar } from './PlainProgressBar';
import { SteppedOverlay } from './SteppedOverlay';
import { getSteppedPercent } from './stepRules';
import type { ProgressBarProps } from './types';
import { useSteppedProgressBar } from './useSteppedProgressBar';

function SteppedProgressBar({ ref, renderStep, stepStyle, ...props }: ProgressBarProps) {
  const current = useSteppedProgressBar(ref, props);
  return (
    <SteppedOverlay steps={props.steps} currentStep={current} renderStep={renderStep} stepStyle={stepStyle}>
      <PlainProgressBar {...props} percent={getSteppedPercent(props.steps, current)} />
    </SteppedOverlay>
  );
}

/** Fills to a percent, over zones, ticks and a marker if wanted; with `steps` it shows numbered steps. */
export function ProgressBar(props: ProgressBarProps) {
  return props.steps ? <SteppedProgressBar {...props} /> : <PlainProgressBar {...props} />;
}
