/*
 * Joins a promotion's texts with the rules and progress of its campaign, in the two shapes the app
 * reads. entryOf looks up the campaign by the copy's id, has trackingOf work out the steps for the
 * reader's account and builds an entry. recordOf renames the fields of that finished entry, so a
 * change there shows in both shapes. Progress is read from the world at each call and nothing is
 * kept here. copiesIn gives the copies to feed in, with the state's welcome offer ahead of the
 * fixed list.
 */
import type {
  PromotionToken,
  PromotionTracking,
  SportsbookPromotionSchema,
  TrackingOffer,
  TrackingStep,
  V5BannerDtoSchema,
} from '@varantis/reward-center-data/promotions';
import type { z } from 'zod';
import { BOOSTS } from '../../world/bonuses/Bonuses';
import type { Home } from '../../world/homes';
import { defaultCodeIn, findWelcomeOffer } from '../../world/bonuses/welcomeOffers';
import type { Account } from '../../world/player';
import { findCampaign, type Campaign } from '../../world/promotions/campaigns';
import type { World } from '../../world/world';
import { offerCopy } from '../offers/copy';
import { PROMOTIONS, type Copy } from './copy';

type Entry = z.input<typeof SportsbookPromotionSchema>;

/**
 * Keyed by the property names of a campaign's reward, which rewardTypeOf looks up as they are.
 */
const REWARD_TYPES = { freeBetCents: 'vrn-free-bet', boost: 'profit-boost', credits: 'credit-reward' } as const;

/**
 * Takes the first key of the reward as its kind, so a reward must carry one kind only: { credits:
 * 20 } gives 'credit-reward'. The cast hides a missing key from the compiler, so a new kind of
 * reward needs its row in the table.
 */
export const rewardTypeOf = ({ reward }: Campaign): string =>
  REWARD_TYPES[Object.keys(reward)[0] as keyof typeof REWARD_TYPES];

function offerOf({ reward, bets, minimumDepositCents }: Campaign): TrackingOffer {
  // Without bets both bet fields stay undefined, and a deposit can still be asked for.
  const asked = { minimumBetCents: bets?.minimumCents, numberOfBets: bets?.count, minimumDepositCents };
  // The key's presence decides, not its value, so an amount of 0 would still pick this branch.
  if ('credits' in reward) return { ...asked, rewardCredits: reward.credits };
  if ('boost' in reward) {
    // Only the boost's first step counts, and its second element is a fraction: 0.25 there becomes
    // a percentage of 25.
    const percentage = BOOSTS[reward.boost].steps[0]![1] * 100;
    return { ...asked, reward: { type: 'ProfitBoostToken', count: 1, percentage } };
  }
  return { ...asked, reward: { type: 'VrnFreeBetToken', count: 1, amountCents: reward.freeBetCents } };
}

/** How far a player has come. Without one, everything is still to be done. */
export function trackingOf(world: World, campaign: Campaign, account?: Account): PromotionTracking {
  // Stays undefined without an account, and the optional reads below then turn each step into
  // 'pending' or 'incomplete'.
  const done = account && world.promotions.progress(account, campaign);
  const progressOf = (isDone: boolean | undefined) => (isDone ? ('completed' as const) : ('pending' as const));
  const offer = offerOf(campaign);
  const steps: TrackingStep[] = [];
  // The steps are pushed in the order a player takes them: joining, deposit, bets, reward. What
  // the campaign doesn't ask for gets no step.
  if (campaign.needsOptIn) steps.push({ type: 'opted-in', progress: progressOf(done?.hasJoined) });
  if (campaign.minimumDepositCents) steps.push({ type: 'deposit', progress: progressOf(done?.hasDeposited) });
  if (campaign.bets) {
    const { count } = campaign.bets;
    // With a count of 3, two bets placed give 'pending-frequency' and the third gives
    // 'completed-frequency'. A count of 1 has no suffix.
    const progress = progressOf((done?.betsPlaced ?? 0) >= count);
    steps.push({ type: 'bet-placement', progress: count > 1 ? `${progress}-frequency` : progress });
  }
  // The reward step hangs on the grant alone, not on whether the steps before it are complete.
  const grant = done?.grant;
  const progress = grant ? ('completed' as const) : ('incomplete' as const);
  if ('credits' in campaign.reward) steps.push({ type: 'credit', progress });
  else {
    // Without a grant this also comes out as 'used', but the next line then leaves the whole value
    // undefined, so that status is never told.
    const status = account && grant && world.promotions.isActive(account, grant) ? 'active' : 'used';
    const value = grant && { id: grant.bonusId, status, type: offer.reward?.type };
    steps.push({ type: 'token', progress, value });
  }
  // A campaign without opt-in says 'not-required' here, which entryOf doesn't count as opted in:
  // it compares with 'completed'.
  return { optedIn: campaign.needsOptIn ? progressOf(done?.hasJoined) : 'not-required', steps, offer };
}

