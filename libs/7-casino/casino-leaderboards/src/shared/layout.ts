import { VOG_GOLD_BORDER } from '@varantis/casino-ui/brand';
import { Platform, type ViewStyle } from 'react-native';

const UNIFIED_CTA_BUTTON_HEIGHT = 32;
const ANDROID_CTA_PILL_WIDTH = 279;
export const UNIFIED_CTA_ANDROID_SIZE_STYLE: ViewStyle = {
  width: ANDROID_CTA_PILL_WIDTH,
  height: UNIFIED_CTA_BUTTON_HEIGHT,
};
/** How much higher the buttons of a live board stand there. */
export const ANDROID_COMPETITION_CTA_EXTRA_LIFT = 24;
export const UNIFIED_CTA_PILL_SHELL_STYLE: ViewStyle = {
  borderRadius: 100,
  borderWidth: 1,
  borderColor: VOG_GOLD_BORDER,
  overflow: 'hidden',
};
export const UNIFIED_CTA_PRESSABLE_WEB_STYLE: ViewStyle | undefined = Platform.select({
  web: { maxWidth: '100%' },
  default: undefined,
});
export const UNIFIED_CTA_GRADIENT_STYLE: ViewStyle = {
  height: UNIFIED_CTA_BUTTON_HEIGHT,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 100,
};
/** Only a browser needs it: the results end there above the site's own footer. */
export const WEB_COMPLETED_SPACER_HEIGHT = 12;
