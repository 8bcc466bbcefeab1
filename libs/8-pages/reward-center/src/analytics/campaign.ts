/**
 * Shapes what trackers know of bonus campaigns and button clicks into flat parameters for
 * analytics. A campaign is either whole or left out: bonusCampaignOf returns an empty object,
 * ready to be spread, when name, type or reward type is missing. The parameter builders then fill
 * whatever is absent with an empty string, so an event carries the same keys either way.
 */
interface BonusCampaign {
  id?: string;
  name: string;
  rewardType: string;
  source: string;
  type: string;
}

interface Fields {
  id?: string;
  name?: string;
  type?: string;
  rewardType?: string;
  source: string;
}

/** Reports name a campaign only if they can say what it is and what it gives. */
export const bonusCampaignOf = ({ id, name, type, rewardType, source }: Fields): { bonusCampaign?: BonusCampaign } =>
  name && type && rewardType ? { bonusCampaign: { id, name, rewardType, source, type } } : {};

/**
 * The name is lowercased only here, so the campaign object keeps its spelling: 'Big Week' is
 * logged as 'big week'.
 */
export const bonusCampaignParameters = (campaign: BonusCampaign | undefined) => ({
  bonus_campaign_id: campaign?.id ?? '',
  bonus_campaign_name: (campaign?.name ?? '').toLowerCase(),
  bonus_campaign_reward_type: campaign?.rewardType ?? '',
  bonus_campaign_source: campaign?.source ?? '',
  bonus_campaign_type: campaign?.type ?? '',
});

export interface CtaClick {
  bonusCampaign?: BonusCampaign;
  component?: string;
  ctaText?: string;
  location?: string;
  menu_button?: string;
  quickName?: string;
  scrollDistance?: string;
}

export const ctaParameters = (click: CtaClick) => ({
  ...bonusCampaignParameters(click.bonusCampaign),
  component: click.component ?? '',
  cta_text: click.ctaText ?? '',
  location: click.location ?? '',
  menu_button: click.menu_button ?? '',
  quick_name: click.quickName ?? '',
  scrollDistance: click.scrollDistance ?? '',
});

/** A promotion or banner that came into view. */
export interface PromotionInView {
  bonusCampaign?: BonusCampaign;
  creativeSlot?: string;
  id?: string;
  locationId?: string;
  name?: string;
}
