import type { Picture, StepContent } from '@varantis/branded';
import { Button } from '@varantis/ui/Button';
import { StatusBar } from '@varantis/ui/StatusBar';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { Image, ScrollView, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useInsets } from '@varantis/ui/Layer';
import { onFirstTap } from '../store/onboardingStore';

/** Below it, as on a phone turned sideways, the picture would push what is asked out of sight. */
const LEAST_HEIGHT = 480;

interface StepLayoutProps {
  content: StepContent;
  /** The picture at the top, and what stands on it. */
  picture?: Picture | null;
  hero: ReactNode;
  children?: ReactNode;
  /** Said below the text as soon as there is something to say. */
  notice?: string;
  isBusy?: boolean;
  onAction: () => void;
  onSkip: () => void;
}

/** What all steps share: a picture, a sentence or two, one thing to do, and the way on without it. */
export function StepLayout({ content, picture, hero, children, notice, isBusy, onAction, onSkip }: StepLayoutProps) {
  const insets = useInsets();
  const hasRoom = useWindowDimensions().height >= LEAST_HEIGHT;
  return (
    <View className="flex-1 bg-bg-base">
      <StatusBar over={hasRoom ? 'dark' : undefined} />
      <ScrollView contentContainerClassName="grow pb-md" bounces={false}>
        {hasRoom ? (
          <View
            className="min-h-[200px] w-full grow items-center justify-center overflow-hidden rounded-b-3xl bg-brand-vrn-pine py-lg"
            style={{ paddingTop: insets.top }}
          >
            {picture && (
              <Image source={picture} resizeMode="cover" aria-hidden className="absolute inset-0 h-full w-full" />
            )}
            {hero}
          </View>
        ) : (
          <View style={{ height: insets.top }} />
        )}
        <Animated.View entering={FadeIn.duration(300)} className="w-full max-w-md gap-sm self-center px-lg pt-xl">
          <Heading size="2xl-bold" accessibilityRole="header" aria-level={1} className="text-center">
            {content.title}
          </Heading>
          <Body size="lg" color="fg-moderate" className="text-center">
            {content.body}
          </Body>
          {children ? <View className="gap-sm pt-sm">{children}</View> : null}
        </Animated.View>
      </ScrollView>
      <View className="w-full max-w-md gap-xs self-center px-lg pb-md pt-xs">
        <View accessibilityLiveRegion="polite">
          {notice ? (
            <Body color="fg-moderate" className="pb-xs text-center">
              {notice}
            </Body>
          ) : null}
        </View>
        <Button size="lg" fluid text={content.action} loading={isBusy} onPress={onFirstTap(onAction)} />
        <Button type="minimal" fluid text={content.skip} onPress={onFirstTap(onSkip)} />
      </View>
    </View>
  );
}
