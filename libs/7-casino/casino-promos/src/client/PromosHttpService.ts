/*
 * Fetches promotions from the bonus engine and static banners from the casino's content service,
 * and claims or cancels bonuses. Reads share one path: `get` fetches and reports failures, a
 * schema checks the body, and a normalizer gives it the shape the app uses. Claim and cancel read
 * the body of a refusal instead, to turn known error codes into typed errors. The class caches no
 * answers; its state is the base URLs and headers. Subclasses can reach the main URL, the claim
 * label and the shared steps.
 */
import { casinoLobbyBrandConfig, casinoServiceUrl } from '@varantis/core-buildtime-config';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, pathSegment, ResponseNotOKError } from '@varantis/core-networking';
import type { z } from 'zod';

import type { PromosConfig } from '../config';
import {
  bonusTypeOf,
  CancelErrorBodySchema,
  ClaimErrorBodySchema,
  normalizePromo,
  normalizePromoDetail,
  normalizeStaticPromo,
  type Promo,
  type PromoDetail,
  type PromoHistoryItem,
  RawCancelResponseSchema,
  RawPromoDetailSchema,
  RawPromoHistoryListSchema,
  RawPromoListSchema,
  RawPromoSchema,
  RawStaticPromoSchema,
  StaticPromoDetailResponseSchema,
  toConflictDetails,
} from '../records';
import {
  CasinoPromosError,
  DepositBonusLimitError,
  LossbackGameOverlapError,
  PromotionNotCancellableError,
} from './errors';

export type PromosRegion = PromosConfig['region'];

/**
 * The context is flattened to one JSON string, so its values must be serialisable: a circular one
 * would throw here.
 */
export const report = (error: unknown, metric: string, context: Record<string, unknown>) =>
  monitoring.captureError(error, { domain: DOMAIN.PROMOS, metric, context: JSON.stringify(context) });

/** A pick-and-win game has places of its own, so its banner is in no list. */
export const isPickAndWin = (raw: Parameters<typeof bonusTypeOf>[0]): boolean => bonusTypeOf(raw) === 'VOZIZUZ';

/**
 * The account segment is added only for a non-empty id, which lets guests and players share the
 * URL builders.
 */
const accountPath = (accountId: string | null | undefined) => (accountId ? `/account/${pathSegment(accountId)}` : '');

/**
 * The casino's promotions: the bonuses of the bonus engine, and the banners of the casino's editors.
 * Every failure reaches the caller as an error.
 */
export class PromosHttpService {
  /** Names the client in breadcrumbs. */
  protected readonly claimLabel: string = 'PromosHttpService';
  /**
   * Not readonly, so a subclass can point it elsewhere after `super()`.
   */
  protected apiUrl: string;
  /** Cancelling stays with version 3 whatever the rest uses. */
  private readonly cancelApiUrl: string;
  private readonly lobbyUrl: string;
  protected readonly headers = { 'X-AppBranding': casinoLobbyBrandConfig.brandHeader };

  constructor({ region }: { region: PromosRegion }) {
    this.apiUrl = casinoServiceUrl(region, 'bonus-engine/api/v3');
    // Copied at this moment, so a later change of `apiUrl` in a subclass does not move the cancel
    // endpoint.
    this.cancelApiUrl = this.apiUrl;
    // The state code is part of the path, so banners are asked for per state.
    this.lobbyUrl = casinoServiceUrl(region, `casino-content/api/v3/${region.stateCode}`);
  }

  async getPromos(accountId?: string | null, signal?: AbortSignal): Promise<Promo[]> {
    const body = await this.get(this.promosUrl(accountId), 'getPromos', signal);
    // One invalid promotion fails the whole list here, unlike the static banners, which are
    // checked one by one.
    return this.parseWithSchema(body, RawPromoListSchema, 'getPromos')
      .filter((raw) => !isPickAndWin(raw))
      .map((raw) => normalizePromo(raw, false));
  }

  async getStaticPromos(accountId?: string | null, signal?: AbortSignal): Promise<Promo[]> {
    const url = `${this.lobbyUrl}/static-banners${accountPath(accountId)}`;
    // Filtering comes before normalising because both filters look at the raw fields. A banner
    // with neither picture nor background has nothing to show and is dropped.
    return this.parseStaticPromoList(await this.get(url, 'getStaticPromos', signal))
      .filter((raw) => !isPickAndWin(raw))
      .filter(({ bannerImage, bannerBackground }) => (bannerImage ?? bannerBackground ?? null) !== null)
      .map(normalizeStaticPromo);
  }

