/*
 * Shows one slide: its animation in a framed picture, then its header, its text and, if it has
 * one, a link. The animation is loaded after mounting and kept in local state, while the words are
 * there from the start. A tapped link only emits its destination, and the how-it-works machine
 * closes the sheet and navigates.
 */
import { type AnimationDocument, VectorAnimation } from '@varantis/casino-ui/animation';
import { messageBus } from '@varantis/core-data-stream';
import { Link } from '@varantis/ui/Link';
import { Body, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { howItWorksLinkTappedTopic } from '../data/topics';
import { VRDB_GRADIENT } from '../look/palette';
import type { Slide } from './slides';

export function HowItWorksSlide({ slide }: { slide: Slide }) {
  const [animation, setAnimation] = useState<AnimationDocument>();
  const { link } = slide;
  useEffect(() => {
    // Each run of the effect has its own flag, so a load that ends after unmounting, or after the
    // slide has changed, can't set an outdated animation.
    let isMounted = true;
    // Without it the slide still says everything.
    slide.load().then(
      (loaded) => isMounted && setAnimation(loaded),
      () => undefined,
    );
    return () => {
      isMounted = false;
    };
  }, [slide]);
  // The gradient fills a frame of fixed proportions, so the layout is the same before the
  // animation arrives or when it fails to load.
  return (
    <View className="gap-xs">
      <View className="aspect-video w-full overflow-hidden rounded-md border border-[#A57D24]">
        <LinearGradient {...VRDB_GRADIENT} style={StyleSheet.absoluteFill} />
        {animation && <VectorAnimation source={animation} loop style={StyleSheet.absoluteFill} />}
      </View>
      {/* As high as the longest slide, so that nothing below moves. */}
      <View className="min-h-[148px] gap-2xs pt-xs">
        <Heading size="md-bold" color="fg-global-white" accessibilityRole="header">
          {slide.header}
        </Heading>
        <Body size="sm" color="fg-global-white">
          {slide.body}
        </Body>
        {link && (
          <Link
            size="sm-bold"
            color="fg-global-white"
            className="self-start"
            textClassName="underline"
            onPress={() => messageBus.emit(howItWorksLinkTappedTopic, { destination: link.destination })}
          >
            {link.text}
          </Link>
        )}
      </View>
    </View>
  );
}
