/*
 * Resolves promotion links to the sheet, the casino page or its static variant. All three go
 * through bySlug, which adds the encoded slug to a base path and, if the target has one, a single
 * optional parameter as query. The promo target looks for a collection first.
 */
import { rewardsPath } from '@varantis/core-buildtime-config';
import { toQuery } from '../../links/query';
import type { DeeplinkTarget, TargetParam } from '../types';
import { slot } from './aliases';

const slug: TargetParam = { canonical: 'slug', aliases: [slot(1), 'slug_url', 'promoid', 'promo_id', 'id'] };

/**
 * A base that depends on rewardsPath comes as a function, so it is read when a link is resolved
 * and not when the module loads.
 */
const bySlug =
  (base: string | (() => string), optional?: string) =>
  (_target: string, params: URLSearchParams): string => {
    const name = params.get('slug');
    // Without a slug there is no single promotion to show, so the list opens.
    if (!name) return `${rewardsPath()}/promotions`;
    const extra = optional ? params.get(optional) : null;
    return `${typeof base === 'string' ? base : base()}/${encodeURIComponent(name)}${optional && extra ? `?${toQuery({ [optional]: extra })}` : ''}`;
  };

// The sheet lies over the screen that the player is on, so it has a route group of its own.
const SHEETS = '/(modals_reward_center)/promos/promo';
const sheetBySlug = bySlug(SHEETS, 'campaignId');

export const promoTarget: DeeplinkTarget = {
  target: 'promos/promo',
  params: [
    slug,
    { canonical: 'campaignId', aliases: [slot(2), 'campaign_id'] },
    { canonical: 'collectionId', aliases: [slot(3), 'collection_id'] },
  ],
  resolve: (target, params) => {
    // A collection wins over slug and campaignId, which are then left out of the route.
    const collectionId = params.get('collectionId');
    return collectionId ? `${SHEETS}/collectionid/${encodeURIComponent(collectionId)}` : sheetBySlug(target, params);
  },
};

const casinoPromos = () => `${rewardsPath()}/casino/promo`;

export const casinoPromoTarget: DeeplinkTarget = {
  target: 'promos/casino/promo',
  params: [slug, { canonical: 'bonusInstanceId', aliases: [slot(2), 'bonus_instance_id'] }],
  resolve: bySlug(casinoPromos, 'bonusInstanceId'),
};

/**
 * No optional name is passed, so this route never has a query.
 */
export const casinoStaticPromoTarget: DeeplinkTarget = {
  target: 'promos/casino/promo/static',
  params: [slug],
  resolve: bySlug(() => `${casinoPromos()}/static`),
};
