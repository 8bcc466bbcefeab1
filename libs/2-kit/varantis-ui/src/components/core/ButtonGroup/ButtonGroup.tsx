import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Body } from '../Typography/Typography';

const ButtonGroupStyles = tv({ base: 'vui__component', slots: { vui__component: 'vui__component' } });

const ButtonGroupComponent = () => (
  <View className={ButtonGroupStyles().vui__component()}>
    <Body>Varantis UI ButtonGroup component</Body>
  </View>
);

/** A place kept for a row of buttons; no screen uses it yet. */
const ButtonGroup = () => {
  console.warn('ButtonGroup component: Rendered');
  return <ButtonGroupComponent />;
};
