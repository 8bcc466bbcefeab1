/*
 * Reports presses on promotion cards and on their buttons to analytics, as two separate events.
 * Both functions build a flat set of parameters from the promotion and the tab it was seen in, and
 * send it through one helper. Missing descriptions go out as empty text.
 */
import { logEvent, type AnalyticsParameters } from '@varantis/core-analytics';
import type { SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import type { PromoCtaContext } from './strategies';

const trackClick = (name: string, parameters: AnalyticsParameters): void => logEvent({ name, parameters });

interface CardClick {
  position: number;
  primary_tab: string;
  secondary_tab?: string;
}

/**
 * Leaves the key out altogether when no filter is chosen, instead of sending an undefined or empty
 * value.
 */
const secondaryTab = ({ secondary_tab }: { secondary_tab?: string }) => (secondary_tab ? { secondary_tab } : {});

/**
 * `promo_type` depends on whether an opt-in is offered, not on whether the player has joined. A
 * promotion without an opt-in status counts as static.
 */
export function trackFSPromoCardClick(promo: SportsbookPromotion, meta: CardClick): void {
  trackClick('promo_card_click', {
    promo_type: promo.opt_in_status?.opt_in_available ? 'opt-in promo' : 'static promo',
    position: meta.position,
    primary_tab: meta.primary_tab,
    product_description: promo.product_description ?? '',
    product_name: promo.product_name,
    ...secondaryTab(meta),
    title: promo.title,
  });
}

type ButtonContext = Pick<PromoCtaContext, 'isPromoCard' | 'isAuthenticated' | 'primary_tab' | 'secondary_tab'>;

export function trackFSPromoCardCtaClick(promo: SportsbookPromotion, context: ButtonContext): void {
  trackClick('promo_button_click', {
    button_name: promo.cta_text,
    clicked_context: context.isPromoCard ? 'card' : 'modal',
    conversion_click: promo.cta_text,
    is_authenticated: context.isAuthenticated,
    primary_tab: context.primary_tab,
    product_description: promo.product_description ?? '',
    product_name: promo.product_name,
    ...secondaryTab(context),
    title: promo.title,
  });
}
