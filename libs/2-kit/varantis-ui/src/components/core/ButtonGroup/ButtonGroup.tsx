/*
 * Draws a fixed line of text in a styled view, and wraps it in a component that also warns on the
 * console.
 */
import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Body } from '../Typography/Typography';

const ButtonGroupStyles = tv({ base: 'vui__component', slots: { vui__component: 'vui__component' } });

export const ButtonGroupComponent = () => (
  <View className={ButtonGroupStyles().vui__component()}>
    <Body>Varantis UI ButtonGroup component</Body>
  </View>
);

/** Keeps the name for a row of buttons. */
export const ButtonGroup = () => {
  // Being in the body, it logs on every render.
  console.warn('ButtonGroup component: Rendered');
  return <ButtonGroupComponent />;
};
