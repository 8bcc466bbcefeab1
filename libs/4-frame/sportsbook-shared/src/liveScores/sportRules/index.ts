/*
 * Chooses, from a sport's id, the rules by which its live scores are read and shown. The sports
 * with pushed scores have rules of their own; another id, or none, gets a general set made of the
 * shared score and clock helpers. Callers thus get a whole set of rules in every case.
 */
import type { LiveSport } from '@varantis/core-data-stream/sportsbook';
import { SPORT } from '../../api/sports';
import type { Maybe } from '../liveEventData';
import { americanFootball } from './americanFootball';
import { baseball } from './baseball';
import { basketball } from './basketball';
import { clockOf, periodHeader } from './gameClock';
import { iceHockey } from './iceHockey';
import { scoresByPeriod, sideScore, totalOfPeriods } from './scores';
import { soccer } from './soccer';
import { tennis } from './tennis';
import type { SportRules } from './types';

/**
 * Keyed by the whole union, so a sport added to `LiveSport` doesn't compile until it has rules
 * here.
 */
const sports: Record<LiveSport, SportRules> = {
  [SPORT.BASEBALL]: baseball,
  [SPORT.BASKETBALL]: basketball,
  [SPORT.FOOTBALL]: americanFootball,
  [SPORT.HOCKEY]: iceHockey,
  [SPORT.SOCCER]: soccer,
  [SPORT.TENNIS]: tennis,
};

/** For a sport whose scores are not pushed, and for none. */
const anySport: SportRules = {
  period: ({ period }) => period,
  regulation: () => 4,
  header: (period, _competitionName, regulation) => periodHeader(period, regulation),
  label: () => undefined,
  clock: clockOf,
  hasGameTime: true,
  score: sideScore,
  periodScores: scoresByPeriod,
  summary: totalOfPeriods,
  play: () => ({}),
  pagedHeight: null,
  cardHeight: null,
};

/**
 * Own keys only: with `in`, an id like "toString" would pass and give an inherited function for
 * rules.
 */
const isLiveSport = (sportId: string): sportId is LiveSport => Object.hasOwn(sports, sportId);

export const rulesOf = (sportId: Maybe<string>): SportRules =>
  sportId && isLiveSport(sportId) ? sports[sportId] : anySport;
