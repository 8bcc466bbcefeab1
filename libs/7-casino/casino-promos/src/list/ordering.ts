import type { Promo } from '../records';

/** Those that the player holds first, then by priority. */
export const sortIgamingPromos = (promos: readonly Promo[]): Promo[] =>
  promos
    .map((promo, position) => ({ promo, position }))
    .sort(
      (a, b) =>
        Number(Boolean(b.promo.bonusInstanceId)) - Number(Boolean(a.promo.bonusInstanceId)) ||
        b.promo.priority - a.promo.priority ||
        a.position - b.position,
    )
    .map(({ promo }) => promo);

/** The promotions with these ids, in the order of the ids and each once. */
export function orderPromosByConfigIds(promos: readonly Promo[], configIds: readonly string[]): Promo[] {
  const byId = new Map(promos.map((promo) => [promo.bonusConfigurationId, promo]));
  return [...new Set(configIds)].flatMap((id) => byId.get(id) ?? []);
}

/** A player may hold one offer twice: then its cards are told apart by the instance. */
export function getPromoKey(promo: Promo, index: number, promos: readonly Promo[]): string {
  const { bonusConfigurationId, bonusInstanceId } = promo;
  const isHeldTwice = promos.some(
    (other, position) =>
      position !== index && other.bonusConfigurationId === bonusConfigurationId && other.bonusInstanceId,
  );
  return bonusInstanceId && isHeldTwice ? `${bonusConfigurationId}-${bonusInstanceId}` : bonusConfigurationId;
}
