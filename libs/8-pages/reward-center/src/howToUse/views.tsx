import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { View } from 'react-native';
import { getBonusIconText, getDetailPageAssetPath, getHowToUseDetailsHeader, getHowToUseDetailsPageCopy } from './copy';
import type { HowToUse } from './copy';

/** The heading over a bonus, with the way to its explanation. */
export const HowToUseBonusIcon = ({ bonus, onPress }: { bonus: { type?: string }; onPress: () => void }) => (
  <View className="flex-row items-end gap-2xs">
    <Heading size="lg-bold" role="heading" aria-level={2}>
      {getBonusIconText(bonus.type)}
    </Heading>
    <Button
      testID="how-to-use-icon"
      type="minimal"
      size="xs"
      leftIcon={{ name: 'icon_ui_question_outline', size: 'lg' }}
      accessibilityLabel={getBonusIconText(bonus.type)}
      onPress={onPress}
    />
  </View>
);

/** How a kind of bonus is used, in a picture and a few sentences. It stands in the sheet that asked for it. */
export function HowToUseDetails({ bonusType }: HowToUse) {
  const { imgAlt, copy1, copy2, copy3 } = getHowToUseDetailsPageCopy(bonusType);
  return (
    <View testID="how-to-use-details" className="gap-md px-md pt-md">
      <Heading size="lg-bold" role="heading" aria-level={1} className="pr-3xl">
        {getHowToUseDetailsHeader(bonusType)}
      </Heading>
      <Image
        source={{ uri: getDetailPageAssetPath(bonusType) }}
        accessibilityLabel={imgAlt}
        contentFit="cover"
        style={{ width: '100%', aspectRatio: 16 / 9, borderRadius: 12 }}
      />
      {[copy1, copy2, copy3].filter(Boolean).map((text) => (
        <Body key={text} size="md">
          {text}
        </Body>
      ))}
    </View>
  );
}

/** Leads back from the explanation. */
export const HowToUseDone = ({ bonusType, onPress }: Pick<HowToUse, 'bonusType'> & { onPress: () => void }) => (
  <Button fluid text={getHowToUseDetailsPageCopy(bonusType).btnCta} onPress={onPress} />
);
