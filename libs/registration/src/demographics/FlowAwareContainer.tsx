import RegistrationContainer, { type RegistrationContainerProps } from '../layout/RegistrationContainer';

/** The frame of the steps that several kinds of journey share. */
export const FlowAwareContainer = (props: RegistrationContainerProps) => <RegistrationContainer {...props} />;
