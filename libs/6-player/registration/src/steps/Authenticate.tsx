/*
 * Asks for the date of birth and the phone number, in one of two wordings. The flow's
 * `manualProve` flag picks the heading, line and button text, while the two fields stay the same
 * either way. The button itself belongs to `RegistrationContainer`, which gets just its label from
 * here.
 */
import { ID, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Body, Heading } from '@varantis/ui/Typography';
import RegistrationContainer from '../container/RegistrationContainer';
import { DateFieldDropdown } from '../fields/DateFieldDropdown';
import { PhoneField } from '../fields/PhoneField';
import { RegistrationGroup } from '../fields/RegistrationGroup';

const texts = {
  lookUp: {
    heading: 'Let us fill in your details',
    line: 'We’ll send you a passcode to verify your device.',
    button: 'Continue',
  },
  byHand: {
    heading: 'Verify your device',
    line: 'Keep your account safe & recover your access with 2-factor authentication',
    button: 'Send text message',
  },
};

export function Authenticate() {
  const isByHand = useValue(registrationFlowState.context.manualProve);
  // An unset flag counts as the look-up, which makes that the default. Both sets need the same
  // three keys, since they are unpacked in one go.
  const { heading, line, button } = isByHand ? texts.byHand : texts.lookUp;
  return (
    <RegistrationContainer buttonCta={button}>
      <RegistrationGroup className="gap-xs">
        <Heading size="xl-bold" role="heading" aria-level={1} testID="registration-authenticate-header">
          {heading}
        </Heading>
        <Body size="sm" color="fg-moderate">
          {line}
        </Body>
        {!isByHand && (
          <Body size="sm-bold" color="fg-text-link">
            How it works?
          </Body>
        )}
      </RegistrationGroup>
      <RegistrationGroup className="gap-md">
        <DateFieldDropdown id={ID.DOB} title="Date of birth" />
        <PhoneField subtitle="For log in using 2-factor authentication" />
      </RegistrationGroup>
    </RegistrationContainer>
  );
}
