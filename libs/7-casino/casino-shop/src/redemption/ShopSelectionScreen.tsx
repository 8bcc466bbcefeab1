/*
 * Renders the packages of one bonus and sends out what the player chooses. No choice is kept here:
 * a press emits a topic, the machine writes the value to redemption$, and useValue brings it back
 * as the marked option. Bonus spins take two choices, the value of a spin and then the number of
 * spins, while picks take one. Continue stays disabled until chosenOffer$ holds an offer, and from
 * then on ShopRedemptionPanel shows the remaining steps above this screen.
 */
import { AdaptiveHtmlContent } from '@varantis/casino-ui/html';
import { messageBus } from '@varantis/core-data-stream';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Loading } from '@varantis/ui/Loading';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import type { ShopPicksListing, ShopSpinsListing } from '../schemas';
import { Picture } from '../shared/Picture';
import { ShopFailed } from '../shared/ShopFailed';
import {
  shopRedemptionContinuePressed,
  shopRedemptionDenominationSelected,
  shopRedemptionPicksOfferSelected,
  shopRedemptionRetryPressed,
  shopRedemptionReturnPressed,
  shopRedemptionSpinsOfferSelected,
} from '../topics';
import { chosenOffer$, redemption$ } from './redemptionStore';
import { ShopRedemptionPanel } from './ShopRedemptionPanel';

/**
 * Width divided by height, which keeps room for the picture until its real size is known.
 */
const FALLBACK_FEATURED_IMAGE_RATIO = 1.5;

/**
 * The box takes its shape from the loaded picture: 1200 by 600 gives a ratio of 2, half as high as
 * it is wide. A size of zero is passed over, since dividing by it gives no usable ratio, and the
 * fallback stays.
 */
function FeaturedImage({ uri }: { uri: string }) {
  const [ratio, setRatio] = useState(FALLBACK_FEATURED_IMAGE_RATIO);
  return (
    <Picture
      uri={uri}
      className="w-full rounded-lg"
      style={{ aspectRatio: ratio, maxHeight: 360 }}
      onLoad={({ source }) => source.width > 0 && source.height > 0 && setRatio(source.width / source.height)}
    />
  );
}

/**
 * The URL is the React key, so the list must not hold the same picture twice. An empty list
 * renders nothing, not even an empty strip.
 */
const ShopScreenshotCarousel = ({ urls }: { urls: readonly string[] }) =>
  urls.length > 0 && (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerClassName="gap-sm">
      {urls.map((url, index) => (
        <Picture
          key={url}
          uri={url}
          label={`Game screenshot ${index + 1}`}
          className="border border-fg-minimal"
          style={{ width: 160, height: 100, borderRadius: 16 }}
        />
      ))}
    </ScrollView>
  );

interface Choice {
  /**
   * Identifies the option within its group and so must be unique there. It is the value of a spin,
   * the number of spins or, for picks, the place in the list.
   */
  value: number;
  label: string;
  /**
   * In Reward Credits. Left out for the value of a spin, which has no price until a number of
   * spins goes with it.
   */
  price?: number;
}

interface ChoicesProps {
  title: string;
  options: readonly Choice[];
  /**
   * Null while nothing is chosen; the radio group is then given undefined.
   */
  value: number | null;
  onChange: (value: number) => void;
}

const Choices = ({ title, options, value, onChange }: ChoicesProps) => (
  <View className="gap-sm">
    <Heading size="md-bold" role="heading">
      {title}
    </Heading>
    <RadioGroup
      accessibilityLabel={title}
      className="flex-row flex-wrap gap-sm"
      value={value ?? undefined}
      onChange={onChange}
      options={options.map(({ value: id, label, price }) => ({
        value: id,
        label,
        accessibilityLabel: price === undefined ? label : `${label}, ${price} Reward Credits`,
      }))}
      renderOption={(option, isChosen) => {
        // The options handed to the group carry no price, so it is looked up by value. The lookup
        // can't miss, because those options were made from this same list, but two equal values
        // would both show the first one's price.
        const { price } = options.find((one) => one.value === option.value)!;
        return (
          <View
            className={`min-h-12 min-w-24 items-center justify-center rounded-md border px-md py-sm ${isChosen ? 'border-fg-primary bg-bg-primary-minimal' : 'border-fg-subtle bg-bg-default'}`}
          >
            <Body size="md-bold" className="text-center">
              {option.label}
            </Body>
            {price !== undefined && (
              <Body size="sm" color="fg-moderate" className="text-center">
                {`${price.toLocaleString('en-US')} Credits`}
              </Body>
            )}
          </View>
        );
      }}
    />
  </View>
);

/**
 * Changing the value of a spin leaves the chosen number in the store: 20 spins stay chosen if the
 * new value also has a package of 20, and otherwise the player has to choose again.
 */
