/*
 * Lays out the header in up to two rows. The upper one is there when either secondary slot is
 * filled, and paints its own colour over the frame's background. The main one runs from back
 * button and logo past the centre slot to the trailing controls; a title is not drawn here.
 */
import { View } from 'react-native';
import { BackButton } from './BackButton';
import { HeaderFrame } from './HeaderFrame';
import { HeaderLogo } from './HeaderLogo';
import type { GlobalHeaderProps } from './types';
import { useGlobalHeader } from './useGlobalHeader';
import { WideTrailing } from './WideTrailing';

/** The header of wide browser windows. */
export function GlobalHeaderWeb(props: GlobalHeaderProps) {
  // The flag picks the wide background table and makes sbk-web the design type unless the caller
  // names one.
  const header = useGlobalHeader(props, true)._props;
  const { secondaryLeftSlot, secondaryRightSlot, _background, _classes } = header;
  return (
    <HeaderFrame header={header}>
      {(secondaryLeftSlot || secondaryRightSlot) && (
        <View className={_classes.secondaryRow()} style={{ backgroundColor: _background.secondaryColor ?? undefined }}>
          <View className={_classes.secondaryRowLeft()}>{secondaryLeftSlot}</View>
          <View className={_classes.secondaryRowRight()}>{secondaryRightSlot}</View>
        </View>
      )}
      <View className={_classes.mainRow()}>
        <View className={_classes.mainRowLeft()}>
          <BackButton {...header} />
          <HeaderLogo {...header} isWide />
        </View>
        {header.centerSlot}
        <View className={_classes.spacer()} />
        <WideTrailing {...header} />
      </View>
    </HeaderFrame>
  );
}
