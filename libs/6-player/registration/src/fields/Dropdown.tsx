/*
 * Binds a single select to one form field: value and error are read from the form state, and a
 * choice is written back through `setFieldValue`. On phones the choice also moves the player on to
 * the next input.
 */
import { type FieldId, registrationFormState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Select, type SelectOption } from '@varantis/ui/Select';
import { Platform } from 'react-native';
import { errorIdOf, FieldBody } from './FieldBody';
import { setFieldValue } from './setFieldValue';
import { useScrollToField } from './useScrollToField';

interface DropdownProps {
  id: FieldId;
  title: string;
  options: readonly SelectOption[];
  placeholder?: string;
  /** The player may go back to no choice. */
  optional?: boolean;
  autoComplete?: string;
  testID?: string;
}

/** One choice from a list. */
export function Dropdown(props: DropdownProps) {
  // Without a placeholder the title supplies one: "State" gives "Select state". The test id falls
  // back to the field id.
  const {
    id,
    title,
    options,
    placeholder = `Select ${title.toLowerCase()}`,
    optional,
    autoComplete,
    testID = id,
  } = props;
  // A field not yet filled in becomes an empty string, so the select has a defined value from the
  // start.
  const value = useValue(registrationFormState.values[id]) ?? '';
  const error = useValue(registrationFormState.errors[id]);
  const { fieldRef, inputRef, handleSubmitEditing } = useScrollToField(id);
  return (
    <FieldBody ref={fieldRef} title={title} error={error} id={id} inputId={`field-${id}`}>
      <Select
        ref={inputRef}
        id={`field-${id}`}
        label={title}
        value={value}
        options={options}
        placeholder={placeholder}
        allowEmpty={optional}
        hasError={Boolean(error)}
        autoComplete={autoComplete}
        aria-describedby={error && errorIdOf(id)}
        testID={testID}
        onSelect={(chosen) => {
          // An empty choice is stored as well, which is how an `optional` field is cleared.
          setFieldValue(id, chosen);
          // In a browser the arrow keys choose as they go, and the focus must not run away from them.
          if (Platform.OS !== 'web') handleSubmitEditing();
        }}
      />
    </FieldBody>
  );
}
