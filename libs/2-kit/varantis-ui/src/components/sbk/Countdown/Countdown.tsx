import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Body } from '../../core/Typography/Typography';

const CountdownStyles = tv({ base: 'vui__component' });

export const CountdownComponent = () => (
  <View className={CountdownStyles()}>
    <Body>Varantis UI Countdown component</Body>
  </View>
);

/** Keeps the name in the kit. It counts nothing down, and the log tells of whoever draws it. */
export const Countdown = () => {
  console.warn('Countdown component: Rendered');
  return <CountdownComponent />;
};