/** Where the bets of a campaign are made. */
function tokenOf({ bets, sportId }: Campaign): PromotionToken | undefined {
  if (!bets) return undefined;
  // A campaign tied to a sport names that one sport with all its competitions. Otherwise the list
  // is empty and the type 'all-sports' says the rest.
  const sports = sportId ? [{ type: 'all-competitions', sport: { id: sportId } }] : [];
  return { qualifier: { promoTrading: { type: sportId ? 'selections' : 'all-sports', sports } } };
}

/**
 * Missing texts give an empty string. The texts go in unescaped, which the bold step titles from
 * welcomeOf rely on.
 */
const paragraphs = (texts: readonly string[] = []) => texts.map((text) => `<p>${text}</p>`).join('');

/** A new account's offer is that of the state, as its own page tells it. */
function welcomeOf(state: string, home: Home): Copy[] {
  const code = defaultCodeIn(state, home);
  const offer = findWelcomeOffer(code, state, home);
  const copy = offer && offerCopy[offer.id];
  // An empty list lets copiesIn spread the result without a check when the state has no offer or
  // the offer has no copy.
  if (!copy) return [];
  // Splits the card's line for the two rows of the picture: '$50 in credits' gives '$50' and
  // 'credits'. Without ' in ' the whole line is the amount and the second row is empty.
  const [amount = '', ...rest] = copy.card.split(' in ');
  return [
    {
      uid: 'bltd8b06e4f1a7c9523',
      slug: 'welcome-offer',
      vertical: 'registration',
      title: copy.headline,
      name: copy.headline,
      about: `${copy.subHeadline}. For new customers.`,
      cta: { text: 'Join Now', link: `/registration?bc=${code}` },
      art: { kicker: 'New here? Welcome', words: [amount, rest.join(' ')], motif: 'ticket', colors: 'forest' },
      howItWorks: copy.steps.map(([title, body]) => `<strong>${title}.</strong> ${body}`),
      terms: copy.terms,
    },
  ];
}

export const copiesIn = (state: string, home: Home): readonly Copy[] => [...welcomeOf(state, home), ...PROMOTIONS];

interface Reader {
  world: World;
  /** Where the pictures are. */
  pictures: string;
  state: string;
  /**
   * Left out for a visitor who isn't logged in, whose promotions then look untouched.
   */
  account?: Account;
}

/** A promotion as the content service's entries look. Only the details carry the long texts. */
export function entryOf(copy: Copy, { world, pictures, state, account }: Reader, isDetail = false): Entry {
  // A copy that matches no campaign still makes an entry: its id becomes an empty string, opt-in
  // is unavailable, and tracking and token stay undefined.
  const campaign = findCampaign(copy.campaignId);
  const tracking = campaign && trackingOf(world, campaign, account);
  const picture = `${pictures}/${state}/${copy.uid}`;
  return {
    uid: copy.uid,
    title: copy.title,
    product_name: copy.name,
    product_description: copy.about,
    banner_thumbnail: picture,
    banner_full_width: picture,
    cta_link: copy.cta?.link ?? '',
    cta_text: copy.cta?.text,
    slug_url: copy.slug,
    vertical: copy.vertical,
    states: [state],
    is_hidden: copy.isHidden ?? false,
    expired: copy.hasEnded ?? false,
    campaign_id: campaign?.id ?? '',
    campaign_name: campaign?.name,
    campaign_type: campaign?.type,
    campaign_reward_type: campaign && rewardTypeOf(campaign),
    campaigns: {},
    segments: {},
    opt_in_status: {
      opt_in_available: campaign?.needsOptIn ?? false,
      customer_opted_in: tracking?.optedIn === 'completed',
    },
    playerPromotionTracking: tracking,
    token: campaign && tokenOf(campaign),
    game_provider: copy.gameProvider,
    ...(isDetail && { full_text: paragraphs(copy.howItWorks), terms: paragraphs(copy.terms) }),
  };
}

/** The same promotion as the newer service tells it. */
export function recordOf(copy: Copy, reader: Reader, isDetail = false): z.input<typeof V5BannerDtoSchema> {
  // Unless isDetail is set, the entry has no long texts, so fullText and terms are undefined here.
  // An empty campaign id becomes null in this shape.
  const entry = entryOf(copy, reader, isDetail);
  return {
    collectionId: entry.uid,
    collectionDisplayName: entry.product_name,
    bannerTitle: entry.title,
    productDescription: entry.product_description,
    promoImageUrl: entry.banner_full_width,
    ctaUrl: entry.cta_link,
    ctaDisplayName: entry.cta_text,
    landingPageUrl: entry.slug_url,
    vertical: entry.vertical,
    event: { state: reader.state },
    externalPartner: entry.game_provider,
    fullText: entry.full_text,
    terms: entry.terms,
    enrichment: {
      campaignId: entry.campaign_id || null,
      campaignName: entry.campaign_name,
      campaignType: entry.campaign_type,
      campaignRewardType: entry.campaign_reward_type,
      opt_in_status: entry.opt_in_status,
      playerPromotionTracking: entry.playerPromotionTracking,
      token: entry.token,
    },
  };
}
