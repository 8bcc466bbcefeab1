import { useEffect, useState } from 'react';
import { Keyboard, View, type ViewProps } from 'react-native';

/** The sheet ends a little above the keyboard's edge. */
const OVERLAP = 10;

/** Keeps what it holds above the keyboard. */
export function KeyboardAwareView({ style, ...rest }: ViewProps) {
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      setKeyboardHeight(endCoordinates.height),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => setKeyboardHeight(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return (
    <View {...rest} style={[style, keyboardHeight > 0 && { paddingBottom: Math.max(0, keyboardHeight - OVERLAP) }]} />
  );
}
