import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { getRegionWaivers, SELF_EXCLUSION_BRAND_LABEL } from '../regions';

interface AgreementProps {
  onAccept: () => void;
  onCancel: () => void;
}

/**
 * The number comes from the position and the key from the text, so the first paragraph is "1." and
 * two equal paragraphs would clash as keys.
 */
const AgreementStep = ({
  title,
  paragraphs,
  onAccept,
  onCancel,
}: AgreementProps & { title: string; paragraphs: string[] }) => (
  <>
    <Heading size="md-bold" role="heading" className="mb-sm">
      {title}
    </Heading>
    <View className="gap-sm">
      {paragraphs.map((text, index) => (
        <View key={text} className="flex-row gap-sm">
          <Body size="sm" color="fg-moderate" className="w-5">{`${index + 1}.`}</Body>
          <Body size="sm" className="flex-1">
            {text}
          </Body>
        </View>
      ))}
    </View>
    <View className="mt-lg gap-sm">
      <Button fluid size="lg" text="I agree" onPress={onAccept} />
      <Button fluid size="lg" type="secondary" text="Cancel" onPress={onCancel} />
    </View>
  </>
);

export const SelfExclusionTermsConditions = (props: AgreementProps) => (
  <AgreementStep
    title="Terms and conditions"
    paragraphs={[
      `I ask ${SELF_EXCLUSION_BRAND_LABEL} of my own free will to exclude me from its online gambling.`,
      "During the exclusion I can't log in, deposit, bet or take part in promotions, and I won't open another account.",
      "The exclusion can't be shortened, changed or taken back before its period is over. A permanent one has no end.",
      'I understand that other operators are not part of it, and that my state or province may have a program that covers them all.',
    ]}
    {...props}
  />
);

/**
 * regionCode is taken out before the rest is spread, as it serves only to look up the paragraphs
 * and AgreementStep has no such prop.
 */
export const SelfExclusionWaiverRelease = ({ regionCode, ...props }: AgreementProps & { regionCode: string }) => (
  <AgreementStep title="Waiver and release" paragraphs={getRegionWaivers(regionCode)} {...props} />
);
