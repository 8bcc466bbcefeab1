/*
 * Asks a single question about public office and lets the answer decide where the player goes.
 * ChoiceField puts the answer into the shared form state, and goOn reads it there once the step's
 * checks have passed.
 */
import {
  CANADA_PEP_HIO_OPTIONS,
  PEP_HIO_ANSWERS,
  PEP_HIO_EXPLANATION,
  PEP_HIO_QUESTION,
} from '@varantis/sign-up-journey/details';
import { flowActions, ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { FlowAwareContainer } from '../rewards/FlowAwareContainer';
import { ChoiceField } from './ChoiceField';

/**
 * Returns the route to go to, or null to stay. Only PEP_NONE leads straight to the next screen;
 * with another answer the step stays where it is and an overlay opens over it.
 */
function goOn(): string | null {
  if (registrationFormState.values[ID.CANADA_PEP_HIO].peek() === CANADA_PEP_HIO_OPTIONS.PEP_NONE)
    return flowActions.nextScreen();
  flowActions.showOverlay({ kind: 'canada-pep-hio' });
  return null;
}

/** Whether the player holds, or is close to, a public office. */
export const CanadaMoreAboutYou = () => (
  <FlowAwareContainer onValid={goOn}>
    <RegistrationGroup>
      <InstructionalHeading>A little more about you</InstructionalHeading>
      <InstructionalSubheading>{PEP_HIO_EXPLANATION}</InstructionalSubheading>
    </RegistrationGroup>
    <RegistrationGroup>
      <ChoiceField id={ID.CANADA_PEP_HIO} title={PEP_HIO_QUESTION} options={PEP_HIO_ANSWERS} />
    </RegistrationGroup>
  </FlowAwareContainer>
);
