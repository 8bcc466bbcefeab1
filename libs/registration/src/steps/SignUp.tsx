/*
 * Draws the form for the login details: a heading group, then the email field and, depending on
 * the flow's context, the password field. It passes no values or handlers itself.
 */
import { useValue } from '@varantis/state';
import { EmailField } from '../fields/EmailField';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { PasswordField } from '../fields/PasswordField';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { registrationFlowState } from '../flow/flowStore';
import RegistrationContainer from '../layout/RegistrationContainer';

/** The first step: what the player will log in with. */
export function SignUp() {
  // Read through `useValue`, so the password field comes or goes if the context changes while the
  // step is on display.
  const asksPassword = useValue(registrationFlowState.context.proveEnabled);
  return (
    <RegistrationContainer>
      <RegistrationGroup>
        <InstructionalHeading>Create your account</InstructionalHeading>
        <InstructionalSubheading>You'll use these details to log in.</InstructionalSubheading>
      </RegistrationGroup>
      <RegistrationGroup className="gap-lg">
        <EmailField />
        {asksPassword && <PasswordField />}
      </RegistrationGroup>
    </RegistrationContainer>
  );
}
