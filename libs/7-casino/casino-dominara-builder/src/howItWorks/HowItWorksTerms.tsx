/*
 * Shows the terms inside the how-it-works sheet, with a way back to the slides above them. The
 * drawer mounts it only when terms are held, and going back is a message that the how-it-works
 * machine answers by changing the view.
 */
import { AdaptiveHtmlContent } from '@varantis/casino-ui/html';
import { messageBus } from '@varantis/core-data-stream';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { View } from 'react-native';

import type { Terms } from '../data/store';
import { howItWorksTermsBackTopic } from '../data/topics';

export function HowItWorksTerms({ terms }: { terms: Terms }) {
  // Each of the three may be missing, null or empty, and its block is then left out. The double
  // negation matters for an empty string, which would otherwise itself be rendered as bare text in
  // a View, something React Native doesn't allow. With all three empty, just the way back remains.
  const { bannerLink, description, termsAndConditions } = terms;
  return (
    <View className="gap-md">
      <Pressable
        role="button"
        accessibilityLabel="Back to How It Works"
        onPress={() => messageBus.emit(howItWorksTermsBackTopic, {})}
        className="min-h-11 flex-row items-center gap-2xs self-start active:opacity-80"
      >
        <Icon name="icon_ui_chevron-left" size="lg" color="fg-global-white" decorative />
        <Body size="md-bold" color="fg-global-white">
          Dominara Builder
        </Body>
      </Pressable>
      {!!bannerLink && (
        <Image
          source={{ uri: bannerLink }}
          contentFit="contain"
          style={{ width: '100%', aspectRatio: 8 / 3 }}
          accessibilityLabel=""
        />
      )}
      {!!description && <AdaptiveHtmlContent html={description} textColorVar="--color-fg-global-white" />}
      {!!termsAndConditions && (
        <View className="gap-sm rounded-md bg-fg-global-black/60 p-md">
          <Heading size="sm-bold" color="fg-global-white" accessibilityRole="header">
            TERMS & CONDITIONS
          </Heading>
          <AdaptiveHtmlContent
            html={termsAndConditions}
            title="Terms and Conditions"
            textColorVar="--color-fg-global-white"
          />
        </View>
      )}
    </View>
  );
}
