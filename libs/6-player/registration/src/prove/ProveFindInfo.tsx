/*
 * Renders the step that asks for a birthday and a phone number and starts the look-up with them.
 * The fields are not passed to the submit handler: `submitFindInfo` takes no arguments and reads
 * both values from the shared form state. `RegistrationContainer` gets that handler as `onValid`,
 * while the link opens the explanation through the flow store.
 */
import { flowActions, ID } from '@varantis/sign-up-journey/flow';
import { Link } from '@varantis/ui/Link';
import RegistrationContainer from '../container/RegistrationContainer';
import { DateFieldDropdown } from '../fields/DateFieldDropdown';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { PhoneField } from '../fields/PhoneField';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { useProveOtp } from './useProveOtp';

/** By their phone number and birthday the player's details are found, which spares them typing. */
export function ProveFindInfo() {
  // This hook instance has its own request state, so an error meant for the code sheet travels
  // through `proveInitialError$` instead.
  const { submitFindInfo } = useProveOtp();
  return (
    <RegistrationContainer onValid={submitFindInfo}>
      <RegistrationGroup>
        <InstructionalHeading>Let us fill in your details</InstructionalHeading>
        <InstructionalSubheading>We'll text you a code to confirm that the phone is yours.</InstructionalSubheading>
        <Link
          size="md-bold"
          className="self-start"
          testID="registration-find-info-how"
          onPress={() => flowActions.showOverlay({ kind: 'prove-info' })}
        >
          How it works
        </Link>
      </RegistrationGroup>
      <RegistrationGroup className="gap-lg">
        <DateFieldDropdown id={ID.DOB} title="Date of birth" />
        <PhoneField subtitle="For log in using 2-factor authentication" />
      </RegistrationGroup>
    </RegistrationContainer>
  );
}
