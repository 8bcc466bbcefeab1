/*
 * Turns the logo settings into a lockup, which is either one home button or a plain row of icons.
 * useGlobalHeader has already filled in the theme's logos; here they become slots by the rules of
 * the layout.
 */
import { Icon } from '../Icon/Icon';
import { LogoLockup } from '../LogoLockup/LogoLockup';
import type { LogoLockupGap } from '../LogoLockup/logoLockupStyles';
import type { LogoSlot } from '../LogoLockup/types';
import { Pressable } from '../Pressable/Pressable';
import type { LogoIcon } from './types';
import type { HeaderBundle } from './useGlobalHeader';

/**
 * mobileSize wins over size, and 3xl is the last resort: an icon with size 180 and mobileSize 5xl
 * is drawn at 5xl.
 */
const mobileSlot = (icon: LogoIcon): LogoSlot => ({
  content: icon.component ?? (
    <Icon name={icon.name} size={icon.mobileSize ?? icon.size ?? '3xl'} color={icon.color} mode="dark" decorative />
  ),
  href: icon.href,
  onPress: icon.onPress,
  accessibilityLabel: icon.accessibilityLabel ?? `Image of ${icon.exactAsset ?? icon.name}`,
});

const wideSlot = (icon: LogoIcon): LogoSlot => {
  const size = icon.size ?? '3xl';
  // An exact asset is passed on without a mode; a plain name asks for the dark one.
  const picture = icon.exactAsset ? { name: icon.exactAsset, exact: true } : { name: icon.name, mode: 'dark' as const };
  return {
    content: icon.component ?? <Icon {...picture} size={size} color={icon.color} decorative />,
    href: icon.href,
    onPress: icon.onPress,
    accessibilityLabel: icon.accessibilityLabel,
  };
};

export function HeaderLogo({
  showLogo,
  logo,
  onLogoPress,
  testID,
  isWide = false,
}: HeaderBundle & { isWide?: boolean }) {
  if (!showLogo) return null;
  const { icons, gap = 4, showDivider, dividerColor, hasPerIconPress } = logo;
  const logoTestID = `${testID}-logo`;
  // A button around icons with presses of their own would nest buttons, so hasPerIconPress turns
  // the outer one off.
  const isButton = onLogoPress !== undefined && !hasPerIconPress;
  // The test ID sits on the button if there is one; otherwise the wide lockup carries it and the
  // mobile one has none. A showDivider of true becomes 'all', and undefined becomes false.
  const lockup = (
    <LogoLockup
      testID={isWide && !isButton ? logoTestID : undefined}
      slots={icons.map(isWide ? wideSlot : mobileSlot)}
      gap={gap as LogoLockupGap}
      divider={showDivider === 'first' ? 'first' : showDivider ? 'all' : false}
      dividerColor={dividerColor}
    />
  );
  if (!isButton) return lockup;
  return (
    <Pressable testID={logoTestID} role="button" aria-label="Home" hitSlop={12} onPress={onLogoPress}>
      {lockup}
    </Pressable>
  );
}
