/*
 * Picks the frame by the kind of journey and hands its props on unchanged.
 */
import { useValue } from '@varantis/state';
import { registrationFlowState } from '../flow/flowStore';
import RegistrationContainer, { type RegistrationContainerProps } from '../layout/RegistrationContainer';
import { RewardsRegistrationContainer } from '../rewards/RewardsRegistrationContainer';

/** The frame of the steps that several kinds of journey share. */
export function FlowAwareContainer(props: RegistrationContainerProps) {
  // If this changes while a step is open, React mounts the other frame afresh, and local state
  // inside the step is lost.
  const isInvited = useValue(() => registrationFlowState.context.flowType.get() === 'rewards');
  return isInvited ? <RewardsRegistrationContainer {...props} /> : <RegistrationContainer {...props} />;
}
