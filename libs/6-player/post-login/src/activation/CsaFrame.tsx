import { Body, Display } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { WindowStep } from '../views/WindowStep';

interface CsaFrameProps {
  title: string;
  /** A long title in smaller letters. */
  isLongTitle?: boolean;
  text?: string;
  /** Above the title. */
  graphic?: ReactNode;
  children?: ReactNode;
  /** The buttons, at the bottom of the window. */
  footer: ReactNode;
}

/** One step: what it says, and below it what the player can do. */
export const CsaFrame = ({ title, isLongTitle, text, graphic, children, footer }: CsaFrameProps) => (
  <WindowStep footer={footer}>
    <View className="grow justify-center gap-lg py-md">
      {graphic}
      <View className="gap-xs">
        <Display size={isLongTitle ? 'lg-bold' : 'xl-bold'} role="heading" aria-level={1} className="text-center">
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
  </WindowStep>
);
