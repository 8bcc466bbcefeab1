/*
 * Runs the address change in three steps that share one memory: enter, confirm by code, success.
 * The enter step begins as a search and becomes a form once an address is found or typed by hand;
 * only the form can be sent. Continue checks the form against the schema, compares it with the
 * address on file and then hands the patch and the checked address to the shared enter step. The
 * code and success pages read that address back from memory, so all three must stay under the
 * layout's provider.
 */
import {
  AccountFlowLayout,
  ADDRESS_UNCHANGED_NOTIFICATION,
  enterVerifiedAddressSchema,
  firstMessage,
  INVALID_STREET_ADDRESS_MESSAGE,
} from '@varantis/account-flow';
import { AddressSearchField, type AddressCountry } from '@varantis/account-flow/address';
import { formatAddress, formatCityStateZip } from '@varantis/account-flow/format';
import { PROVINCE_LOOKUP_BY_CODE, STATE_LOOKUP_BY_CODE } from '@varantis/account-flow/regions';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { BottomSheetPicker } from '@varantis/account-flow/views';
import { authState } from '@varantis/core-auth';
import { Field as FormField } from '@varantis/ui/Field';
import { Link } from '@varantis/ui/Link';
import { TextField, type TextFieldHandle } from '@varantis/ui/TextField';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { isUnchanged, mapLoqateAddress, toAddressPatch, type EnteredAddress } from './addressRules';
import { ChangeCodeStep } from './ChangeCodeStep';
import { ChangeStack } from './ChangeStack';
import { ChangeSuccess } from './ChangeSuccess';
import { ContinueButton, errorProps } from './ContinueButton';
import { createFlowMemory } from './createFlowMemory';
import { useEnterStep } from './useEnterStep';

const paths = appRoutePaths.accountFlows;
const flow = 'change_address';
const change = { field_type: 'address', screen_name: 'account_change_address' } as const;
const NOT_VALID = 'Address validation failed';

/**
 * Made once at module level, because the provider and the hook work only as a pair. The name given
 * here ends up in the error that the hook throws outside its provider.
 */
const [ChangeVerifiedAddressProvider, useChangeVerifiedAddressContext] =
  createFlowMemory<EnteredAddress>('ChangeVerifiedAddress');

/**
 * The provider wraps the whole stack, so what the enter step stores is still there when the later
 * steps show.
 */
export const ChangeVerifiedAddressLayout = () => (
  <ChangeVerifiedAddressProvider>
    <ChangeStack label="Change address" size="account" first="enter-address" />
  </ChangeVerifiedAddressProvider>
);

/**
 * The country is not a field: it is settled when the screen opens and has no input or message of
 * its own.
 */
type Field = Exclude<keyof EnteredAddress, 'country'>;
/**
 * Serves twice: as "no errors" for the messages, and as a blank form under a new address, since
 * both are the same keys with empty strings.
 */
const noMessages: Record<Field, string> = { streetAddress: '', houseNumber: '', city: '', state: '', zipCode: '' };
/**
 * The order matters. It follows the form from top to bottom, so the first field found wrong is
 * also the highest one on the screen.
 */
const FIELDS = Object.keys(noMessages) as Field[];

