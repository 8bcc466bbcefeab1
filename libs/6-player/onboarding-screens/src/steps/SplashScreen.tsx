import { BrandLogo, CasinoBrandedSplash, getSplashPicture, SplashPicture, useBrandedAssets } from '@varantis/branded';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { StatusBar } from '@varantis/ui/StatusBar';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { OnboardingConfig } from '../gate/useOnboardingConfig';
import { useInsets } from '@varantis/ui/Layer';
import { SignOfLife } from './SignOfLife';
import { useSplashStartupTime } from './useSplashStartupTime';

/** A start that takes longer than this wants a sign of life. */
const PATIENCE_MS = 1500;

// Not as classes: a browser works those of a picture out anew, which takes longer than all else here.
const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  laurel: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  goblet: { width: 76, height: 76 },
});

interface SplashScreenProps {
  config: Pick<OnboardingConfig, 'options'>;
  /** False: it stays until somebody else takes it away. */
  autoAdvance?: boolean;
}

/** Over a picture that runs on below the system's bar, from which the gate keeps the rest clear. */
function CasinoSplash() {
  const { bottom } = useInsets();
  return (
    <View testID="splash" className="flex-1 items-center justify-end">
      <StatusBar over="dark" />
      <View className="absolute left-0 right-0 top-0" style={{ bottom: -bottom }}>
        <CasinoBrandedSplash />
      </View>
      <View className="mb-[96px] h-lg justify-center">
        <SignOfLife afterMs={PATIENCE_MS} />
      </View>
    </View>
  );
}

export function SplashScreen({ config, autoAdvance = true }: SplashScreenProps) {
  useSplashStartupTime({ autoAdvance });
  return isCasinoOnly ? <CasinoSplash /> : <SportsbookSplash config={config} />;
}

function SportsbookSplash({ config }: Pick<SplashScreenProps, 'config'>) {
  const { width, height } = useWindowDimensions();
  const { bottom } = useInsets();
  const { LogoSVG, SplashLaurelDark, SplashGobletDark, RewardsGoblet } = useBrandedAssets();
  const picture = getSplashPicture(width > height);
  const goblet = SplashGobletDark ?? RewardsGoblet;

  return (
    <View testID="splash" className="flex-1 items-center justify-center">
      <StatusBar over="dark" />
      {/* Runs on below the system's bar, from which the gate keeps the rest clear. */}
      <View className="absolute left-0 right-0 top-0 bg-brand-vrn-pine" style={{ bottom: -bottom }}>
        {picture && <SplashPicture source={picture} fit="cover" style={styles.picture} />}
      </View>
      {config.options.splash.showLaurel && SplashLaurelDark && (
        <View className="mb-lg h-[176px] w-[176px] items-center justify-center" aria-hidden>
          <SplashPicture source={SplashLaurelDark} fit="contain" style={styles.laurel} />
          {goblet && <SplashPicture source={goblet} fit="contain" style={styles.goblet} />}
        </View>
      )}
      <BrandLogo logoSvg={LogoSVG} width={232} height={56} primaryColor="#FFFFFF" />
      <View className="mt-xl h-lg items-center justify-center">
        <SignOfLife afterMs={PATIENCE_MS} />
      </View>
    </View>
  );
}
