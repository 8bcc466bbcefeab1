import { Platform, useWindowDimensions } from 'react-native';

const PHONE_MAX_WIDTH = 480;
const CARD_WIDTH = 500;

/** For an overlay of several steps: a phone's whole screen, or a sheet of it, and a card in a wider window. */
export function useWindowLook(onPhone: 'sheet' | 'half-sheet' = 'sheet') {
  const isCard = useWindowDimensions().width > PHONE_MAX_WIDTH && Platform.OS === 'web';
  return isCard ? ({ type: 'modal', size: 'lg', maxWidth: CARD_WIDTH } as const) : ({ type: onPhone } as const);
}
