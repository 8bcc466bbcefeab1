import type { TextProps } from 'react-native';

/** A text that can be pressed is not reached by the keyboard by itself. */
export const getInlineTextLinkProps = (onPress: () => void): TextProps =>
  ({
    accessibilityRole: 'link',
    onPress,
    tabIndex: 0,
    onKeyDown(event: { key: string; preventDefault: () => void }) {
      if (event.key !== 'Enter') return;
      event.preventDefault();
      onPress();
    },
  }) as TextProps;