  async getPromoHistory(accountId: string): Promise<PromoHistoryItem[]> {
    const body = await this.get(`${this.apiUrl}/promotions${accountPath(accountId)}/history`, 'getPromoHistory');
    // A missing reward becomes null, since the history cards test for null alone to tell "no
    // lossback" from an amount.
    return this.parseWithSchema(body, RawPromoHistoryListSchema, 'getPromoHistory').map((item) => ({
      ...item,
      lossbackRewardAmount: item.lossbackRewardAmount ?? null,
    }));
  }

  async getPromoDetail(idOrSlug: string, accountId?: string | null): Promise<PromoDetail> {
    // The id or slug comes from outside and is passed through pathSegment before it joins the
    // path.
    const path = `/promotions/bonusConfiguration/${pathSegment(idOrSlug)}${accountPath(accountId)}`;
    return this.getDetail(this.apiUrl + path, 'getPromoDetail');
  }

  async getPromoDetailByInstance(bonusInstanceId: string, accountId: string): Promise<PromoDetail> {
    const path = `/promotions/bonusInstance/${pathSegment(bonusInstanceId)}${accountPath(accountId)}`;
    return this.getDetail(this.apiUrl + path, 'getPromoDetailByInstance');
  }

  async getStaticPromoDetail(slug: string): Promise<PromoDetail> {
    return this.getStaticDetail(`/static-banners/slug/${pathSegment(slug)}`, 'getStaticPromoDetail');
  }

  async getStaticPromoDetailById(uid: string): Promise<PromoDetail> {
    return this.getStaticDetail(`/static-banners/id/${pathSegment(uid)}`, 'getStaticPromoDetailById');
  }

  /** The promotion as the player holds it now. */
  async claim(accountId: string, bonusConfigurationId: string): Promise<Promo> {
    // An answer that does not fit the schema rejects, although the server has already accepted the
    // claim. A caller can't read that error as "not claimed".
    const body = await this.sendClaim(accountId, bonusConfigurationId);
    return normalizePromo(this.parseWithSchema(body, RawPromoSchema, 'claim'), false);
  }

  /**
   * Resolves with the checked answer of the server. A bonus that can't be cancelled rejects with
   * PromotionNotCancellableError, which callers can tell from a technical failure.
   */
  async cancel(accountId: string, bonusInstanceId: string) {
    const url = `${this.cancelApiUrl}/promotions/cancel-with-balance`;
    monitoring.recordBreadCrumb('PromosHttpService:cancel:Started', { url });
    let body: unknown;
    try {
      const response = await ApiGatewayClient.put(url, JSON.stringify({ accountId, bonusInstanceId }), this.headers);
      body = await response.json();
    } catch (error) {
      const refusal = await this.readRefusal(error);
      // safeParse does not throw on an undefined or odd refusal; `data` is then undefined and the
      // original error goes on below.
      const parsed = CancelErrorBodySchema.safeParse(refusal);
      if (parsed.data?.errorCode === 'PROMOTION_NOT_CANCELLABLE') {
        throw new PromotionNotCancellableError(parsed.data.errorMessage);
      }
      throw this.reportRefusal(error, 'cancel.api_error', refusal);
    }
    monitoring.recordBreadCrumb('PromosHttpService:cancel:Success');
    // Kept outside the try, so that a body of the wrong shape is reported as a parse error and not
    // handled as a refusal.
    return this.parseWithSchema(body, RawCancelResponseSchema, 'cancel');
  }

  /**
   * Reads `apiUrl` at the time of the call, so a URL set later by a subclass is used.
   */
  protected promosUrl = (accountId?: string | null) => `${this.apiUrl}/promotions${accountPath(accountId)}`;

  protected async get(url: string, operationName: string, signal?: AbortSignal): Promise<unknown> {
    monitoring.recordBreadCrumb(`PromosHttpService:${operationName}:Started`, { url });
    try {
      // Reading the JSON is inside the try as well: a body that is not JSON counts as a failed
      // fetch.
      const body: unknown = await (await ApiGatewayClient.get(url, this.headers, signal)).json();
      monitoring.recordBreadCrumb(`PromosHttpService:${operationName}:Success`);
      return body;
    } catch (error) {
      return this.handleError(error, operationName, url);
    }
  }

  /**
   * Rethrows the same error object, so callers can still check its class. The return type `never`
   * is what lets `get` end its catch with this call.
   */
  protected handleError(error: unknown, operationName: string, url: string): never {
    report(error, 'fetch_error', { method: operationName, url });
    throw error;
  }

