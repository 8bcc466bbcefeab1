/*
 * Picks the container by the kind of journey and passes the props through unchanged.
 */
import { registrationFlowState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import RegistrationContainer, { type RegistrationContainerProps } from '../container/RegistrationContainer';
import { RewardsRegistrationContainer } from './RewardsRegistrationContainer';

/** The frame of the steps that several kinds of journey share. */
export function FlowAwareContainer(props: RegistrationContainerProps) {
  // Follows the store. A change of flow type swaps the component, so React remounts the step and
  // its local state is lost.
  const isInvited = useValue(() => registrationFlowState.context.flowType.get() === 'rewards');
  return isInvited ? <RewardsRegistrationContainer {...props} /> : <RegistrationContainer {...props} />;
}
