/*
 * Lays out the header for phones and narrow browser windows: back button, then a slot, logo or
 * title, then the trailing controls, on the frame's dark surface.
 */
import { View } from 'react-native';
import { BackButton } from './BackButton';
import { HeaderFrame } from './HeaderFrame';
import { HeaderLogo } from './HeaderLogo';
import { HeaderTitle } from './HeaderTitle';
import { MobileTrailing } from './MobileTrailing';
import type { GlobalHeaderProps } from './types';
import { useGlobalHeader } from './useGlobalHeader';

export function GlobalHeaderMobile(props: GlobalHeaderProps) {
  const header = useGlobalHeader(props)._props;
  const { centerSlot, showLogo, _classes } = header;
  // A centerSlot of null or undefined gives way to the logo or title, but false counts as given
  // and leaves the place empty.
  return (
    <HeaderFrame header={header}>
      <View className={_classes.content()}>
        <View className={_classes.left()}>
          <BackButton {...header} />
          {centerSlot ?? (showLogo ? <HeaderLogo {...header} /> : <HeaderTitle {...header} />)}
        </View>
        <MobileTrailing {...header} />
      </View>
    </HeaderFrame>
  );
}
