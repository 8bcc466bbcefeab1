/*
 * Draws the rewards icon on a small plate whose measures all follow from its width.
 */
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';

/**
 * At the default width of 44 the plate is 24 high.
 */
const HEIGHT_TO_WIDTH = 6 / 11;

/** The loyalty programme's sign. `size` is its width. */
export const VarantisRewardsPlacard = ({ size = 44 }: { size?: number }) => (
  <View
    accessible
    role="img"
    aria-label="Varantis Rewards"
    className="items-center justify-center rounded-xs bg-brand-vrn-pine"
    style={{ width: size, height: size * HEIGHT_TO_WIDTH }}
  >
    <Icon name="brand_vrn_rewards" size={Math.round(size * 0.4)} color="fg-global-white" decorative />
  </View>
);
