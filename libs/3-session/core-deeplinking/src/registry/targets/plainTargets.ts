/*
 * Describes targets that need no resolver: their route is the target followed by the translated
 * query. Only listed names survive translate, so a parameter that the screen reads must stand here
 * even if it has no alias, like "entry". A name given to two params of one target would go to the
 * later one.
 */
import type { DeeplinkTarget } from '../types';
import { affiliateReference, promoCode, slot } from './aliases';

/**
 * Share links carry their code in "deep_link_sub5", so slot 5 must stay with shortCode:
 * "deep_link_sub5=AB12" gives "/betslip?shortCode=AB12".
 */
export const betslipTarget: DeeplinkTarget = {
  target: 'betslip',
  params: [
    { canonical: 'selectionIds', aliases: [slot(1), 'selections', 'selection-ids', 'selectionids'] },
    { canonical: 'stake', aliases: [slot(2), 'amount', 'wager'] },
    { canonical: 'shortCode', aliases: [slot(5), 'sharebet', 'shortcode'] },
  ],
};

export const depositTarget: DeeplinkTarget = {
  target: 'deposit',
  params: [affiliateReference(slot(1)), promoCode(slot(2))],
};

export const forgotPasswordTarget: DeeplinkTarget = {
  target: 'support/forgot-password',
  params: [{ canonical: 'token', aliases: [slot(1), 'Token'] }],
};

/**
 * Slots 1 and 2 are the other way round than in depositTarget: here "deep_link_sub1" is "bc" and
 * "deep_link_sub2" is "ar".
 */
export const registrationTarget: DeeplinkTarget = {
  target: 'registration',
  params: [
    promoCode(slot(1)),
    affiliateReference(slot(2)),
    { canonical: 'invite', aliases: [slot(3), 'INVITE'] },
    { canonical: 'tier', aliases: [slot(4), 'TIER'] },
    { canonical: 'entry', aliases: [] },
  ],
};

export const freeToPlayTarget: DeeplinkTarget = {
  target: 'free_to_play',
  params: [
    { canonical: 'game_provider', aliases: [slot(1), 'gameprovider', 'game_provider', 'provider'] },
    { canonical: 'slug_url', aliases: [slot(2), 'slugurl', 'slug_url', 'slug', 'game'] },
    { canonical: 'entryId', aliases: [slot(3), 'entryid', 'entry_id', 'entry-id'] },
  ],
};

export const retailAuthTarget: DeeplinkTarget = {
  target: 'retail-auth',
  params: [
    { canonical: 'slotId', aliases: [slot(1), 'slot_id', 'slot-id', 'slotid'] },
    {
      canonical: 'deviceSessionId',
      aliases: [slot(2), 'device_session_id', 'device-session-id', 'devicesessionid', 'sessionId'],
    },
  ],
};
