import { ETHNICITY_OPTIONS, GENDER_OPTIONS } from '@varantis/sign-up-journey/details';
import { ID } from '@varantis/sign-up-journey/flow';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { FlowAwareContainer } from '../rewards/FlowAwareContainer';
import { ChoiceField } from './ChoiceField';

/** Both questions, where the state asks for both. */
export const GenderEthnicity = () => (
  <FlowAwareContainer>
    <RegistrationGroup>
      <InstructionalHeading>A little about you</InstructionalHeading>
      <InstructionalSubheading>We are required by the state to ask for this.</InstructionalSubheading>
    </RegistrationGroup>
    <RegistrationGroup className="gap-xl">
      <ChoiceField id={ID.GENDER} title="What is your gender?" options={GENDER_OPTIONS} />
      <ChoiceField id={ID.ETHNICITY} title="What is your ethnicity?" options={ETHNICITY_OPTIONS} />
    </RegistrationGroup>
  </FlowAwareContainer>
);
