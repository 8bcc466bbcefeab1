/*
 * Sends the promotion requests to version 4 of the bonus engine and remembers the wagering
 * coefficients that arrive with a list. A list is fetched, checked against the schema, freed of
 * pick-and-win entries and normalized. A claim goes out through the base class, and its answer is
 * parsed into a detail. The coefficients stay undefined until getPromos has succeeded once.
 */
import { casinoServiceUrl } from '@varantis/core-buildtime-config';
import { monitoring } from '@varantis/core-monitoring';

import {
  normalizePromo,
  normalizePromoDetail,
  type Promo,
  type PromoDetail,
  PromotionsResponseSchema,
  RawPromoDetailSchema,
} from '../records';
import { CasinoPromosError } from './errors';
import { isPickAndWin, PromosHttpService, type PromosRegion, report } from './PromosHttpService';

/** The same with version 4 of the bonus engine, which also says how much each game's wagers count. */
export class PromosHttpServiceV4 extends PromosHttpService {
  protected override readonly claimLabel = 'PromosHttpServiceV4';
  private cachedWageringCoefficients: object | undefined;

  constructor(config: { region: PromosRegion }) {
    super(config);
    // The base constructor has to run first; this then puts the version 4 address in place of the
    // one it set.
    this.apiUrl = casinoServiceUrl(config.region, 'bonus-engine/api/v4');
  }

  override async getPromos(accountId?: string | null, signal?: AbortSignal): Promise<Promo[]> {
    const url = this.promosUrl(accountId);
    monitoring.recordBreadCrumb('PromosHttpServiceV4:getPromos:Started', { url });
    // Each version's failures are counted by themselves, besides those of all requests.
    const body = await this.get(url, 'getPromos', signal).catch((error) => this.handleError(error, 'getPromos', url));
    monitoring.recordBreadCrumb('PromosHttpServiceV4:getPromos:Success');
    const parsed = PromotionsResponseSchema.safeParse(body);
    if (!parsed.success) {
      // safeParse doesn't throw, so a malformed body is reported here as a parse error before the
      // caller gets the exception.
      const error = new CasinoPromosError('Invalid getPromos response');
      report(error, 'parse_error', { method: 'getPromos' });
      throw error;
    }
    // Set only after the schema has accepted the body, so a failed request keeps the earlier
    // coefficients, while a valid list without any clears them.
    this.cachedWageringCoefficients = parsed.data.wageringCoefficients;
    return parsed.data.promotions.filter((raw) => !isPickAndWin(raw)).map((raw) => normalizePromo(raw, false));
  }

  /** Those of the last list that arrived. */
  getWageringCoefficients(): object | undefined {
    return this.cachedWageringCoefficients;
  }

  override async claim(accountId: string, bonusConfigurationId: string): Promise<PromoDetail> {
    const body = await this.sendClaim(accountId, bonusConfigurationId);
    return normalizePromoDetail(this.parseWithSchema(body, RawPromoDetailSchema, 'claim'), false);
  }
}
