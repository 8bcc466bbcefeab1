/*
 * Checks the content service's list of campaigns with zod and derives the types from the same
 * schemas. Small tolerant parts make up the content block, blocks make up the campaign, and
 * `CampaignListSchema` is the way in. Trouble stays where it arises: an odd field becomes
 * undefined and an odd list entry is dropped, while its neighbours survive. `findCampaign` then
 * reads codes and states from the result, and `normalizeCampaign` the content blocks.
 */
import { z } from 'zod';

// Editors fill these entries by hand and leave fields empty: whatever is missing or odd is left out,
// and the offer shows without it.
const text = z.string().optional().catch(undefined);
const flag = z.boolean().optional().catch(undefined);
const image = z.object({ url: text }).optional().catch(undefined);
/** One code, or several; editors also write one text with commas. */
const texts = z
  .union([z.string(), z.array(z.string())])
  .optional()
  .catch(undefined);
/**
 * Nothing is converted: "10" stays a text and 10 a number.
 */
const amount = z.union([z.string(), z.number()]).optional().catch(undefined);
/**
 * Something that is no object makes the whole block undefined; inside an object only the odd
 * fields are lost.
 */
const block = <Shape extends z.ZodRawShape>(shape: Shape) => z.object(shape).optional().catch(undefined);

/**
 * The array is first accepted with unknown entries, because `z.array(entry)` would refuse all of
 * them for a single bad one. `list(z.string())` turns ["a", 5, "b"] into ["a", "b"], and a missing
 * or odd list into [].
 */
const list = <Entry extends z.ZodType>(entry: Entry) =>
  z
    .array(z.unknown())
    .catch([])
    .default([])
    .transform((items) =>
      items.flatMap((item): z.output<Entry>[] => {
        // `safeParse` returns a failure instead of throwing it, and the empty array lets `flatMap`
        // drop the entry.
        const parsed = entry.safeParse(item);
        return parsed.success ? [parsed.data] : [];
      }),
    );

/**
 * No field is required, so even an empty object passes as a block.
 */
const ContentBlockSchema = z.object({
  brand: text,
  state: texts,
  dark_mode_image: image,
  offer_image: image,
  slim_welcome_offer_banner: block({ background_image_slim: image }),
  homepage_banner: block({
    headline: text,
    banner_sub_headline: text,
    casino_sub_headline: text,
    banner_image_light_mode: image,
    banner_image_dark_mode: image,
    rewards_game_tile: image,
  }),
  registration_banner: block({
    headline: text,
    background_image_light_mode: image,
    background_image_dark_mode: image,
    minimum_deposit_amount_required: amount,
    days_to_claim_offer: amount,
    sport_icon: text,
    hide_from_promo_list: flag,
  }),
  betslip_banner: block({ headline: text, background_image: image }),
  success_screen: block({ headline_for_back_up_content: text, subheadline_for_back_up_content: text }),
  offer_details_sheet: block({
    backup_headline: text,
    backup_subheadline: text,
    how_it_works_steps: list(z.string()),
    terms_and_conditions: text,
  }),
  how_it_works: block({
    steps: list(z.object({ step_number: z.number(), title: text, body: text })),
    terms_and_conditions: text,
  }),
  welcome_offer_choice_card: block({ header: text }),
});

/**
 * Only `uid` is indispensable: without it the surrounding list drops the campaign. In `campaigns`
 * an odd entry becomes {} under its key, so the other keys keep their end dates.
 */
const CampaignSchema = z.object({
  uid: z.string(),
  states: list(z.string()),
  promo_code_group_reference: list(z.object({ code: texts, default_promo_code: text })),
  hide_from_promo_list: flag,
  campaigns: z
    .record(z.string(), z.object({ details: block({ endDate: text }) }).catch({}))
    .optional()
    .catch(undefined),
  in_app_content: list(ContentBlockSchema),
});

/**
 * An answer that is no object still fails the check; one without entries gives an empty list.
 */
export const CampaignListSchema = z.object({ entries: list(CampaignSchema) });

/**
 * The types describe what comes out of parsing, so lists are arrays here and never undefined.
 */
export type ContentBlock = z.output<typeof ContentBlockSchema>;
export type Campaign = z.output<typeof CampaignSchema>;
export type CampaignListResponse = z.output<typeof CampaignListSchema>;
