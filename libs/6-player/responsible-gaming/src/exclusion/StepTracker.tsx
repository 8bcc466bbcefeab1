import { Icon } from '@varantis/ui/Icon';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface StepTrackerProps {
  steps: readonly { id: string; label: string }[];
  /** Counted from 1; one more than there are steps when all is done. */
  currentStep: number;
}

const CIRCLES = {
  completed: 'bg-bg-primary',
  active: 'border-2 border-fg-primary bg-bg-default',
  upcoming: 'border-2 border-fg-minimal bg-bg-default',
};

/** How far a player is in a flow of several steps. Steps that are done have a tick. */
export const StepTracker = ({ steps, currentStep }: StepTrackerProps) => (
  <ProgressBar
    steps={steps}
    currentStep={currentStep}
    renderStep={(state, index) => (
      <View
        className={`size-7 items-center justify-center self-center rounded-full ${CIRCLES[state]}`}
        role="img"
        aria-label={`Step ${index + 1}: ${steps[index]?.label}, ${state}`}
      >
        {state === 'completed' ? (
          <Icon name="icon_ui_checkmark" size="md" color="fg-inverse" decorative />
        ) : (
          <Body size="sm" color={state === 'active' ? 'fg-default' : 'fg-moderate'} aria-hidden>
            {index + 1}
          </Body>
        )}
      </View>
    )}
  />
);
