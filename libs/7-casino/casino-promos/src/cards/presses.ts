import { messageBus } from '@varantis/core-data-stream';

import type { Promo } from '../records';
import { listCtaClicked, listPromoSelected, optInRequested } from '../topics';

/** What a card says when it is pressed. The list's machine does the rest. */
export const pressesOf = ({ bonusConfigurationId, bonusInstanceId, title, uid }: Promo) => ({
  moreInfo: () =>
    messageBus.emit(listPromoSelected, {
      promoId: bonusConfigurationId,
      title,
      bonusConfigurationId,
      bonusInstanceId,
    }),
  cta: () => messageBus.emit(listCtaClicked, { promoId: bonusConfigurationId, promoTitle: title, promoUid: uid }),
  optIn: () => messageBus.emit(optInRequested, { promoId: bonusConfigurationId, bonusConfigurationId }),
});
