/*
 * Answers the app's questions about inviting friends and serves the page that an invitation opens.
 * The wording comes from one of two sets of phrases, for sports or for casino, chosen on each
 * request by the world's present home. The status route turns the world's referral records into
 * entries with a progress and milestones, the same way for friends invited and for the invitation
 * that the player came by. The banner's pictures are drawn here as SVG.
 */
import type {
  CampaignResponseSchema,
  ReferralBannerResponseSchema,
  ReferralProgress,
  ReferralStatusResponseSchema,
} from '@varantis/reward-center-data/referrals';
import { html } from 'hono/html';
import type { z } from 'zod';
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { sitePage } from '../../pages/sitePage';
import { isoTime } from '../../world/clock';
import { AWARD_CENTS, type Referral } from '../../world/referrals/Referrals';

const GROWTH = '/regions/:country/locations/:state/brands/:brand/gw/growth';
const REFERRAL_PAGES = [
  '/sites/main/sportsbook-and-casino/referral',
  '/sites/casino/referral',
  '/sites/quenmark/referral',
  '/sites/brockfield/us/nv/referral',
];
/**
 * Reads well for whole dollars only: 5000 cents give "$50", but 2550 would give "$25.5".
 */
const AMOUNT = `$${AWARD_CENTS / 100}`;

/**
 * All but the expiry are fragments set into the middle of sentences, so they have no capital and
 * no full stop. The steps of the friend are in the third person, while yourStep addresses the
 * reader of the invitation page.
 */
const SPORTS = {
  award: `a ${AMOUNT} Bonus Bet`,
  lastStep: 'places a first bet',
  paidStep: 'places a first cash bet',
  yourStep: 'place your first bet',
  expiry: 'Bonus Bets expire after 7 days and can’t be withdrawn.',
};

/** In an app that has no sports. */
const CASINO: typeof SPORTS = {
  award: `${AMOUNT} in Casino Bonus Cash`,
  lastStep: 'plays a first game',
  paidStep: 'plays a first game for cash',
  yourStep: 'play your first game',
  expiry: 'Casino Bonus Cash is for games and can’t be withdrawn.',
};

/**
 * Joined without separators into one piece of HTML. The list is opened in the entry with the
 * expiry and closed in the one about awards, so items added to it belong between those two.
 */
const termsOf = ({ award, paidStep, expiry }: typeof SPORTS) =>
  [
    '<h3>Refer a Friend</h3>',
    '<p>You and your friend must both be 21 or older, physically present in a place that we serve, and not on an exclusion list.</p>',
    `<p>Your friend opens an account with your personal link and, within 30 days, makes a first deposit and ${paidStep}. Then each of you gets ${award}.</p>`,
    `<ul><li>${expiry}</li>`,
    '<li>Friends who have, or had, an account don’t count.</li>',
    '<li>One award for each friend. The award may be withheld where accounts share a person, a household or a card.</li></ul>',
    '<p>Gambling problem? Help is free, and there at any hour: see Responsible Gaming in your account.</p>',
  ].join('');

const campaignOf = (copy: typeof SPORTS) =>
  ({
    entries: [
      {
        steps: [
          { title: 'Share your link', description: 'Send your personal invite to friends who love a good game.' },
          {
            title: 'They join and play',
            description: `Your friend signs up, makes a first deposit and ${copy.lastStep}.`,
          },
          { title: 'You both get rewarded', description: `Each of you gets ${copy.award}.` },
        ],
        terms: termsOf(copy),
        terms_cta_text: 'Full Terms and Conditions',
        terms_details: `Each friend who joins, makes a deposit and ${copy.lastStep} within 30 days earns you both ${copy.award}.`,
      },
    ],
  }) satisfies z.input<typeof CampaignResponseSchema>;

/**
 * The order of the checks decides. A problem outranks everything, and an award outranks the
 * deadline, so a rewarded referral stays complete after its time has run out. A referral expires
 * at the very millisecond of expiresAt, not after it.
 */
function progressOf({ problem, awardedAt, expiresAt, doneAt }: Referral, now: number): ReferralProgress {
  if (problem) return problem;
  if (awardedAt) return 'Complete';
  if (expiresAt <= now) return 'Expired';
  return doneAt.length > 0 ? 'Pending' : 'Not Started';
}

/**
 * Any other progress has no remark; its description is then undefined and drops out of the JSON.
 */
const REMARKS: Partial<Record<ReferralProgress, string>> = {
  Ineligible: 'Not eligible',
  Error: 'Needs a check',
};

