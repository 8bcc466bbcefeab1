import { getOutagePictures } from '@varantis/branded';
import { StatusBar } from '@varantis/ui/StatusBar';
import { themeInMode, useVUITheme, VUITheme } from '@varantis/ui/theme';
import type { ReactNode } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { useInsets } from '@varantis/ui/Layer';
import type { OutageStyle } from './splashOutageConfig';

/** Height at which the picture was drawn; wider windows stretch it sideways only. */
const PICTURE_HEIGHT = 844;

/** The page around the message. Its colours are the brand's, in a light and a dark app alike. */
export function OutageFrame({ style, children }: { style: OutageStyle; children: ReactNode }) {
  const { theme } = useVUITheme();
  const { top } = useInsets();
  const pictures = getOutagePictures();
  const isLight = style.backgroundColor === '#ffffff';
  return (
    <VUITheme theme={themeInMode(theme, isLight ? 'light' : 'dark')}>
      <StatusBar />
      <ScrollView
        style={{ backgroundColor: style.backgroundColor }}
        contentContainerStyle={{ flexGrow: 1, paddingTop: top }}
        bounces={false}
      >
        {pictures && (
          <Image
            source={pictures.background}
            resizeMode="stretch"
            aria-hidden
            style={{ position: 'absolute', top: 0, left: 0, width: '100%', height: PICTURE_HEIGHT }}
          />
        )}
        {pictures && (
          // On a taller page the glow at the picture's foot would end in an edge; mirrored, it fades out.
          <View
            aria-hidden
            className="absolute inset-x-0 bottom-0 overflow-hidden"
            style={{ top: PICTURE_HEIGHT, maxHeight: PICTURE_HEIGHT / 2 }}
          >
            <Image
              source={pictures.background}
              resizeMode="stretch"
              style={{ width: '100%', height: PICTURE_HEIGHT, transform: [{ scaleY: -1 }] }}
            />
          </View>
        )}
        {pictures && (
          <View className="h-[216px] items-center justify-center">
            <Image
              source={pictures.brandLogo}
              resizeMode="contain"
              accessible
              accessibilityRole="image"
              accessibilityLabel="Brand logo"
              style={{ width: 220, height: 58 }}
            />
          </View>
        )}
        <View className="w-full max-w-md grow items-center self-center px-lg pb-lg pt-2xl">{children}</View>
      </ScrollView>
    </VUITheme>
  );
}
