/*
 * Reads the strings by which content names a picture and sorts them into teams, addresses and
 * icons. parseIconString splits at "@" and hands each piece to parsePart, which takes "###" fields
 * apart or leaves a bare word to parseToken. Teams come from the registered lookup, so the result
 * depends on what is registered at the time of the call.
 */
import { findTeam, type TeamRecord } from '../../../setup/registrations';
import { isValidIcon } from './resolveImage';

interface ParsedSilhouetteKey {
  style: 'action' | 'portrait';
  sport: string;
  gender: 'male' | 'female';
  position: 'any' | 'goalie';
  variant: string;
  poseNumber: number;
}

/**
 * The flags don't exclude each other: an address that contains "logo_" is both isUrl and isIcon. A
 * reader has to test team, then address, then icon.
 */
export interface ParsedIcon {
  name: string;
  isIcon: boolean;
  isUrl: boolean;
  isTeam: boolean;
  league?: string;
  foundTeam?: TeamRecord;
  category?: string;
  isSilhouette?: boolean;
  silhouette?: ParsedSilhouetteKey;
}

/**
 * The sport may contain underscores, as in "ice_hockey"; the fixed words for gender and position
 * after it show where it ends.
 */
const SILHOUETTE = /^silhouette_(action|portrait)_(\w+)_(male|female)_(any|goalie)_(\w+)_(\d+)$/;

export const parseSilhouetteAssetKey = (key?: string | null): ParsedSilhouetteKey | undefined => {
  const found = SILHOUETTE.exec(key ?? '');
  if (!found) return undefined;
  const [, style, sport, gender, position, variant, pose] = found;
  return {
    style,
    sport,
    gender,
    position,
    variant,
    poseNumber: Number.parseInt(pose ?? '', 10),
  } as ParsedSilhouetteKey;
};

/**
 * Needs "###": a plain icon name is a string too but has to stay with NamedImage.
 */
export const isValidIconString = (value: unknown): value is string =>
  typeof value === 'string' && value.includes('###');

/**
 * A known team wins over an address and an icon name. A word that is none of these gives
 * undefined.
 */
const parseToken = (token: string): ParsedIcon | undefined => {
  const team = findTeam(token);
  if (team) return { name: team.name, isIcon: false, isUrl: false, isTeam: true, league: team.league, foundTeam: team };
  if (token.startsWith('http')) return { name: token, isUrl: true, isIcon: false, isTeam: false, league: undefined };
  return isValidIcon(token) ? { name: token, isIcon: true, isUrl: false, isTeam: false, league: undefined } : undefined;
};

/**
 * Missing fields become empty strings. "Team###Unknown" still gives a record, but isTeam stays
 * false because the lookup finds nobody.
 */
const parsePart = (part: string): ParsedIcon | undefined => {
  if (!part.includes('###')) return parseToken(part);
  const [category = '', name = '', league = ''] = part.split('###');
  const foundTeam = findTeam(name);
  const isSilhouette = category === 'athlete_silhouettes';
  return {
    category,
    name,
    league,
    foundTeam,
    isTeam: /team/i.test(category) && !!foundTeam,
    isUrl: name.startsWith('http') || name.startsWith('//') || category === 'url',
    isIcon: isValidIcon(name),
    isSilhouette,
    silhouette: isSilhouette ? parseSilhouetteAssetKey(name) : undefined,
  };
};

/** Reads how content names a picture: "category###name###league", two of them joined by "@". */
export const parseIconString = (value: unknown): ParsedIcon | (ParsedIcon | undefined)[] | undefined => {
  if (typeof value !== 'string' || !value) return undefined;
  // An unreadable piece stays in the list as undefined, so the other keeps its place.
  return value.includes('@') ? value.split('@').map(parsePart) : parsePart(value);
};
