/*
 * Shows the player's current boost in a card that unfolds to the tier's steps, the credits of the
 * month and a link to the explanation. The boost is stored as a fraction and turned into a whole
 * percentage once, which then picks the picture, marks the reached steps and fills the texts.
 */
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { View } from 'react-native';

import { dominaraBuilder$ } from '../data/store';
import { navigateRequestedTopic, rcBoostLearnMoreTappedTopic, rcBoostToggledTopic } from '../data/topics';
import { BOOST_ICON_MAP, BoostPicture } from './BoostPicture';
import { BoostSteps } from './BoostSteps';
import { findTier, getTierIconName, useTier } from './tiers';

const Divider = () => (
  <LinearGradient
    colors={['#A57D24', '#F1DD80', '#A57D24']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={{ height: 1, width: '100%' }}
  />
);

/**
 * Rounds down, so the card never shows more than there is: 1234.9 becomes "1,234".
 */
const whole = (value: number) => Math.floor(value).toLocaleString('en-US');

function Fact({ label, value }: { label: string; value: string }) {
  return (
    <View className="flex-row justify-between gap-sm">
      <Body size="sm" color="fg-global-white">
        {label}
      </Body>
      <Body size="sm-bold" color="fg-global-white">
        {value}
      </Body>
    </View>
  );
}

/**
 * The second message makes the machine set the view to "rcb-info", without a router move. That
 * unmounts this card, so it is folded again when the player comes back.
 */
function learnMore(): void {
  messageBus.emit(rcBoostLearnMoreTappedTopic, {});
  messageBus.emit(navigateRequestedTopic, { destination: 'navigateToRCBInfo' });
}

/** What the player's boost has brought them this month. */
export function RcBoostCard() {
  const tier = useTier();
  // No boost yet counts as 0, which shows "0%" and the hint to reach the first one.
  const boost = useValue(() => dominaraBuilder$.boost.get()?.numeric ?? 0);
  const accumulation = useValue(dominaraBuilder$.accumulation);
  const [isExpanded, setIsExpanded] = useState(false);
  // Rounding matters, as 0.29 * 100 is 28.999999999999996. Unrounded, it would miss the picture
  // for 29 and leave the step of 29 unmarked.
  const percentage = Math.round(boost * 100);
  // `isExpanded` keeps its old value throughout this call, so both lines use the same new state.
  const toggle = () => {
    setIsExpanded(!isExpanded);
    messageBus.emit(rcBoostToggledTopic, { expanded: !isExpanded });
  };
  // A percentage without a picture, such as 0, gets the tier's icon instead. The extra credits use
  // the exact fraction and are rounded down at the end: 1234.5 points at 0.1 give "+123".
  return (
    <View className="gap-sm rounded-md border border-[#A57D24] bg-fg-global-black/70 p-md">
      <Pressable
        role="button"
        accessibilityLabel={`Reward Credit Boost, ${percentage}%`}
        aria-expanded={isExpanded}
        onPress={toggle}
        className="min-h-11 flex-row items-center gap-sm active:opacity-80"
      >
        {BOOST_ICON_MAP[percentage] ? (
          <BoostPicture boost={percentage} size={44} />
        ) : (
          <Icon name={getTierIconName((tier ?? findTier('')).name)} size={32} decorative />
        )}
        <View className="flex-1">
          <Heading size="sm-bold" color="fg-global-white">
            Reward Credit Boost
          </Heading>
          <Body size="sm" color="fg-global-white">
            {percentage > 0 ? 'Active until the month ends' : 'Reach the first boost on your track'}
          </Body>
        </View>
        <Heading size="xl-bold" color="#F1DD80">{`${percentage}%`}</Heading>
        <Icon name={isExpanded ? 'ui_chevron_up' : 'ui_chevron_down'} size={16} color="fg-global-white" decorative />
      </Pressable>
      {isExpanded && (
        <>
          <Divider />
          <BoostSteps tier={tier ?? findTier('')} reached={percentage} />
          <Divider />
          {accumulation?.entityId && (
            <View className="gap-2xs">
              <Fact label="Reward Credits earned this month" value={whole(accumulation.points)} />
              <Fact label="Extra from your boost" value={`+${whole(accumulation.points * boost)}`} />
            </View>
          )}
          <Link
            size="sm-bold"
            color="fg-global-white"
            className="self-start"
            textClassName="underline"
            onPress={learnMore}
          >
            What is a Reward Credit Boost %?
          </Link>
        </>
      )}
    </View>
  );
}
