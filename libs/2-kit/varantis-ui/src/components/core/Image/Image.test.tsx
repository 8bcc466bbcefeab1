/*
 * Checks through Icon how a picture treats its label and a file that fails to load.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Icon } from '../Icon/Icon';

it('names a picture that has a label and hides one that has none', () => {
  render(
    <>
      <Icon name="ui_warning" accessibilityLabel="Careful" />
      <Icon name="ui_warning" testID="silent" />
    </>,
  );
  expect(screen.getByRole('img', { name: 'Careful' })).toBeTruthy();
  // The plain query skips hidden elements; finding it below with includeHiddenElements shows that
  // it is drawn, only hidden.
  expect(screen.queryByTestId('silent')).toBeNull();
  expect(screen.getByTestId('silent', { includeHiddenElements: true })).toBeTruthy();
});

it('warns about a file that does not load and shows the fallback when asked', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const { UNSAFE_getByProps, UNSAFE_queryByProps } = render(<Icon name="icon_ui_no_such" showFallbackOnError />);
  // These props pick out the expo-image element, where a load error starts.
  fireEvent(UNSAFE_getByProps({ contentFit: 'contain', alt: undefined, cachePolicy: 'disk' }), 'error');
  expect(warn).toHaveBeenCalledWith(
    "VUI: Error loading icon 'icon_ui_no_such'.  Check spelling, and confirm src asset exists in expected location.",
  );
  // The fallback is a built-in drawing, so the element of the failed file is gone.
  expect(UNSAFE_queryByProps({ cachePolicy: 'disk' })).toBeNull();
});
