/*
 * Works out from the qualifier in a bonus's token which events the bonus is for. One result
 * describes a single match, the other lists events grouped by sport. Both read the record through
 * the same small guards, so a missing or malformed part comes out as an empty list or text instead
 * of raising.
 */
import type { BonusEventDetails, EligibleEventGroup } from './bonusModel';
import type { CompetitionQualifier, SportsbookBonus, SportQualifier } from './records';

const ALL_SPORTS = 'allsports';

/** An answer that failed its check reaches us as it came. */
const listOf = <T>(value: readonly T[] | undefined | null): readonly T[] =>
  Array.isArray(value) ? value.filter(Boolean) : [];
const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Team names come wrapped in bars: "|Bay City| |at| |Harbor Town|". */
const namesIn = (eventName: unknown): string[] =>
  textOf(eventName)
    .split('|')
    .filter((piece) => piece.trim() !== '');

const promoTradingOf = (bonus: SportsbookBonus) => bonus.token?.qualifier?.promoTrading;
const idOf = ({ sport }: SportQualifier): string => textOf(sport?.id).toLowerCase();

/**
 * Several items count the same as none, so a bonus for two sports names no sport, competition or
 * teams.
 */
const onlyOne = <T>(list: readonly T[]): T | undefined => (list.length === 1 ? list[0] : undefined);

export function getBonusEventDetails(bonus: SportsbookBonus): BonusEventDetails {
  const sport = onlyOne(listOf(promoTradingOf(bonus)?.sports));
  const competition = onlyOne(listOf(sport?.competitions));
  // The sample name above splits into "Bay City", "at" and "Harbor Town"; the first and last are
  // the teams. A name without bars is one piece and yields no teams.
  const names = namesIn(onlyOne(listOf(competition?.events))?.event?.name);
  return {
    sportId: sport ? idOf(sport) : '',
    competitionName: textOf(competition?.competition?.name) || undefined,
    teams: names.length < 2 ? [] : [names[0]!.trim(), names.at(-1)!.trim()],
  };
}

function eventsOf({ type, competition, events }: CompetitionQualifier, sportName: string): string[] {
  // Without a competition name the sport's stands in: "All Basketball Games".
  if (type === 'all-events') return [`All ${textOf(competition?.name) || sportName} Games`];
  return listOf(events)
    .map(({ event }) => namesIn(event?.name).join(' '))
    .filter(Boolean);
}

export function buildEligibleEvents(bonus: SportsbookBonus): EligibleEventGroup[] {
  const promoTrading = promoTradingOf(bonus);
  if (promoTrading?.type === 'all-sports') return [{ sportId: ALL_SPORTS, events: ['All Sports'] }];
  // A sport that names no events keeps its group, with an empty list.
  return listOf(promoTrading?.sports).map((each) => {
    const name = textOf(each.sport?.name);
    const competitions = listOf(each.competitions);
    return {
      sportId: idOf(each),
      events:
        each.type === 'all-competitions'
          ? [`All ${name} Games`]
          : competitions.flatMap((competition) => eventsOf(competition, name)),
      ...(competitions.length > 0 && { competitions: [...competitions] }),
    };
  });
}