function SpinsOffers({ listing: { offers } }: { listing: ShopSpinsListing }) {
  const stake = useValue(redemption$.denominationValue);
  const spins = useValue(redemption$.spinsValue);
  // Several packages share one value, and the Map keeps one entry for each: offers at 10, 10 and
  // 25 give the two choices 10 and 25, in the order of their first appearance.
  const stakes = [...new Map(offers.map((offer) => [offer.denominationValue, offer.denominationText]))];
  // Before a value is chosen the stake is null and matches no offer, which keeps the second group
  // hidden.
  const packages = offers.filter(({ denominationValue }) => denominationValue === stake);
  return (
    <>
      <Choices
        title="Value of Each Spin"
        options={stakes.map(([value, label]) => ({ value, label }))}
        value={stake}
        onChange={(value) => messageBus.emit(shopRedemptionDenominationSelected, { value })}
      />
      {packages.length > 0 && (
        <Choices
          title="Number of Spins"
          options={packages.map((offer) => ({
            value: offer.spinsValue,
            label: offer.spinsText,
            price: offer.creditAmount,
          }))}
          value={spins}
          onChange={(spinsValue) => messageBus.emit(shopRedemptionSpinsOfferSelected, { spinsValue })}
        />
      )}
    </>
  );
}

/**
 * An offer is known by its place in `offers`, and the machine stores that number as picksIndex.
 * The list must therefore reach the store and this screen in the same order, or another package
 * would be bought than the one marked.
 */
function PicksOffers({ listing: { offers, remainingPicks } }: { listing: ShopPicksListing }) {
  const chosen = useValue(redemption$.picksIndex);
  return (
    <>
      <Body size="md">{`You have ${remainingPicks} ${remainingPicks === 1 ? 'pick' : 'picks'} left.`}</Body>
      <Choices
        title="Number of Picks"
        options={offers.map(({ picksText, creditAmount }, value) => ({ value, label: picksText, price: creditAmount }))}
        value={chosen}
        onChange={(index) => messageBus.emit(shopRedemptionPicksOfferSelected, { index })}
      />
    </>
  );
}

/** The packages of one game or promotion, and the drawer in which they are paid. */
export function ShopSelectionScreen() {
  // The store is read before the early returns below, because React needs the same hooks in the
  // same order at each rendering.
  const isLoading = useValue(redemption$.isLoading);
  const isError = useValue(redemption$.isError);
  const sale = useValue(redemption$.sale);
  // The button needs only a yes or no. The machine looks at the offer again when the press
  // arrives.
  const hasChosen = useValue(() => chosenOffer$.get() !== undefined);
  if (isLoading) {
    return (
      <View className="min-h-64 flex-1 items-center justify-center">
        <Loading size="lg" />
      </View>
    );
  }
  // The topic also serves "Try Again" after a failed purchase; the machine tells them apart by
  // isError and in this case loads the listing once more.
  if (isError || !sale) return <ShopFailed onRetry={() => messageBus.emit(shopRedemptionRetryPressed, {})} />;
  // Both kinds of listing have these three fields. The names of the game and its supplier exist
  // for spins alone, so reading them needs the checks of sale.type below.
  const { featuredImageUrl, screenshotImageUrls, aboutThisGame } = sale.listing;
  return (
    <View className="flex-1">
      <PageScrollView showsVerticalScrollIndicator={false}>
        <View className="w-full max-w-xl gap-lg self-center p-md">
          <FeaturedImage uri={featuredImageUrl} />
          <View>
            <Heading size="2xl-bold" role="heading">
              {sale.type === 'BONUS_SPINS' ? sale.listing.gameName : 'Pick & Win'}
            </Heading>
            {sale.type === 'BONUS_SPINS' && (
              <Body size="sm" color="fg-moderate">
                {sale.listing.supplierName}
              </Body>
            )}
          </View>
          {sale.type === 'BONUS_SPINS' ? (
            <SpinsOffers listing={sale.listing} />
          ) : (
            <PicksOffers listing={sale.listing} />
          )}
          <View className="gap-xs">
            <Button
              fluid
              size="lg"
              text="Continue"
              disabled={!hasChosen}
              onPress={() => messageBus.emit(shopRedemptionContinuePressed, {})}
            />
            <Button
              fluid
              size="lg"
              type="minimal"
              text="Return"
              onPress={() => messageBus.emit(shopRedemptionReturnPressed, {})}
            />
          </View>
          <View className="gap-sm">
            <Heading size="md-bold" role="heading">
              {sale.type === 'BONUS_SPINS' ? 'About This Game' : 'How It Works'}
            </Heading>
            <AdaptiveHtmlContent html={aboutThisGame} />
            <ShopScreenshotCarousel urls={screenshotImageUrls} />
          </View>
        </View>
        <BottomSpacer />
      </PageScrollView>
      <ShopRedemptionPanel />
    </View>
  );
}
