import { formatUsPhoneInput, toUsPhoneDigits } from '@varantis/account-flow';
import { type FieldId, ID } from '@varantis/sign-up-journey/flow';
import { RegistrationTextField } from './RegistrationTextField';

interface PhoneFieldProps {
  id?: FieldId;
  title?: string;
  subtitle?: string;
  testID?: string;
}

/** North America shares one country code, so nobody has to type it. The form holds it. */
const toInternational = (text: string) => {
  const digits = toUsPhoneDigits(text);
  return digits && `+1${digits}`;
};

export const PhoneField = ({ id = ID.MOBILE, title = 'Mobile phone number', ...rest }: PhoneFieldProps) => (
  <RegistrationTextField
    {...rest}
    id={id}
    title={title}
    type="tel"
    mostSigns={10}
    placeholder="917-123-4567"
    textContentType="telephoneNumber"
    parse={toInternational}
    format={formatUsPhoneInput}
  />
);
