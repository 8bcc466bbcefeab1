import type { ReactNode } from 'react';
import { View } from 'react-native';
import { VUITheme } from '../../../theme/VUITheme';
import { Background } from '../Background/Background';
import type { HeaderBundle } from './useGlobalHeader';

/** The header's surface. All that stands on it takes the dark theme's colours, as it is dark in every theme. */
export function HeaderFrame({ header, children }: { header: HeaderBundle; children: ReactNode }) {
  const { testID, topInset = 0, _background, _classes, _darkTheme } = header;
  return (
    <VUITheme theme={_darkTheme}>
      <View testID={testID} role="banner" className={_classes.wrapper()} style={{ paddingTop: topInset }}>
        {/* Beside the content, not around it: a background cuts off what hangs over its edges. */}
        <Background {..._background} position="absolute" inset />
        {children}
      </View>
    </VUITheme>
  );
}
