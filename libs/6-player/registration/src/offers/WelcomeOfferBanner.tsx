/*
 * Shows the promo code that a registration has claimed, as a full banner or as one slim line. The
 * state comes from the flow store: nothing is shown without a validated code, and while a code is
 * being checked there is a skeleton or nothing. Otherwise picture and texts are built once and put
 * into a pressable frame or a plain one. The texts come from appliedOffer$, which is null when the
 * stored details belong to another code, so the headline has fallbacks. A press opens the details
 * overlay with the origin "registration", which lets the player change the code there.
 */
import { getBrand, isCasinoBrand } from '@varantis/core-buildtime-config';
import { CtaTexts, Locations, trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { flowActions, welcomeOffer$ } from '@varantis/sign-up-journey/flow';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Skeleton } from '@varantis/ui/Skeleton';
import { cx } from '@varantis/ui/styling';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { OfferPicture } from '../offerPicture/OfferPicture';
import { appliedOffer$ } from './appliedOffer';

/**
 * The details overlay falls back to the same words, so banner and sheet agree when an offer has no
 * headline.
 */
export const NEW_CUSTOMERS = 'New Customers: Welcome Offer';

/** The picture that editors chose; none for the full banner of a casino, which keeps to the app's own. */
function getWelcomeOfferBannerUrl(pictures: {
  isSlim: boolean;
  isCasinoBrand: boolean;
  cmsSlimUrl?: string;
  cmsLightModeUrl?: string;
}): string | null {
  // Slim is decided before the brand, so a casino takes the editors' slim picture too and passes
  // over just their full one.
  if (pictures.isSlim) return pictures.cmsSlimUrl ?? null;
  return (pictures.isCasinoBrand ? undefined : pictures.cmsLightModeUrl) ?? null;
}

const WelcomeOfferCardSkeleton = () => (
  <View
    className="w-full justify-center gap-2xs rounded-lg bg-bg-layer-one px-md"
    style={{ height: 65 }}
    testID="registration-welcome-offer-card-skeleton"
    role="none"
    accessibilityLabel="Loading welcome offer"
  >
    <Skeleton width={150} height={16} />
    <Skeleton width={80} height={12} />
  </View>
);

interface WelcomeOfferBannerProps {
  /** "slim" is one line. */
  variant?: 'full' | 'slim';
  hideInfoIcon?: boolean;
  /** Without the inset of a step's parts. */
  bare?: boolean;
  disablePress?: boolean;
}

interface TextProps {
  claimed: string;
  headline: string;
  subHeadline?: string;
  /** Beside the first line: the offer's picture has its subject at the right end. */
  info: ReactNode;
}

function FullText({ claimed, headline, subHeadline, info }: TextProps) {
  return (
    <>
      <View className="mb-2xs max-w-full flex-row items-center gap-xs">
        <View className="shrink flex-row items-center gap-2xs rounded-full bg-bg-primary-strong px-xs py-2xs">
          <Icon name="icon_ui_checkmark" size={10} color="fg-inverse" />
          <Body size="xs-bold" color="fg-inverse" numberOfLines={1} className="shrink">
            {claimed}
          </Body>
        </View>
        {info}
      </View>
      <Heading size="md-bold" color="fg-global-white" numberOfLines={1}>
        {headline}
      </Heading>
      {subHeadline ? (
        <Heading size="sm-bold" color="fg-global-white" numberOfLines={1}>
          {subHeadline}
        </Heading>
      ) : null}
    </>
  );
}

/** The offer that the new account will get. A press tells what it promises. */
export function WelcomeOfferBanner(props: WelcomeOfferBannerProps) {
  const { variant = 'full', hideInfoIcon = false, bare = false, disablePress = false } = props;
  const isLoading = useValue(welcomeOffer$.isPromoCodeLoading);
  const promoCode = useValue(welcomeOffer$.lastValidatedPromo);
  const details = useValue(appliedOffer$);
  const isDesktop = useIsDesktopWeb();
  const isCasino = isCasinoBrand(getBrand());
  const isSlim = variant === 'slim';
  // Skeleton and banner both go through this, so the inset stays the same when loading ends.
  const framed = (banner: ReactNode) => (bare ? banner : <RegistrationGroup>{banner}</RegistrationGroup>);

  // Comes before the check of the code, so that a code from an earlier check is not shown while a
  // new one is on its way. The hooks stay above these returns, since React needs the same hooks in
  // the same order on each render.
  if (isLoading) return isCasino ? framed(<WelcomeOfferCardSkeleton />) : null;
  if (!promoCode) return null;

  const claimed = `PROMO CLAIMED: ${promoCode.toUpperCase()}`;
  const home = details?.homepageData;
  // Without a headline from the editors, the code "boost25" gives "PROMO CLAIMED: BOOST25" on the
  // slim line. The full banner has that text in its badge already, so its headline becomes
  // NEW_CUSTOMERS instead.
  const headline = home?.homepageBannerHeadline ?? (isSlim ? claimed : NEW_CUSTOMERS);
  const url = getWelcomeOfferBannerUrl({
    isSlim,
    isCasinoBrand: isCasino,
    cmsSlimUrl: details?.slimBannerBackgroundImageUrl,
    cmsLightModeUrl: home?.homepageBannerBackgroundImageUrl,
  });

  // May end up as false or undefined, which React renders as nothing. The icon needs
  // howItWorksData, so it does not promise an explanation that the overlay lacks.
  const info = !hideInfoIcon && details?.howItWorksData && (
    <Icon name="icon_ui_info" size={16} color="fg-global-white" />
  );
  const content = (
    <>
      <OfferPicture url={url} />
      <View className={cx('items-start', isDesktop ? 'px-lg' : 'px-md', isSlim ? 'py-xs' : 'py-md')}>
        {isSlim ? (
          <View className="max-w-full flex-row items-center gap-xs">
            <Body size="sm-bold" color="fg-global-white" numberOfLines={1} className="shrink">
              {headline}
            </Body>
            {info}
          </View>
        ) : (
          <FullText {...{ claimed, headline, info }} subHeadline={home?.homepageBannerSubHeadline} />
        )}
      </View>
    </>
  );

  // Shared by the plain and the pressable form, so that disablePress changes neither the look nor
  // the test ID.
  const frame = {
    className: 'w-full justify-center overflow-hidden rounded-lg bg-bg-primary-strong',
    style: { minHeight: isSlim ? 36 : undefined },
    testID: `registration-welcome-offer-banner-${variant}`,
  };
  if (disablePress) return framed(<View {...frame}>{content}</View>);

  const showDetails = () => {
    trackCTAClick({ ctaText: CtaTexts.VIEW_OFFER_DETAILS, location: Locations.WELCOME_OFFER_BANNER });
    flowActions.showOverlay({ kind: 'welcome-offer-details', origin: 'registration' });
  };
  return framed(
    <Pressable {...frame} role="button" accessibilityLabel="View welcome offer details" onPress={showDetails}>
      {content}
    </Pressable>,
  );
}