export function EnterVerifiedAddressScreen() {
  const step = useEnterStep({
    flow,
    screen: 'enter_address',
    change,
    memory: useChangeVerifiedAddressContext(),
    verifyPath: paths.changeVerifiedAddressVerifyMfa,
  });
  // Kept in state without a setter, so the country stays as it was on the first render even if the
  // user record changes. Whatever is not "CA", a missing user included, counts as "US".
  const [country] = useState<AddressCountry>(() => (authState.user.peek()?.address.country === 'CA' ? 'CA' : 'US'));
  const [search, setSearch] = useState('');
  const [searchMessage, setSearchMessage] = useState('');
  // Null means that the search is showing; a value means that the form is. Nothing here sets it
  // back to null.
  const [address, setAddress] = useState<EnteredAddress | null>(null);
  const [messages, setMessages] = useState(noMessages);
  const inputs = useRef<Partial<Record<Field, TextFieldHandle | null>>>({});

  // Both tables go from code to name. The address holds the code while the picker shows and
  // returns the name, so a choice is looked up backwards: picking the name listed under "ON"
  // stores "ON", and a name that is not found stores an empty string.
  const regions = country === 'CA' ? PROVINCE_LOOKUP_BY_CODE : STATE_LOOKUP_BY_CODE;
  const regionLabel = country === 'CA' ? 'Province' : 'State';
  // Carries the search text over as the street line. With " 12 Main St " typed, the form opens
  // with "12 Main St", the other fields blank and the cursor in the street field, because the city
  // is empty.
  const enterByHand = () => setAddress({ ...noMessages, streetAddress: search.trim(), country });

  function refuseSearch() {
    setSearchMessage(INVALID_STREET_ADDRESS_MESSAGE);
    step.refuse(INVALID_STREET_ADDRESS_MESSAGE);
    step.fail({ failure_reason: 'invalid_address', error_message: INVALID_STREET_ADDRESS_MESSAGE });
  }

  function handleContinue() {
    // The keyboard's submit key on the last field also lands here, so the disabled button alone
    // would not stop a second send.
    if (step.isBusyNow()) return;
    step.pressed();
    setSearchMessage('');
    setMessages(noMessages);
    // While the search is showing, Continue sends nothing. It opens the form if something was
    // typed and complains if nothing was.
    if (!address) {
      // What was typed but not chosen goes on in the form.
      if (search.trim()) enterByHand();
      else refuseSearch();
      return;
    }
    const checked = enterVerifiedAddressSchema.safeParse(address);
    if (!checked.success) {
      // A copy, because the loop below writes into it and noMessages must stay blank for the next
      // reset and the next new form.
      const found = { ...noMessages };
      for (const field of FIELDS) found[field] = firstMessage(checked.error, field) ?? '';
      setMessages(found);
      step.refuse(NOT_VALID);
      step.fail({ failure_reason: 'invalid_address', error_message: NOT_VALID });
      // Focus goes to the first wrong field: with city and zipCode both wrong, that is city. The
      // region picker registers no handle, so if state comes first the focus stays where it is.
      inputs.current[FIELDS.find((field) => found[field]) ?? 'streetAddress']?.focus();
      return;
    }
    // Stops an address that is already on file before any request goes out or a code is asked for.
    if (isUnchanged(checked.data, authState.user.peek()?.address)) {
      step.setNotification(ADDRESS_UNCHANGED_NOTIFICATION);
      step.tell('Address unchanged', 'validation');
      return;
    }
    // The patch is what the platform gets; the checked address is what the later steps work with.
    void step.send({ address: toAddressPatch(checked.data) }, checked.data);
  }

  // Only the edited field loses its message, and the others keep theirs until the next Continue.
  // The check on held keeps the address null if no form is open.
  const change$ = (field: Field) => (text: string) => {
    setAddress((held) => held && { ...held, [field]: text });
    setMessages((held) => ({ ...held, [field]: '' }));
  };
  // Everything the text inputs share. With a next field, the submit key moves the focus there;
  // without one, as for zipCode, it submits the form.
  const fieldProps = (field: Field, next?: Field) => ({
    ref: (input: TextFieldHandle | null) => {
      inputs.current[field] = input;
    },
    labelTextSize: 'sm-bold' as const,
    testID: `change-address-${field}`,
    blurOnSubmit: false,
    returnKeyType: 'next' as const,
    value: address?.[field] ?? '',
    onChange: change$(field),
    // Reports the field with the message it shows at that moment, so that a blur can be told apart
    // as good or bad.
    onBlur: () => step.leftField(field, address?.[field] ?? '', messages[field]),
    onSubmitEditing: next ? () => inputs.current[next]?.focus() : handleContinue,
    ...errorProps(messages[field]),
  });

  return (
    <AccountFlowLayout
      {...step.frame}
      headerTitle="ADDRESS"
      subtitle="To change your address, you'll need to verify your account with a code sent to your phone."
      cta={<ContinueButton isBusy={step.isBusy} onPress={handleContinue} />}
    >
      {address === null ? (
        <View className="gap-md">
          <AddressSearchField
            testID="change-address-search"
            country={country}
            value={search}
            onChange={(text) => {
              setSearch(text);
              setSearchMessage('');
            }}
            onAddress={(found) => setAddress({ ...noMessages, ...mapLoqateAddress(found), country })}
            {...errorProps(searchMessage)}
          />
          <Link size="md" onPress={enterByHand}>
            Enter address manually
          </Link>
        </View>
      ) : (
        <View className="gap-md">
          <TextField
            {...fieldProps('streetAddress', 'houseNumber')}
            // What was found is complete; what is typed goes on here.
            autoFocus={!address.city}
            label="Street Address"
            autoComplete="address-line1"
            textContentType="streetAddressLine1"
          />
          <TextField
            {...fieldProps('houseNumber', 'city')}
            label="Apartment, Suite (optional)"
            autoComplete="address-line2"
            textContentType="streetAddressLine2"
          />
          <TextField {...fieldProps('city', 'zipCode')} label="City" textContentType="addressCity" />
          <FormField label={regionLabel} labelTextSize="sm-bold" {...errorProps(messages.state)}>
            <BottomSheetPicker
              label={regionLabel}
              options={Object.values(regions)}
              value={regions[address.state] ?? ''}
              isInvalid={Boolean(messages.state)}
              onValueChange={(name) =>
                change$('state')(Object.keys(regions).find((code) => regions[code] === name) ?? '')
              }
            />
          </FormField>
          <TextField
            {...fieldProps('zipCode')}
            label={country === 'CA' ? 'Postal Code' : 'ZIP Code'}
            autoComplete="postal-code"
            textContentType="postalCode"
          />
        </View>
      )}
    </AccountFlowLayout>
  );
}

/**
 * Builds the patch again from the remembered address with the same function as the enter step, so
 * both requests carry the same body. The result compares the entered state with the one on file
 * when it runs: "NJ" against "NY" gives true, and a missing state on file counts as an empty
 * string.
 */
export function ChangeVerifiedAddressVerifyMFARoute() {
  return (
    <ChangeCodeStep
      flow={flow}
      change={change}
      start={paths.changeVerifiedAddressEnterAddress}
      successPath={paths.changeVerifiedAddressSuccess}
      memory={useChangeVerifiedAddressContext()}
      patch={(address) => ({ address: toAddressPatch(address) })}
      result={({ state }) => ({ address_state_changed: state !== (authState.user.peek()?.address.state ?? '') })}
      errorMessages={{
        send422: 'No change to apply. Please enter a different address.',
        send404: 'An error occurred. Please try again later.',
      }}
    />
  );
}

/**
 * Empty parts are dropped before joining, so a missing apartment leaves no trailing space and an
 * empty line leaves no gap. Each remaining part gets its own line.
 */
export function ChangeVerifiedAddressSuccessScreen() {
  return (
    <ChangeSuccess
      flow={flow}
      start={paths.changeVerifiedAddressEnterAddress}
      memory={useChangeVerifiedAddressContext()}
      message={({ streetAddress, houseNumber, city, state, zipCode }) =>
        [
          'Your address has been successfully changed to',
          formatAddress([streetAddress, houseNumber].filter(Boolean).join(' ')),
          formatCityStateZip(city, state, zipCode),
        ]
          .filter(Boolean)
          .join('\n')
      }
    />
  );
}