function entryOf(referral: Referral, steps: readonly string[], now: number) {
  const progress = progressOf(referral, now);
  // The first step not yet done carries the progress of the whole referral, and those after it
  // read "Not Started". With three steps and only the first done, a pending referral gives
  // Complete, Pending, Not Started; once expired, it gives Complete, Expired, Not Started. When
  // every step is done this is -1 and matches none.
  const next = steps.findIndex((_, index) => !referral.doneAt[index]);
  // The client gets an explicit null for a time that isn't there, since an undefined field would
  // vanish from the JSON.
  const optionalTime = (ms: number | undefined) => (ms === undefined ? null : isoTime(ms));
  return {
    awardCompletedAt: optionalTime(referral.awardedAt),
    customerName: referral.friend,
    expirationDate: isoTime(referral.expiresAt),
    progress,
    description: REMARKS[progress],
    milestones: steps.map((name, index) => ({
      msType: name.replaceAll(' ', ''),
      name,
      completedDt: optionalTime(referral.doneAt[index]),
      progress: referral.doneAt[index]
        ? ('Complete' as const)
        : index === next && progress !== 'Complete'
          ? progress
          : ('Not Started' as const),
    })),
  };
}

const STYLE = `.hero { padding: 28px 24px; border: 0; border-radius: 20px; background: linear-gradient(120deg, #06382c, #0f7d57); color: #fff }
.hero p { margin: 8px 0 20px; color: #ffffffd0 } .hero .button { background: #7df0b4; color: #04251a }`;

/**
 * Nine circles are spread evenly, alternately centred on the bottom and the top edge. At a width
 * of 1200 the centres lie 133.3 apart, beginning at 66.7. The radius follows the height, so the
 * flat picture gets small circles: 59.4 for a height of 108.
 */
const picture = (width: number, height: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs><linearGradient id="g" x2="1"><stop stop-color="#06382c"/><stop offset="1" stop-color="#0f7d57"/></linearGradient></defs><path fill="url(#g)" d="M0 0h${width}v${height}H0z"/><g fill="#7df0b4" fill-opacity=".16">${Array.from({ length: 9 }, (_, index) => `<circle cx="${((index + 0.5) * width) / 9}" cy="${index % 2 ? 0 : height}" r="${height * 0.55}"/>`).join('')}</g></svg>`;

/** Inviting friends: how it works, how far each has come, and the page that an invitation leads to. */
export const area: Area = {
  name: 'referrals',
  routes(app, { world }) {
    // A function and not a constant, because the home may change while the routes stay registered.
    const copy = () => (world.home().isCasino ? CASINO : SPORTS);
    app.get(`${GROWTH}/v3/raf/campaign`, (c) => c.json(campaignOf(copy())));

    app.get(`${GROWTH}/v3/raf/contentstack/banner`, (c) => {
      const pictures = `${siteUrl(c.req.url, 'content')}/referrals`;
      return c.json({
        entries: [
          {
            banner_text: `Refer a friend, get ${AMOUNT}`,
            banner_text_color_token: 'fg-global-white',
            compact_banner_image: `${pictures}/compact`,
            left_icon: 'icon_ui_gift',
            regular_banner_image: `${pictures}/regular`,
          },
        ],
      } satisfies z.input<typeof ReferralBannerResponseSchema>);
    });
    // The pattern admits just the two names that the banner refers to; a new shape has to be added
    // in both places.
    app.get('/sites/content/referrals/:shape{compact|regular}', (c) => {
      const drawing = c.req.param('shape') === 'compact' ? picture(1200, 108) : picture(1200, 400);
      return c.body(drawing, 200, { 'content-type': 'image/svg+xml' });
    });

    app.get('/rfp/api/v3/vrn/referrer/status', (c) => {
      const account = world.sessionOf(c.req.header('authorization'))?.account;
      if (!account) return c.json({ message: 'no session' }, 401);
      const { referrals, clock } = world;
      const invited = referrals.of(account);
      return c.json({
        referralCode: referrals.codeOf(account),
        referral: invited ? entryOf(invited, referrals.steps, clock.now()) : null,
        referees: referrals.madeBy(account).map((each) => entryOf(each, referrals.steps, clock.now())),
      } satisfies z.input<typeof ReferralStatusResponseSchema>);
    });

    // Each brand has the page on a site of its own.
    app.on('GET', REFERRAL_PAGES, (c) => {
      // A missing or unknown code is no error: no owner is found, and the page greets without a
      // name.
      const code = c.req.query('AR') ?? '';
      const friend = world.referrals.ownerOf(code)?.player.profile.firstName;
      const { protocol, port } = new URL(c.req.url);
      const { award, yourStep } = copy();
      // The port is an empty string when the address uses the default one, and then the colon is
      // left out too. The code comes from the query, so it is encoded to stay a single parameter.
      const join = `${protocol}//localhost${port && `:${port}`}/registration?ar=${encodeURIComponent(code)}`;
      return sitePage(c, {
        site: 'Varantis',
        title: 'Join a friend',
        style: STYLE,
        body: html`<section class="card hero">
            <h1>${friend ? `${friend} has invited you` : 'Join your friends'}</h1>
            <p>Open an account, make your first deposit and ${yourStep}: each of you gets ${award}.</p>
            <a class="button" href="${join}">Join Now</a>
          </section>
          <p class="lead">
            New customers only. Must be 21 or older and physically present in a place that we serve. Gambling problem?
            Help is free, and there at any hour.
          </p>`,
      });
    });
  },
};