  /**
   * Returns what the schema produced, not the raw body, so defaults and transforms of the schema
   * take effect.
   */
  protected parseWithSchema<T>(body: unknown, schema: z.ZodType<T>, operationName: string): T {
    const result = schema.safeParse(body);
    if (result.success) return result.data;
    const error = new CasinoPromosError(`Invalid ${operationName} response`, { cause: result.error });
    const { issues } = result.error;
    // Only the number of issues and the path of the first go into the context; the full zod error
    // stays with the thrown one as its cause.
    report(error, 'parse_error', {
      method: operationName,
      issueCount: issues.length,
      firstPath: issues[0]?.path.join('.'),
    });
    throw error;
  }

  /**
   * Returns the raw body and leaves checking it to the caller, so a subclass can send the same
   * request and read the answer its own way.
   */
  protected async sendClaim(accountId: string, bonusConfigurationId: string): Promise<unknown> {
    const url = `${this.apiUrl}/promotions/claim`;
    monitoring.recordBreadCrumb(`${this.claimLabel}:claim:Started`, { url });
    try {
      const request = JSON.stringify({ accountId, bonusConfigurationId });
      const body: unknown = await (await ApiGatewayClient.post(url, request, this.headers)).json();
      monitoring.recordBreadCrumb(`${this.claimLabel}:claim:Success`);
      return body;
    } catch (error) {
      const refusal = await this.readRefusal(error);
      const parsed = ClaimErrorBodySchema.safeParse(refusal);
      // The three known codes are answers a player can run into, so they become typed errors and
      // are not reported. Anything else, an unreadable refusal included, reaches the default.
      switch (parsed.data?.errorCode) {
        case 'DEPOSIT_BONUS_LIMIT_REACHED':
          throw new DepositBonusLimitError(toConflictDetails(parsed.data));
        case 'LOSSBACK_NOT_ALLOWED_GAME_OVERLAP':
          throw new LossbackGameOverlapError(toConflictDetails(parsed.data));
        case 'PROMOTION_NOT_CANCELLABLE':
          throw new PromotionNotCancellableError(parsed.data.errorMessage);
        default:
          throw this.reportRefusal(error, 'claim.api_error', refusal);
      }
    }
  }

  /** One odd banner must not hide the others. */
  private parseStaticPromoList(body: unknown) {
    // A body that is no list at all is reported and gives an empty list, so the caller sees no
    // error.
    if (!Array.isArray(body)) {
      const error = new CasinoPromosError('Invalid getStaticPromos response');
      report(error, 'parse_error', { method: 'getStaticPromos', reason: 'not_an_array' });
      return [];
    }
    // flatMap drops an item by returning an empty array: of three banners with a broken second,
    // the first and third remain.
    return body.flatMap((item: unknown, index) => {
      const result = RawStaticPromoSchema.safeParse(item);
      if (result.success) return [result.data];
      const [issue] = result.error.issues;
      // The item failed its schema and may even be null, hence the cast and the `?.` when its uid
      // is read.
      report(new CasinoPromosError('Invalid static promo item'), 'static_item_parse_error', {
        uid: (item as { uid?: unknown } | null)?.uid,
        index,
        firstPath: issue?.path.join('.'),
        firstMessage: issue?.message,
      });
      return [];
    });
  }

  /**
   * The flag at the end marks the detail as not static; getStaticDetail passes true with its own
   * schema.
   */
  private async getDetail(url: string, operationName: string): Promise<PromoDetail> {
    const body = await this.get(url, operationName);
    return normalizePromoDetail(this.parseWithSchema(body, RawPromoDetailSchema, operationName), false);
  }

  private async getStaticDetail(path: string, operationName: string): Promise<PromoDetail> {
    const body = await this.get(this.lobbyUrl + path, operationName);
    return normalizePromoDetail(this.parseWithSchema(body, StaticPromoDetailResponseSchema, operationName), true);
  }

  /** What the server says about its refusal, if it answered and said anything that can be read. */
  private async readRefusal(error: unknown): Promise<unknown> {
    // Without an answer from the server, as when the network fails, there is no body to read.
    if (!(error instanceof ResponseNotOKError)) return undefined;
    // The clone leaves the original body unread for whoever catches the error later.
    return error.response
      .clone()
      .json()
      .catch(() => undefined);
  }

  /**
   * Returns the error rather than throwing it, so the `throw` stands at the caller and the
   * compiler sees that the path ends there.
   */
  private reportRefusal(error: unknown, metric: string, refusal: unknown): unknown {
    // Errors without a server response pass through here unreported.
    if (error instanceof ResponseNotOKError) {
      const errorCode = (refusal as { errorCode?: unknown } | null | undefined)?.errorCode ?? 'UNKNOWN';
      report(error, metric, { statusCode: error.response.status, errorCode });
    }
    return error;
  }
}
