import { ID } from '@varantis/identity/flow';
import { RegistrationTextField } from './RegistrationTextField';

/** Autofill and paste often bring a blank along. */
const withoutSpaces = (text: string) => text.replace(/\s/g, '');

export const EmailField = () => (
  <RegistrationTextField
    id={ID.EMAIL}
    title="Email address"
    type="email"
    placeholder="name@example.com"
    textContentType="emailAddress"
    parse={withoutSpaces}
  />
);
