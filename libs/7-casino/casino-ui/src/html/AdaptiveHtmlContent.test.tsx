import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { AdaptiveHtmlContent } from './AdaptiveHtmlContent';

it('leaves the font of a bold word to its type size', () => {
  render(<AdaptiveHtmlContent html="<p>Play <b>once</b> a day</p>" />);
  const { className, style } = screen.getByText('once').props;
  expect(className).toContain('body-md-bold');
  // On the phone even an undefined font would replace it.
  expect(StyleSheet.flatten(style)).not.toHaveProperty('fontFamily');
});
