/** The bonus engine and the editors' banners, and how their refusals are told apart. */
export {
  AggregatePromoAndStaticError,
  DepositBonusLimitError,
  isServiceUnavailable,
  LossbackGameOverlapError,
  PromotionNotCancellableError,
} from './errors';
export { PromosHttpService } from './PromosHttpService';
export { PromosHttpServiceV4 } from './PromosHttpServiceV4';

import type { PromosConfig } from '../config';
import { PromosHttpService } from './PromosHttpService';
import { PromosHttpServiceV4 } from './PromosHttpServiceV4';

/** The version that goes with the design. */
export const createPromosClient = (config: Pick<PromosConfig, 'region' | 'useNewPromoDesign'>) =>
  config.useNewPromoDesign ? new PromosHttpServiceV4(config) : new PromosHttpService(config);
