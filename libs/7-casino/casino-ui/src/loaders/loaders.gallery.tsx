/*
 * Shows the casino's waiting screen in the component gallery: the base props apply first, and the
 * named states list what differs from them.
 */
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { View } from 'react-native';

import { CasinoLoaderTypeEnum, SovrelBackground, type SovrelBackgroundProps } from './SovrelBackground';

/** Logo and background are those of the edition in which the gallery is opened. */
export const gallery: GalleryEntry = {
  name: 'SovrelBackground',
  // The drawings behind the header take their size from the parent, so the wrapper gives the
  // screen a definite height of 560 to fill.
  component: (props: SovrelBackgroundProps) => (
    <View style={{ height: 560 }}>
      <SovrelBackground {...props} />
    </View>
  ),
  props: { header: 'Gem Cartel', isGeolocationVerified: true, withLoadingText: true },
  states: {
    'checking the location': { isGeolocationVerified: false },
    'with a line below and a way out': {
      subheader: 'Just a moment',
      buttons: <Button type="minimal" size="sm" text="Cancel" onPress={() => undefined} />,
    },
    lobby: { type: CasinoLoaderTypeEnum.Lobby_Loader, header: 'Casino Lobby' },
  },
  width: 375,
};
