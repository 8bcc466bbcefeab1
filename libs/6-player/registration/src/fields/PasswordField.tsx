/*
 * Renders the new-password input and, below it, the list of requirements. The list is worked out
 * again whenever the stored password changes, by running the test of each rule on it.
 */
import { PASSWORD_RULES, passwordRules } from '@varantis/account-flow/password';
import { ID, registrationFormState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { StatusMessageValidation } from '@varantis/ui/StatusMessage';
import { RegistrationTextField } from './RegistrationTextField';

/**
 * The same limits go into the `passwordRules` string, which tells the system's password generator
 * what to produce.
 */
const { minimumCharacters, maximumCharacters } = passwordRules;

/** A new password, with its requirements marked as they are met. */
export function PasswordField({ title = 'Password' }: { title?: string }) {
  // The tests get an empty string, not undefined, before anything is typed.
  const password = useValue(registrationFormState.values[ID.PASSWORD]) ?? '';
  return (
    <RegistrationTextField
      id={ID.PASSWORD}
      title={title}
      type="password"
      placeholder="Create a password"
      autoComplete="new-password"
      textContentType="newPassword"
      passwordRules={`minlength: ${minimumCharacters}; maxlength: ${maximumCharacters}; required: digit; required: upper;`}
    >
      <StatusMessageValidation
        details={PASSWORD_RULES.map(({ label, test }) => ({ label, state: test(password) ? 'success' : 'default' }))}
      />
    </RegistrationTextField>
  );
}
