import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Body } from '../../core/Typography/Typography';

// Names that the kit keeps for components it does not have. The warnings tell whoever mounts one by mistake.

const EventHeaderStyles = tv({ base: 'vui__component' });
const MarketFixtureStyles = tv({ base: 'vui__component' });

export const EventHeaderComponent = () => (
  <View className={EventHeaderStyles()}>
    <Body>Varantis UI EventHeader component</Body>
  </View>
);

export const MarketFixtureComponent = () => (
  <View className={MarketFixtureStyles()}>
    <Body>Varantis UI MarketFixture component</Body>
  </View>
);

export function EventHeader() {
  console.warn('EventHeader component: Rendered');
  return <EventHeaderComponent />;
}

export function MarketFixture() {
  console.warn('MarketFixture component: Rendered');
  return <MarketFixtureComponent />;
}
