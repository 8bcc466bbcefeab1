/*
 * Builds the two Puerto Rico tax screens, residency and marital status, from one shared layout.
 * The chosen name picks a question, whose field id, title and options go to the choice field,
 * while a link opens the tax explanation over the same screen. Only the residency screen passes a
 * callback, which tells the flow whether the player is a resident.
 */
import { MARITAL_STATUS_OPTIONS, PR_RESIDENT, RESIDENCY_OPTIONS } from '@varantis/sign-up-journey/details';
import { flowActions, ID } from '@varantis/sign-up-journey/flow';
import { Link } from '@varantis/ui/Link';
import { useState } from 'react';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { FlowAwareContainer } from '../rewards/FlowAwareContainer';
import { ChoiceField } from './ChoiceField';
import { PRTaxOverlay } from './PRTaxOverlay';

/**
 * Each entry is spread whole into `ChoiceField`, so its keys must match the props of that
 * component.
 */
const questions = {
  residency: { id: ID.PR_RESIDENT, title: 'Are you a resident of Puerto Rico?', options: RESIDENCY_OPTIONS },
  maritalStatus: { id: ID.PR_MARITAL, title: 'What is your marital status?', options: MARITAL_STATUS_OPTIONS },
};

function TaxQuestion({ name, onChange }: { name: keyof typeof questions; onChange?: (value: string) => void }) {
  // Kept per screen, so the explanation starts closed on each question; the overlay gets the
  // setter and closes itself.
  const [isExplained, setIsExplained] = useState(false);
  return (
    <FlowAwareContainer>
      <RegistrationGroup>
        <InstructionalHeading>A little more about you</InstructionalHeading>
        <InstructionalSubheading>Your answer decides how your winnings are taxed.</InstructionalSubheading>
        <Link
          size="md-bold"
          className="self-start"
          testID="registration-pr-why-do-we-ask"
          onPress={() => setIsExplained(true)}
        >
          Why do we ask?
        </Link>
      </RegistrationGroup>
      <RegistrationGroup>
        <ChoiceField {...questions[name]} onChange={onChange} />
      </RegistrationGroup>
      <PRTaxOverlay isDisplayed={isExplained} setIsDisplayed={setIsExplained} />
    </FlowAwareContainer>
  );
}

/** Residents are taxed alike, so nobody asks them for their marital status. */
export const PrMoreAboutYou = () => (
  <TaxQuestion name="residency" onChange={(answer) => flowActions.setPRResident(answer === PR_RESIDENT)} />
);
/**
 * No callback is passed here, so this answer leaves the resident flag of the flow alone.
 */
export const PrMaritalStatus = () => <TaxQuestion name="maritalStatus" />;
