import { ComingScreen } from '@varantis/app-shell/ComingScreen';
import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';
import { useMdmPromoMigrationFlag } from '@varantis/feature-flags';

export default function PromoDetailRoute() {
  const hasCollections = useMdmPromoMigrationFlag();
  return hasCollections ? (
    <ComingScreen page="promos/promo/collectionid/[collectionid]" />
  ) : (
    <ReturnTo href="/promos" />
  );
}
