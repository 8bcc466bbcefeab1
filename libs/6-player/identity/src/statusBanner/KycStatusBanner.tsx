/*
 * Shows the player a card about their verification status, with a button that leads on. The status
 * comes from the KYC store and mapKycStatusToBannerMessage supplies everything that varies, so
 * wording and colours are changed there and only the layout here. A press reports the click, lets
 * the surroundings close and then opens verification.
 */
import { Kyc, useKycStatus } from '@varantis/core-kyc/store';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { trackCTAClick } from '@varantis/sign-up-journey/analytics';
import { mapKycStatusToBannerMessage } from './mapKycStatusToBannerMessage';

interface KycStatusBannerProps {
  /** Closes what the banner stands in, before verification opens. */
  onNavigate?: () => void;
}

/** Says what is missing for a verified identity, and leads there. Nothing for a verified player. */
export function KycStatusBanner({ onNavigate }: KycStatusBannerProps) {
  const message = mapKycStatusToBannerMessage(useKycStatus());
  // Covers a status not known yet as well as one without a message; nothing is rendered, so no
  // empty card takes up space.
  if (!message) return null;
  const { heading, text, buttonText, infoIcon, iconColor, location, minimalButton } = message;
  return (
    <View className="gap-md rounded-lg bg-bg-moderate p-md" role="region" aria-label={heading}>
      <View className="flex-row gap-sm">
        <Icon name={infoIcon} size="lg" color={iconColor} decorative />
        <View className="flex-1 gap-2xs">
          <Heading size="sm-bold">{heading}</Heading>
          <Body size="sm" color="fg-moderate">
            {text}
          </Body>
        </View>
      </View>
      <Button
        fluid
        text={buttonText}
        type={minimalButton ? 'minimal' : 'primary'}
        testID="kyc-status-banner-button"
        onPress={() => {
          // Reported in lower case, so 'Verify Now' is counted as 'verify now'.
          trackCTAClick({ ctaText: buttonText.toLowerCase(), location });
          onNavigate?.();
          Kyc.openVerification();
        }}
      />
    </View>
  );
}
