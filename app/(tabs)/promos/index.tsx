import { DominaraBuilderEntryTileFeature } from '@varantis/casino-dominara-builder/tile';
import { useDominaraBuilderFlag } from '@varantis/feature-flags';
import { ForYou } from '@varantis/reward-center/forYou';

export default function Page() {
  const isTierGameOn = useDominaraBuilderFlag();
  return <ForYou dominaraBuilderTile={isTierGameOn && <DominaraBuilderEntryTileFeature />} />;
}
