/*
 * Puts name, date of birth, national id and address into one form section, headed by the notice of
 * missing fields. The parts share no props but `isCanadian`; each reads and writes the form state
 * by its own field id.
 */
import { ID, registrationFlowState, requiresCanadaScreens } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { View } from 'react-native';
import { AddressFields } from './AddressFields';
import { DateFieldDropdown } from './DateFieldDropdown';
import { FieldErrorNotice } from './FieldErrorNotice';
import { NationalIdField } from './NationalIdField';
import { RegistrationTextField } from './RegistrationTextField';

/** All that tells who the player is, for the steps that take it by hand. */
export function IdentityFields() {
  // Follows the region in the flow state. For Canada the social security field is left out and the
  // address fields switch to provinces and postal codes.
  const isCanadian = requiresCanadaScreens(useValue(registrationFlowState.context.region));
  return (
    <View className="gap-lg">
      <FieldErrorNotice />
      <RegistrationTextField
        id={ID.FIRST_NAME}
        title="Legal first name"
        autoComplete="given-name"
        textContentType="givenName"
        autoCapitalize="words"
        autoCorrect={false}
      />
      <RegistrationTextField
        id={ID.LAST_NAME}
        title="Legal last name"
        autoComplete="family-name"
        textContentType="familyName"
        autoCapitalize="words"
        autoCorrect={false}
      />
      <DateFieldDropdown id={ID.DOB} title="Date of birth" />
      {!isCanadian && <NationalIdField />}
      <AddressFields isCanadian={isCanadian} />
    </View>
  );
}
