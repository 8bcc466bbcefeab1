/*
 * Shows a text field for a home address with the matching addresses listed under it, and a short
 * message when there are none or the search fails. The parent owns the text, while
 * useAddressSearch holds the suggestions and the status. Each change goes to both of them, and a
 * pressed suggestion, or the first one on submit, goes to the hook's choose, which either brings a
 * new list or ends in onAddress.
 */
import { ListRow } from '@varantis/ui/ListRow';
import { TextField, type TextFieldProps } from '@varantis/ui/TextField';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import type { AddressCountry, RetrievedAddress } from './addressLookup';
import { cleanDescription } from './addressRules';
import { useAddressSearch } from './useAddressSearch';

/**
 * The two omitted props come back as required, with plain text as their type, because the field
 * doesn't keep its text itself.
 */
interface AddressSearchFieldProps extends Omit<TextFieldProps, 'value' | 'onChange'> {
  value: string;
  onChange: (text: string) => void;
  country: AddressCountry;
  /**
   * Called with the full address once it has been fetched. The field doesn't write the address
   * into its own text, so that is left to the parent.
   */
  onAddress: (address: RetrievedAddress) => void;
  /** The addresses have taken their place under the field, which may be out of sight. */
  onListShown?: () => void;
}

/** One field for a whole address: a few letters bring up addresses to choose from. */
export function AddressSearchField(props: AddressSearchFieldProps) {
  // What remains in field, value included, is spread after the defaults, so a caller can replace
  // the label or the placeholder. onChange is taken out because the field sets its own handler
  // after the spread.
  const { country, onAddress, onListShown, onChange, ...field } = props;
  // While a new search runs, the former suggestions stay on screen and can still be chosen.
  const { suggestions, status, search, choose } = useAddressSearch({ country, onAddress });
  return (
    <View className="gap-xs">
      <TextField
        label="Home address"
        labelTextSize="sm-bold"
        placeholder="Start typing your address"
        autoComplete="street-address"
        textContentType="fullStreetAddress"
        enterKeyHint="search"
        blurOnSubmit={false}
        // The first one is what the player most likely means.
        onSubmitEditing={() => suggestions[0] && void choose(suggestions[0])}
        {...field}
        onChange={(text) => {
          onChange(text);
          // Gets the new text directly, since the value prop still holds the former one until the
          // parent renders again.
          search(text);
        }}
      />
      {suggestions.length > 0 && (
        <View
          role="list"
          aria-label="Addresses"
          className="rounded-md border border-fg-minimal bg-bg-default px-sm"
          onLayout={onListShown}
        >
          {suggestions.map((suggestion, index) => (
            <ListRow
              key={suggestion.Id}
              testID={`address-suggestion-${index}`}
              label={`${suggestion.Text}, ${cleanDescription(suggestion.Description)}`}
              showDivider={index < suggestions.length - 1}
              onPress={() => void choose(suggestion)}
            >
              <Body size="md-bold">{suggestion.Text}</Body>
              <Body size="sm" color="fg-moderate">
                {cleanDescription(suggestion.Description)}
              </Body>
            </ListRow>
          ))}
        </View>
      )}
      {(status === 'empty' || status === 'failed') && (
        <Body size="sm" color="fg-moderate" role="status">
          {status === 'empty'
            ? 'No address found. You can enter it yourself.'
            : 'The search is not available now. Please enter your address yourself.'}
        </Body>
      )}
    </View>
  );
}
