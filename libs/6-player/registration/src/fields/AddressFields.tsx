/*
 * Collects the home address in one of two modes. `AddressSearch` offers a search box and writes a
 * chosen result into the form, then calls `onDone`, which switches to `SeparateFields` and names
 * the field to focus. Both modes work on the same form state, so what the search wrote appears in
 * the separate fields. Nothing here switches back to searching while the component stays mounted.
 */
import {
  AddressSearchField,
  cleanPostalCode,
  isPOBoxAddress,
  type RetrievedAddress,
} from '@varantis/account-flow/address';
import { type FieldId, ID, registrationFlowState, registrationFormState } from '@varantis/sign-up-journey/flow';
import { toAsciiDigits } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Link } from '@varantis/ui/Link';
import { useEffect, useState } from 'react';
import { Platform, View } from 'react-native';
import { focusField } from './focusRegistry';
import { RegistrationTextField } from './RegistrationTextField';
import { setFieldValue } from './setFieldValue';
import { StateDropdown } from './StateDropdown';
import { useScrollToField } from './useScrollToField';

const { values, errors } = registrationFormState;

/** Writes a chosen address into the form. */
function mapAddressToForm(address: RetrievedAddress): void {
  // The apartment line is not touched, which is why the web focus goes there after a result is
  // chosen.
  setFieldValue(ID.ADDRESS_LINE_ONE, address.Line1);
  setFieldValue(ID.CITY, address.City);
  setFieldValue(ID.STATE, address.Province);
  setFieldValue(ID.ZIP, cleanPostalCode(address.PostalCode));
}

interface AddressSearchProps {
  /**
   * Picks the country that is searched, CA or US.
   */
  isCanadian: boolean;
  /** The field in which the player goes on. */
  onDone: (next: FieldId | null) => void;
}

function AddressSearch({ isCanadian, onDone }: AddressSearchProps) {
  const text = useValue(values[ID.ADDRESS_SEARCH]) ?? '';
  const ownError = useValue(errors[ID.ADDRESS_SEARCH]);
  const missing = useValue(errors[ID.ADDRESS_LINE_ONE]);
  // The search's own error wins. Otherwise an error on the street is reworded: with "12 Main"
  // typed the player is told to choose from the list, with an empty box to enter an address.
  const error =
    ownError ??
    (missing && (text ? 'Choose your address from the list, or enter it manually' : 'Enter your home address'));
  const search = useScrollToField(ID.ADDRESS_SEARCH);
  // Meanwhile this field stands for the street: what is wrong with that one leads here.
  const street = useScrollToField(ID.ADDRESS_LINE_ONE);

  return (
    <View ref={search.fieldRef} className="fs-exclude">
      <View ref={street.fieldRef}>
        <AddressSearchField
          ref={(handle) => {
            // Both field ids share one input, so focusing either lands in this box. React passes
            // null on unmounting, which clears both.
            search.inputRef.current = handle;
            street.inputRef.current = handle;
          }}
          testID={ID.ADDRESS_SEARCH}
          country={isCanadian ? 'CA' : 'US'}
          value={text}
          onChange={(typed) => {
            // The street's error is displayed on this box, so typing here has to remove that error
            // too.
            setFieldValue(ID.ADDRESS_SEARCH, typed);
            errors[ID.ADDRESS_LINE_ONE].delete();
          }}
          {...(error ? { status: 'negative', statusMessage: error } : undefined)}
          onListShown={() => search.scrollIntoView()}
          onAddress={(address) => {
            // A P.O. box is turned down before anything is written: the form keeps its former
            // address and the search stays open.
            if (isPOBoxAddress(address)) {
              errors[ID.ADDRESS_SEARCH].set('P.O. box address is not allowed');
              return;
            }
            mapAddressToForm(address);
            // On a phone the keyboard would cover what was found.
            onDone(Platform.OS === 'web' ? ID.ADDRESS_LINE_TWO : null);
          }}
        />
      </View>
      <Link
        size="md-bold"
        className="self-start"
        testID="registration-address-manual"
        onPress={() => {
          // Typed text is carried over so it need not be entered again, but a street that is
          // already in the form is not overwritten.
          if (text && !values[ID.ADDRESS_LINE_ONE].peek()) setFieldValue(ID.ADDRESS_LINE_ONE, text);
          onDone(ID.ADDRESS_LINE_ONE);
        }}
      >
        Enter address manually
      </Link>
    </View>
  );
}

function SeparateFields({ isCanadian, focused }: { isCanadian: boolean; focused: FieldId | null }) {
  // Runs after the separate fields are mounted, when there is an input to focus. With null, as
  // when the mode starts without a search, the focus is left alone.
  useEffect(() => {
    if (focused) focusField(focused, true);
  }, [focused]);
  return (
    <>
      <RegistrationTextField
        id={ID.ADDRESS_LINE_ONE}
        title="Street address"
        autoComplete="address-line1"
        textContentType="streetAddressLine1"
        autoCapitalize="words"
      />
      <RegistrationTextField
        id={ID.ADDRESS_LINE_TWO}
        title="Apartment, suite (optional)"
        autoComplete="address-line2"
        textContentType="streetAddressLine2"
        autoCapitalize="words"
      />
      <RegistrationTextField
        id={ID.CITY}
        title="City"
        // The type knows the phone's names alone.
        autoComplete={
          (Platform.OS === 'web' ? 'address-level2' : 'postal-address-locality') as 'postal-address-locality'
        }
        textContentType="addressCity"
        autoCapitalize="words"
      />
      <View className="flex-row gap-md">
        <View className="flex-1">
          <StateDropdown isCanadian={isCanadian} />
        </View>
        <View className="flex-1">
          <RegistrationTextField
            id={ID.ZIP}
            title={isCanadian ? 'Postal code' : 'ZIP code'}
            autoComplete="postal-code"
            textContentType="postalCode"
            inputMode={isCanadian ? 'text' : 'numeric'}
            autoCapitalize="characters"
            mostSigns={isCanadian ? 6 : 5}
            parse={(typed) => {
              // Non-ASCII digits are converted first, since `\D` would drop them. "k1a 0b1"
              // becomes "K1A 0B1", seven characters with its space; "12345-6789" loses the hyphen
              // and is cut to "12345".
              const text = toAsciiDigits(typed);
              return isCanadian ? text.toUpperCase().slice(0, 7) : text.replace(/\D/g, '').slice(0, 5);
            }}
          />
        </View>
      </View>
    </>
  );
}

/** The home address: searched first, then in fields of its own, which show what was found. */
export function AddressFields({ isCanadian }: { isCanadian: boolean }) {
  // Decided once, on mounting, so clearing the street later does not bring the search back. A
  // pending error notice skips the search, because city, state and ZIP have inputs only in the
  // separate fields.
  const [mode, setMode] = useState<{ isSearching: boolean; next: FieldId | null }>(() => ({
    isSearching: !values[ID.ADDRESS_LINE_ONE].peek() && !registrationFlowState.fieldErrorNotice.peek(),
    next: null,
  }));
  return mode.isSearching ? (
    <AddressSearch isCanadian={isCanadian} onDone={(next) => setMode({ isSearching: false, next })} />
  ) : (
    <SeparateFields isCanadian={isCanadian} focused={mode.next} />
  );
}
