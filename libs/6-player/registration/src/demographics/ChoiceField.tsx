/*
 * Ties a group of radio buttons to one field of the shared form state. Value and error are both
 * read from there by the field's id, so the component keeps no copy and also shows changes made
 * elsewhere.
 */
import type { Option } from '@varantis/sign-up-journey/details';
import { type FieldId, registrationFormState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { FieldBody } from '../fields/FieldBody';
import { setFieldValue } from '../fields/setFieldValue';
import { useScrollToField } from '../fields/useScrollToField';

interface ChoiceFieldProps {
  id: FieldId;
  title: string;
  options: readonly Option[];
  /**
   * For what a step does beyond storing the answer.
   */
  onChange?: (value: string) => void;
}

/** A question with its possible answers below each other. */
export function ChoiceField({ id, title, options, onChange }: ChoiceFieldProps) {
  const value = useValue(registrationFormState.values[id]);
  const error = useValue(registrationFormState.errors[id]);
  const { fieldRef } = useScrollToField(id);
  return (
    <FieldBody ref={fieldRef} id={id} title={title} error={error}>
      <RadioGroup
        options={options}
        value={value}
        accessibilityLabel={title}
        testID={`registration-${id}`}
        onChange={(chosen) => {
          // Stored before onChange is called, so that a handler which reads the form state finds
          // the new answer.
          setFieldValue(id, chosen);
          onChange?.(chosen);
        }}
      />
    </FieldBody>
  );
}
