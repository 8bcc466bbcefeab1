/*
 * Builds, once at load, the list of event names that session replay receives, each wrapped in a
 * trigger that holds nothing but its eventName. The names come from the groups below and from the
 * values of BettingFullstoryEvents. Nothing removes duplicates, so a name put into two groups
 * yields two triggers.
 */
import type { AnalyticsTrigger } from '../client/types';
import { BettingFullstoryEvents } from './BettingFullstoryEvents';

/**
 * These names with the prefix "fs:" go through the same list as ordinary events, so they need an
 * entry like any other.
 */
const commands = ['fs:setIdentity', 'fs:setProperties'];

/**
 * Taps in the sportsbook, by the exact name under which they are logged.
 */
const sportsbookPresses = [
  'market_event_header_click',
  'market_template_click',
  'market_expander_click',
  'selection_expander_click',
  'quick_links_click',
  'home_secondary_nav_click',
  'search_dictation_click',
  'edit_quick_pick_click',
  'event_switcher_click',
  'all_sports_menu_click',
  'scoreboard_swipe_click',
  'live_media_click',
];

/**
 * The last entries are put together from a game's id and a fixed text: "daily_swing" gives
 * "daily_swing - slow url fetch or iframe load", spaces included.
 */
const promotionsAndBanners = [
  'cta_click',
  'view_promotion',
  'promotion_opt_in',
  'promo_card_click',
  'promo_button_click',
  'banner_impression',
  'banner_click',
  'promotion_banner_opt_in_click',
  'promotion_banner_post_opt_in_click',
  'event_banner_selection_click',
  'event_banner_clear_selection_click',
  'ftp_view_all',
  ...['daily_swing', 'spin_to_win', 'low6_f2p'].map((game) => `${game} - slow url fetch or iframe load`),
];

/**
 * Names as the app logs them, not as a partner gets them: "reg_start" stays "reg_start" here,
 * while toAppsFlyerEventName turns it into "mb_reg.start".
 */
const registrationAndVerification = [
  'error_event',
  'form_flow',
  'form_next',
  'form_step_field',
  'one_time_passcode',
  'player_verification',
  'player_verification_status',
  'promo_added',
  'registration_duplicate_account',
  'registration_error',
  'registration_exit_shown',
  'registration_flow',
  'registration_form_canceled',
  'registration_form_completed',
  'registration_form_continued',
  'registration_form_started',
  'registration_offer_selected',
  'registration_offer_viewed',
  'registration_reward_granted',
  'registration_tos_viewed',
  'reg_cancel',
  'reg_email_validated',
  'reg_pii_autofilled',
  'reg_pii_lookup',
  'reg_start',
  'sign_up',
  'sign_up_attempt',
  'sign_up_promo_claimed',
  'sign_up_rewards',
  'verification_device_completed',
  'verification_device_started',
  'verification_document_canceled',
  'verification_document_completed',
  'verification_document_photo_taken',
  'verification_document_started',
  'verification_ekyc_completed',
  'verification_ekyc_started',
  'verification_flow',
  'verification_manual_review_completed',
  'verification_manual_review_started',
  'verification_phone_code_sent',
  'welcome_offer_choice',
];

/** All that session replay receives. An event that isn't listed is dropped without a word: add it here. */
export const FULLSTORY_TRIGGERS: readonly AnalyticsTrigger[] = [
  ...commands,
  ...Object.values(BettingFullstoryEvents),
  ...sportsbookPresses,
  ...promotionsAndBanners,
  ...registrationAndVerification,
].map((eventName) => ({ eventName }));
