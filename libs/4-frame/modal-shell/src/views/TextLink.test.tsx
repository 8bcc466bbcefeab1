/*
 * Renders the link inside a text and checks its role, its press and the size class it gets when
 * none is named.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Body } from '@varantis/ui/Typography';
import { TextLink } from './TextLink';

it('is a small link within a text', () => {
  const onPress = jest.fn();
  render(
    <Body>
      Read the <TextLink onPress={onPress}>rules</TextLink>
    </Body>,
  );
  const link = screen.getByRole('link', { name: 'rules' });
  expect(link.props.className).toContain('body-xs');
  fireEvent.press(link);
  expect(onPress).toHaveBeenCalledTimes(1);
});
