/*
 * Draws the panel beside the sign-up steps on desktop web. `DesktopArea` makes it as wide as the
 * window less the form's column, and `DesktopPanel` lays the brand's splash picture behind its
 * children. `Content` chooses what stands in front: the applied offer's picture, else its
 * headline, else the brand's default picture. The offer is read from shared state, so the panel
 * follows when it changes.
 */
import { getSplashPicture, useBrandedAssets } from '@varantis/branded';
import { DESKTOP_CONTENT_WIDTH } from '@varantis/sign-up-journey/flow';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { appliedOffer$ } from '../offers/appliedOffer';

/**
 * The share of the measured height that the picture may take: 280 where 800 are there.
 */
const OFFER_HEIGHT = 0.35;

/** The operator's picture of an offer, once the place that it gets is known. */
function OfferPicture({ url }: { url: string }) {
  // Zero means "not measured yet", and the image isn't mounted until `onLayout` reports a height.
  const [height, setHeight] = useState(0);
  return (
    <View
      className="size-full items-center justify-center"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {height > 0 && (
        <Image
          source={{ uri: url }}
          resizeMode="contain"
          accessibilityLabel="Bonus image"
          style={{ width: '80%', height: height * OFFER_HEIGHT }}
        />
      )}
    </View>
  );
}

/**
 * The lower height goes with a headline, which needs room above the picture. A brand without a
 * goblet shows nothing here.
 */
function DefaultPicture({ height }: { height: '50%' | '70%' }) {
  const { RewardsGoblet } = useBrandedAssets();
  return RewardsGoblet ? (
    <Image source={RewardsGoblet} resizeMode="contain" alt="" style={{ width: '80%', height }} />
  ) : null;
}

function Content() {
  const offer = useValue(appliedOffer$);
  const { homepageBannerHeadline: headline, homepageBannerSubHeadline: subHeadline } = offer?.homepageData ?? {};

  // An offer that has both a picture and a headline shows the picture alone.
  if (offer?.darkModeImageUrl) return <OfferPicture url={offer.darkModeImageUrl} />;
  // Also the way taken without an offer. A subheadline by itself isn't shown, since it is drawn
  // only under a headline.
  if (!headline) return <DefaultPicture height="70%" />;
  return (
    <View className="size-full items-center justify-center gap-xl">
      <View className="items-center gap-xs px-xl">
        <Heading size="xl-bold" color="fg-global-white" className="text-center">
          {headline}
        </Heading>
        {subHeadline ? (
          <Body size="lg" color="fg-global-white" className="text-center">
            {subHeadline}
          </Body>
        ) : null}
      </View>
      <DefaultPicture height="50%" />
    </View>
  );
}

/** The brand's picture beside what a player does on a desktop. */
export function DesktopPanel({ children = <DefaultPicture height="70%" />, ...view }: ViewProps) {
  const picture = getSplashPicture(true);
  return (
    <View {...view} className="items-center justify-center overflow-hidden bg-bg-default">
      {picture && <Image source={picture} resizeMode="cover" alt="" style={[StyleSheet.absoluteFill, fill]} />}
      <View className="w-full items-center justify-center" style={{ height: '90%' }}>
        {children}
      </View>
    </View>
  );
}

/** Beside the steps: what the player gets for joining. */
export function DesktopArea() {
  // Read before the early return, because hooks must run in the same order on each render.
  const { width } = useWindowDimensions();
  if (!useIsDesktopWeb()) return null;
  return (
    <DesktopPanel testID="registration-desktop-area" style={{ width: width - DESKTOP_CONTENT_WIDTH }}>
      <Content />
    </DesktopPanel>
  );
}

/**
 * May stand below the component that uses it, since it is read only during a render, when the
 * module has run to its end. Code that reads it while the module loads would have to come after
 * it.
 */
const fill = { width: '100%', height: '100%' } as const;
