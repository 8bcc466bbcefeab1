import { render, screen } from '@testing-library/react-native';
import { Input } from './Input';

// React Native's own translation to Android's names is what has to come out right.
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');

test.each([
  ['address-line1', 'street-address'],
  ['address-line2', 'postal-address-extended'],
  ['postal-code', 'postal-code'],
  ['given-name', 'name-given'],
] as const)('Android fills in a field of the kind %s as %s', (autoComplete, hint) => {
  render(<Input autoComplete={autoComplete} accessibilityLabel="Field" />);
  expect(screen.getByLabelText('Field').props.autoComplete).toBe(hint);
});
