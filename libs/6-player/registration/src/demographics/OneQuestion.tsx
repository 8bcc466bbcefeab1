/*
 * Shows one question as a whole step, without a primary button: choosing an option submits. Gender
 * and Ethnicity are the same component with another entry of the table.
 */
import { ETHNICITY_OPTIONS, GENDER_OPTIONS } from '@varantis/sign-up-journey/details';
import { ID } from '@varantis/sign-up-journey/flow';
import { Body, Heading } from '@varantis/ui/Typography';
import { useSubmit } from '../container/useSubmit';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { FlowAwareContainer } from '../rewards/FlowAwareContainer';
import { SelectionField } from './SelectionField';

/**
 * The keys are also part of the test ids: gender gives "registration-gender-header".
 */
const questions = {
  gender: { id: ID.GENDER, heading: 'What is your gender?', options: GENDER_OPTIONS },
  ethnicity: { id: ID.ETHNICITY, heading: 'What is your ethnicity?', options: ETHNICITY_OPTIONS },
};

/** A step that a tap answers. */
function OneQuestion({ name }: { name: keyof typeof questions }) {
  const { id, heading, options } = questions[name];
  // Called without a handler of its own, so a valid answer leads to the next screen. The checks
  // read the form state, so the answer must be stored there before onSelect calls submit.
  const { submit } = useSubmit();
  const testID = `registration-${name}`;
  return (
    <FlowAwareContainer buttonCta={null}>
      <RegistrationGroup className="gap-xs">
        <Heading size="xl-bold" color="fg-default" role="heading" aria-level={1} testID={`${testID}-header`}>
          {heading}
        </Heading>
        <Body size="sm" color="fg-subtle">
          We are required by the state to ask for this.
        </Body>
      </RegistrationGroup>
      <RegistrationGroup>
        <SelectionField id={id} options={options} testIDPrefix={testID} onSelect={() => void submit()} />
      </RegistrationGroup>
    </FlowAwareContainer>
  );
}

/**
 * The two steps differ only in the name they pass.
 */
export const Gender = () => <OneQuestion name="gender" />;
export const Ethnicity = () => <OneQuestion name="ethnicity" />;
