import type { TextProps } from 'react-native';

/** Makes a run of text a link inside its sentence. The caller adds the accessible name and the classes. */
export const getInlineTextLinkProps = (onPress: () => void): TextProps => ({
  accessibilityRole: 'link',
  onPress,
});
