/*
 * Asks one question about public office and lets the answer decide where the player goes. The
 * choice field and goOn work on the same form entry, ID.CANADA_PEP_HIO. The container gets goOn as
 * its onValid handler, and goOn either hands back the result of flowActions.nextScreen or opens an
 * overlay over this step.
 */
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { flowActions } from '../flow/flowActions';
import { ID, registrationFormState } from '../flow/form';
import { ChoiceField } from './ChoiceField';
import { FlowAwareContainer } from './FlowAwareContainer';
import { CANADA_PEP_HIO_OPTIONS } from './options';

const { PEP_HIO, PEP_FAMILY_ASSOCIATE, PEP_NONE } = CANADA_PEP_HIO_OPTIONS;
const answers = [
  { value: PEP_NONE, label: 'No, none of these' },
  { value: PEP_HIO, label: 'Yes, I am one' },
  { value: PEP_FAMILY_ASSOCIATE, label: 'Yes, a family member or close associate is one' },
];

/**
 * Only PEP_NONE moves the journey on. Any other value, an unset one included, opens the overlay
 * and returns null, so the answer has to be in the form state before this runs.
 */
function goOn(): string | null {
  if (registrationFormState.values[ID.CANADA_PEP_HIO].peek() === PEP_NONE) return flowActions.nextScreen();
  flowActions.showOverlay({ kind: 'canada-pep-hio' });
  return null;
}

/** Whether the player holds, or is close to, a public office. */
export const CanadaMoreAboutYou = () => (
  <FlowAwareContainer onValid={goOn}>
    <RegistrationGroup>
      <InstructionalHeading>A little more about you</InstructionalHeading>
      <InstructionalSubheading>
        A politically exposed person (PEP) holds or has held a high public office. A head of an international
        organization (HIO) leads a body that governments have set up.
      </InstructionalSubheading>
    </RegistrationGroup>
    <RegistrationGroup>
      <ChoiceField id={ID.CANADA_PEP_HIO} title="Are you, or is anyone close to you, a PEP or HIO?" options={answers} />
    </RegistrationGroup>
  </FlowAwareContainer>
);
