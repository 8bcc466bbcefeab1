/**
 * Names of the betting events that session replay shows. The attribution partner knows a placed and
 * a rejected bet by the names that stand here: see `appsFlyerEvents`.
 */
export const BettingFullstoryEvents = {
  ADD_TO_BETSLIP: 'add_to_betslip',
  REMOVE_FROM_BETSLIP: 'remove_from_betslip',
  BETSLIP_CHANGES: 'betslip_changes',
  FLEX_PAYOUT_SLIDER_MOVE: 'flex_payout_slider_move',
  PAYOUT_INPUT_CHANGE: 'payout_input_change',
  PLACE_BET_SUCCESS: 'placement_succeeded',
  PLACE_BET_ERROR: 'placement_failed',
  PLACE_BET_REFERRAL: 'placement_referred',
  CASHOUT_READY: 'cashout_ready',
  CASHOUT_SUCCESS: 'cashout_succeeded',
  CASHOUT_ERROR: 'cashout_failed',
  CASHOUT_BET_STATUS: 'cashout_bet_status',
  CASHOUT_REGISTRATION_FAILED: 'cashout_registration_failed',
  MYBETS_BET_CLICK: 'mybets_bet_click',
  OPEN_BETS_VIEW: 'open_bets_view',
  SETTLED_BETS_VIEW: 'settled_bets_view',
  SHARE_BET: 'share_bet',
  BONUS_RIBBON_CLICK: 'bonus_ribbon_click',
  VIEW_ALL_CLICK: 'view_all_click',
} as const;
