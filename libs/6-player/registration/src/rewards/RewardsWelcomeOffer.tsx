import { BRANDS, getBrand } from '@varantis/core-buildtime-config';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { WelcomeOfferBanner } from '../offers/WelcomeOfferBanner';

/** What an invited member gets for joining. */
export const RewardsWelcomeOffer = ({ compact = false }: { compact?: boolean }) => (
  <View className="gap-xs">
    {!compact && (
      <Body size="md-bold">
        {getBrand() === BRANDS.VARANTIS ? 'Waiting in your betting account' : 'Waiting in your casino account'}
      </Body>
    )}
    <WelcomeOfferBanner bare variant={compact ? 'slim' : 'full'} />
  </View>
);
