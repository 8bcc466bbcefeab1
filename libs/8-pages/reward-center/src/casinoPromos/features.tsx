/*
 * Fits the casino's promotion features into this app as a list, a carousel and a detail view. Each
 * component asks usePromosConfig for a config, builds its features from it once, and draws them
 * with an opt-in feature beside them. No config means no features, and then the component draws
 * nothing. The features are component types made at run time, so the memos here matter for
 * correctness: a new type makes React unmount the old one and lose its state.
 */
import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import type { PromosConfigInput } from '@varantis/casino-promos/config';
import {
  createPromosCancelFeature,
  createPromosCarouselFeature,
  createPromosDetailsFeature,
  createPromosListFeature,
  createPromosOptInFeature,
} from '@varantis/casino-promos/features';
import { useCasinoUnifiedDesignFlag } from '@varantis/feature-flags';
import { useMemo } from 'react';
import { View } from 'react-native';

import { isBrandWithLobbyBg } from './lobbyBackground';

/**
 * The config allows this to be left out; the type here is what it is when present.
 */
type Navigation = NonNullable<PromosConfigInput['navigation']>;

interface PromosProps {
  title?: string;
  /** Has to stay the same object: another one starts the features anew. */
  navigation?: Navigation;
}

/** What the features need to know here. Nothing where the casino isn't offered. */
function usePromosConfig(source: string, { title, navigation }: PromosProps): PromosConfigInput | null {
  const jurisdiction = useCasinoValidJurisdiction(source);
  const useNewPromoDesign = useCasinoUnifiedDesignFlag();
  // Null for any status but 'valid', which makes the config null and leaves the callers empty.
  const region = jurisdiction.status === 'valid' ? jurisdiction.region : null;
  // Keeps the config the same object between renders, since the callers' memos depend on it. A
  // fresh object each time would rebuild every feature at every render.
  return useMemo(
    () =>
      region && {
        region: { countryCode: region.countryCode, stateCode: region.stateCode },
        enabled: true,
        title,
        navigation,
        useNewPromoDesign,
      },
    [region, title, navigation, useNewPromoDesign],
  );
}

export function CasinoPromosListFeature(props: PromosProps) {
  const config = usePromosConfig('CasinoPromosListFeature', props);
  // Both features come from the same config, so they change together. Only the list gets the fluid
  // column layout.
  const features = useMemo(
    () =>
      config && {
        List: createPromosListFeature()({ ...config, columnLayout: 'fluid' }),
        OptIn: createPromosOptInFeature()(config),
      },
    [config],
  );
  // Below the hooks, so they run in the same order with or without a region.
  if (!config || !features) return null;
  const { stateCode } = config.region;
  return (
    // One column, which in a wide window is no wider than its cards look good.
    <View className="w-full max-w-2xl flex-1 self-center">
      <features.List key={stateCode} />
      <features.OptIn key={`opt-in-${stateCode}`} />
    </View>
  );
}

export function CasinoPromosCarouselFeature({
  casinoHeader = false,
  ...props
}: PromosProps & { casinoHeader?: boolean }) {
  const config = usePromosConfig('CasinoPromosCarouselFeature', props);
  // casinoHeader is built into the carousel when it is created, so it has to be a dependency; a
  // change of it makes a new carousel and a new opt-in.
  const features = useMemo(
    () =>
      config && {
        Carousel: createPromosCarouselFeature({ useTransparentSeeMore: isBrandWithLobbyBg(), casinoHeader })(config),
        OptIn: createPromosOptInFeature()(config),
      },
    [config, casinoHeader],
  );
  if (!config || !features) return null;
  // Used in the keys, so another state starts the features afresh.
  const { stateCode } = config.region;
  return (
    <>
      <features.Carousel key={stateCode} />
      <features.OptIn key={`opt-in-${stateCode}`} />
    </>
  );
}

interface DetailProps extends PromosProps {
  /** Part of the address: a slug, or an id. */
  promoId: string;
  isStatic?: boolean;
  bonusInstanceId?: string;
}

/**
 * Takes its three own values out and passes the rest on for the config, which has no use for them.
 */
export function CasinoPromoDetailFeature({ promoId, isStatic = false, bonusInstanceId, ...props }: DetailProps) {
  const config = usePromosConfig('CasinoPromoDetailFeature', props);
  // The promotion is fixed when Details is created, not passed as a prop. Another promoId
  // therefore has to build it again, which renews the opt-in and cancel features with it.
  const features = useMemo(
    () =>
      config && {
        Details: createPromosDetailsFeature({ promoId, isStatic, bonusInstanceId })(config),
        OptIn: createPromosOptInFeature()(config),
        Cancel: createPromosCancelFeature()({ ...config, enableCancel: true }),
      },
    [config, promoId, isStatic, bonusInstanceId],
  );
  if (!config || !features) return null;
  const { stateCode } = config.region;
  return (
    <>
      <features.Details key={promoId} />
      <features.OptIn key={`opt-in-${stateCode}`} />
      <features.Cancel key={`cancel-${stateCode}`} />
    </>
  );
}
