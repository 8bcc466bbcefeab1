/*
 * Holds two small pieces for the game's header: a button that asks for the cashier with a message
 * on the bus, and the icon of the menu button. Neither keeps any state, and the deposit button
 * needs no props.
 */
import { walletDepositOpenTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import Svg, { Path, Rect } from 'react-native-svg';

/** More money without leaving the game. */
export const DepositButton = () => (
  <Pressable
    role="button"
    accessibilityLabel="Deposit funds"
    testID="ige-deposit-button"
    onPress={() => messageBus.emit(walletDepositOpenTopic, {})}
    hitSlop={8}
    className="items-center justify-center rounded-sm border border-fg-global-white p-2xs"
  >
    <Icon name="icon_ui_dollar-sign" size={20} color="fg-global-white" />
  </Pressable>
);

interface IGEMenuBackButtonIconProps {
  color: string;
  /**
   * The width. The height is 10/11 of it, the ratio of the view box: 33 gives 30, and 28 about
   * 25.5.
   */
  size?: number;
}

/** A window with the way out of it to the right. */
export const IGEMenuBackButtonIcon = ({ color, size = 33 }: IGEMenuBackButtonIconProps) => (
  <Svg width={size} height={(size * 10) / 11} viewBox="0 0 33 30" fill="none">
    <Rect x={1.5} y={1.5} width={30} height={27} rx={6} stroke={color} strokeWidth={2} />
    <Path d="M13 8.5 20 15l-7 6.5-1.8-1.9L16 15l-4.8-4.6z" fill={color} />
  </Svg>
);
