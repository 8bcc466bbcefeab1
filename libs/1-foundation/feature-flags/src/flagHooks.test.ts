/*
 * Runs each exported hook against a mocked `useFlag` and checks that the key it asks for is in the
 * catalogue and fits the hook's own name.
 */
import { renderHook } from '@testing-library/react-native';
import { flagCatalogue } from './catalogue/flagCatalogue';
import * as flagHooks from './flagHooks';
import { useFlag } from './useFlag';

jest.mock('./useFlag', () => ({ useFlag: jest.fn(() => ({ value: true })) }));

it.each(Object.entries(flagHooks))('%s reads the flag that it is named after', (name, hook) => {
  renderHook(hook);
  const key = jest.mocked(useFlag).mock.lastCall?.[0] ?? '';
  expect(flagCatalogue).toHaveProperty(key);
  // The suffix is optional because `usePromosOptIn` has none.
  expect(name.toLowerCase()).toMatch(new RegExp(`^use${key.replace('ff_', '').toLowerCase()}(flag)?$`));
});
