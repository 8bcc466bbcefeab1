import { VectorAnimation } from '@varantis/casino-ui/animation';
import { isLottieAsset } from '@varantis/casino-ui/format';
import { SovrelBackground } from '@varantis/casino-ui/loaders';
import { gameCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { Button } from '@varantis/ui/Button';
import { useInsets } from '@varantis/ui/Layer';
import { Loading } from '@varantis/ui/Loading';
import { Image } from 'expo-image';
import { View } from 'react-native';

interface GameLoaderProps {
  isGeolocationVerified?: boolean;
  title?: string;
  withLoadingText?: boolean;
  noAnimation?: boolean;
  /** The game's own animation, or a picture. */
  promoAssetUrl?: string | null;
  /** Where the surrounding view has a way out of its own. */
  hideClose?: boolean;
  /** Whose launch is given up. Left out, it is that of every launcher. */
  target?: string;
}

/** The wait for a game. It can be left: a slow studio must not hold the player. */
export const GameLoader = ({
  isGeolocationVerified = true,
  hideClose,
  promoAssetUrl,
  target,
  ...props
}: GameLoaderProps) => {
  const { top } = useInsets();
  return (
    <SovrelBackground
      header={props.title}
      isGeolocationVerified={isGeolocationVerified}
      withLoadingText={props.withLoadingText}
      buttons={
        !hideClose && (
          <View style={{ paddingTop: top }}>
            <Button
              type="minimal"
              size="sm"
              text="Cancel"
              testID="game-loader-cancel"
              onPress={() => messageBus.emit(gameCloseRequestedTopic, { target })}
            />
          </View>
        )
      }
    >
      {promoAssetUrl &&
        (isLottieAsset(promoAssetUrl) ? (
          <VectorAnimation source={promoAssetUrl} loop width={240} height={160} />
        ) : (
          <Image
            accessibilityLabel=""
            source={{ uri: promoAssetUrl }}
            contentFit="contain"
            style={{ width: 240, height: 160 }}
          />
        ))}
      {!props.noAnimation && <Loading />}
    </SovrelBackground>
  );
};
