import RegistrationContainer from '../container/RegistrationContainer';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { PasswordField } from '../fields/PasswordField';
import { PhoneField } from '../fields/PhoneField';
import { RegistrationGroup } from '../fields/RegistrationGroup';

/** Where nobody is looked up by their number, the password is asked for together with it. */
export const ProveAlternateVerify = () => (
  <RegistrationContainer>
    <RegistrationGroup>
      <InstructionalHeading>Secure your account</InstructionalHeading>
      <InstructionalSubheading>Choose a password, and a phone that can get you back in.</InstructionalSubheading>
    </RegistrationGroup>
    <RegistrationGroup className="gap-lg">
      <PasswordField />
      <PhoneField subtitle="For log in using 2-factor authentication" />
    </RegistrationGroup>
  </RegistrationContainer>
);
