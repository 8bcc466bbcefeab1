import { Body, Display } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface CsaFrameProps {
  title: string;
  text?: string;
  /** Above the title. */
  graphic?: ReactNode;
  children?: ReactNode;
  /** The buttons, at the bottom of the window. */
  footer: ReactNode;
}

/** One step: what it says, and below it what the player can do. */
export const CsaFrame = ({ title, text, graphic, children, footer }: CsaFrameProps) => (
  <View className="w-full grow gap-xl">
    <View className="grow justify-center gap-lg">
      {graphic}
      <View className="gap-xs">
        <Display size="xl-bold" role="heading" aria-level={1} className="text-center">
          {title}
        </Display>
        {text ? (
          <Body size="md" color="fg-moderate" className="text-center">
            {text}
          </Body>
        ) : null}
      </View>
      {children}
    </View>
    <View className="gap-xs">{footer}</View>
  </View>
);
