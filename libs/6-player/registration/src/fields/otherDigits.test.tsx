/*
 * Types digits of other scripts into the rendered fields and expects plain ASCII ones in the form.
 * A full social security number must shrink to its last four digits, and a Canadian postal code
 * must come out in capitals.
 */
import { type FieldId, ID, registrationFormState, resetForm } from '@varantis/sign-up-journey/flow';
import { fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { AddressFields } from './AddressFields';
import { NationalIdField } from './NationalIdField';

it.each<[FieldId, string, string]>([
  [ID.SSN, '١٢٣٤', '1234'],
  [ID.SSN, '١٢٣-٤٥-٦٧٨٩', '6789'],
  [ID.ZIP, '३९२०१', '39201'],
  [ID.ZIP, 'k१a ०b१', 'K1A 0B1'],
])('the field %s takes "%s" as %s', async (field, typed, meant) => {
  resetForm();
  // Else the address is searched first.
  registrationFormState.values[ID.ADDRESS_LINE_ONE].set('12 Main Street');
  // Only the last case has a small Latin letter, so it alone gets the Canadian address fields.
  const Step = () => (field === ID.SSN ? <NationalIdField /> : <AddressFields isCanadian={/[a-z]/.test(typed)} />);
  renderRouter({ details: Step }, { initialUrl: '/details' });
  await fireEvent.changeText(screen.getByTestId(field), typed);
  expect(registrationFormState.values[field].peek()).toBe(meant);
});
