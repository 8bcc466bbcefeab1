import type { z } from 'zod';
// Only their types: every page reads this file, and none has to build the schemas for it.
import type {
  PriceSchema,
  PriceDtoSchema,
  SelectionSchema,
  MarketMovingLinesSchema,
  MarketSchema,
  MarketDisplayRowSchema,
  MarketDisplayGroupSchema,
  V4DtosEventForSportDtoSchema,
  CompetitionSchema,
} from './recordSchemas';

export type Price = z.infer<typeof PriceSchema>;
export type PriceDto = NonNullable<z.infer<typeof PriceDtoSchema>>;
/** A price in either encoding. */
export type AnyPrice = Price & PriceDto;
export type Selection = z.infer<typeof SelectionSchema>;
export type MarketMovingLines = z.infer<typeof MarketMovingLinesSchema>;
export type Market = z.infer<typeof MarketSchema>;
export type MarketDisplayRow = z.infer<typeof MarketDisplayRowSchema>;
export type MarketDisplayGroup = z.infer<typeof MarketDisplayGroupSchema>;
export type SportEvent = z.infer<typeof V4DtosEventForSportDtoSchema>;
export type Competition = z.infer<typeof CompetitionSchema>;

/** An event without its groups, which is all that the builders of rows and buttons need. */
export type EventSummary = Omit<SportEvent, 'keyMarketGroups' | 'secondaryMarketGroups'>;

/** The records behind the buttons of one market group, by id. */
export interface SportsbookMaps {
  eventMap: Record<string, EventSummary>;
  marketMap: Record<string, Market>;
  selectionMap: Record<string, Selection>;
}

/** A name as it is shown: the feed marks its tokens with "|". */
export const removePipes = (name: string | null | undefined): string => name?.replaceAll('|', '') ?? '';
