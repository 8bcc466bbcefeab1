import { brandName } from '@varantis/core-buildtime-config';
import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';

/** What the provider's fields say of a card that is no plain debit card. */
type RestrictedCardType = 'CREDIT_CARD' | 'GIFT_CARD' | 'PREPAID_CARD';

/** Why a card can't be used; null when it can. */
export function getCardRestrictionMessage(
  cardType: RestrictedCardType | '' | null | undefined,
  jurisdictionCode: string,
  restricted: readonly string[],
): string | null {
  const refusal = (kind: string) =>
    `${toJurisdictionDisplayName(jurisdictionCode)} does not allow ${kind} cards for online gambling.`;
  if (cardType === 'CREDIT_CARD' && restricted.includes('credit')) {
    return `${brandName} no longer accepts deposits using credit cards.`;
  }
  if (cardType === 'GIFT_CARD' && restricted.includes('gift')) return refusal('gift');
  if (cardType === 'PREPAID_CARD' && restricted.includes('prepaid')) return refusal('prepaid');
  return null;
}
