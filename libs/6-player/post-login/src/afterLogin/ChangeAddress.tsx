/*
 * Replaces the home address in two stages. The player first searches, and a pick or the manual
 * link fills a form whose fields can still be changed. Saving checks the form against a schema,
 * puts messages beside the fields that fail, and otherwise hands the address to onSave in the
 * shape of the attested details.
 */
import { enterVerifiedAddressSchema, firstMessage, formatCaPostal, PO_BOX_MESSAGE } from '@varantis/account-flow';
import { AddressSearchField, cleanPostalCode, isPOBoxAddress } from '@varantis/account-flow/address';
import { PROVINCE_LOOKUP_BY_CODE, STATE_LOOKUP_BY_CODE } from '@varantis/account-flow/regions';
import { BottomSheetPicker } from '@varantis/account-flow/views';
import { getCurrentJurisdiction, isCanadianRegion } from '@varantis/core-jurisdiction';
import { Link } from '@varantis/ui/Link';
import { TextField } from '@varantis/ui/TextField';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { ChangeFieldWrapper } from './ChangeFieldWrapper';
import type { ChangeProps } from './changeScreens';

/**
 * Serves as the blank form and, since an empty message counts as none, as the state without
 * errors. The keys must match those of the schema.
 */
const noTexts = { streetAddress: '', houseNumber: '', city: '', state: '', zipCode: '' };
type Texts = typeof noTexts;
const FIELDS = Object.keys(noTexts) as (keyof Texts)[];

export function ChangeAddress({ current, onSave }: ChangeProps) {
  // Read once on mount, so a change of jurisdiction can't switch country, labels and regions in
  // the middle of typing.
  const [isCanadian] = useState(() => isCanadianRegion(getCurrentJurisdiction()?.jurisdictionCode));
  const [search, setSearch] = useState('');
  // Null while searching, and the form takes over once it is set. Save stays disabled until then.
  const [address, setAddress] = useState<Texts | null>(null);
  const [messages, setMessages] = useState(noTexts);
  const country = isCanadian ? 'CA' : 'US';
  // Keyed by code, with names as values. The picker deals in names, so a choice is looked up and
  // held as its code; a name without a match becomes an empty string.
  const regions = isCanadian ? PROVINCE_LOOKUP_BY_CODE : STATE_LOOKUP_BY_CODE;

  function change(field: keyof Texts, text: string) {
    setAddress((held) => held && { ...held, [field]: text });
    // Typing clears the message of that field alone; the others stay until the next save.
    setMessages((held) => ({ ...held, [field]: '' }));
  }

  /** Who has begun to type a street has moved; everybody else corrects the address that is there. */
  function enterManually() {
    const { street: streetAddress, city, state, postCode: zipCode } = current;
    // A search of '12 Main' gives a form with that street and the rest blank. A search of spaces
    // trims to nothing and brings in the current address, whose street goes into one field with
    // the apartment left blank.
    const typed = search.trim();
    setAddress(typed ? { ...noTexts, streetAddress: typed } : { ...noTexts, streetAddress, city, state, zipCode });
  }

  function save() {
    if (!address) return;
    const checked = enterVerifiedAddressSchema.safeParse({ ...address, country });
    if (!checked.success) {
      const { error } = checked;
      // Every field gets an entry, blank if it passed, so messages from an earlier save don't
      // linger.
      setMessages(Object.fromEntries(FIELDS.map((field) => [field, firstMessage(error, field) ?? ''])) as Texts);
      return;
    }
    // From here on the parsed values count, not the typed ones. '12 Main St' and '4B' become '12
    // Main St 4B', and an empty apartment leaves no trailing space.
    const { streetAddress, houseNumber, city, state, zipCode } = checked.data;
    onSave({
      street: [streetAddress, houseNumber].filter(Boolean).join(' '),
      city,
      state,
      postCode: isCanadian ? formatCaPostal(zipCode) : zipCode,
    });
  }

  // Called as a function, not rendered as a component: a component defined in here would be new on
  // each render, and its input would lose focus.
  const field = (name: keyof Texts, label: string) => (
    <TextField
      label={label}
      labelTextSize="md-bold"
      testID={`attestation-change-${name}`}
      value={address?.[name] ?? ''}
      status={messages[name] ? 'negative' : undefined}
      statusMessage={messages[name] || undefined}
      onChange={(text) => change(name, text)}
    />
  );
  const region = isCanadian ? 'Province' : 'State';

  return (
    <ChangeFieldWrapper
      subtitle="Change your home address"
      description="Enter the address where you live. We can't accept P.O. boxes."
      isDisabled={!address}
      onSave={save}
    >
      {address ? (
        <>
          {field('streetAddress', 'Street address')}
          {field('houseNumber', 'Apartment, suite (optional)')}
          {field('city', 'City')}
          <View className="gap-2xs">
            <Body size="md-bold">{region}</Body>
            <BottomSheetPicker
              label={region}
              options={Object.values(regions)}
              value={regions[address.state] ?? ''}
              onValueChange={(name) =>
                change('state', Object.keys(regions).find((code) => regions[code] === name) ?? '')
              }
            />
            {messages.state ? (
              <Body size="sm" color="status-negative" role="alert">
                {messages.state}
              </Body>
            ) : null}
          </View>
          {field('zipCode', isCanadian ? 'Postal code' : 'ZIP code')}
        </>
      ) : (
        <>
          <AddressSearchField
            autoFocus
            testID="attestation-change-address"
            country={country}
            value={search}
            onChange={setSearch}
            onAddress={(found) => {
              const { Line1: streetAddress, City: city, ProvinceCode: state, PostalCode } = found;
              setAddress({ ...noTexts, streetAddress, city, state, zipCode: cleanPostalCode(PostalCode) });
              // A P.O. box still fills the form, but its message shows at once, before any save.
              setMessages({ ...noTexts, streetAddress: isPOBoxAddress(found) ? PO_BOX_MESSAGE : '' });
            }}
          />
          <Link size="md" onPress={enterManually}>
            Enter address manually
          </Link>
        </>
      )}
    </ChangeFieldWrapper>
  );
}
