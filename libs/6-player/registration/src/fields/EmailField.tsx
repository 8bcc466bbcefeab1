/*
 * Wraps the registration text field with the settings for an email address and strips white space
 * from the input.
 */
import { ID } from '@varantis/sign-up-journey/flow';
import type { ReactNode } from 'react';
import { RegistrationTextField } from './RegistrationTextField';

/** Autofill and paste often bring a blank along. */
const withoutSpaces = (text: string) => text.replace(/\s/g, '');

export const EmailField = ({ isLocked = false, children }: { isLocked?: boolean; children?: ReactNode }) => (
  <RegistrationTextField
    id={ID.EMAIL}
    title="Email address"
    type="email"
    placeholder="name@example.com"
    textContentType="emailAddress"
    disabled={isLocked}
    parse={withoutSpaces}
  >
    {children}
  </RegistrationTextField>
);
