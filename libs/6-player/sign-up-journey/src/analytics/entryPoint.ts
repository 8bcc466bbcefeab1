/*
 * Matches the `entry` marketing parameter exactly, capitals included, against a fixed list of
 * places, and falls back to 'unknown' when it is missing or not listed.
 */
import { getMarketingParams } from '../attribution/attributionParams';

/** Where the player pressed "Join". */
const EntryPoints = {
  HEADER: 'header',
  LOGIN: 'login',
  PROMOS: 'promos',
  LANDING_PAGE: 'landingPage',
  CASINO: 'casino',
  DEEPLINK: 'deeplink',
  UNKNOWN: 'unknown',
} as const;

type EntryPoint = (typeof EntryPoints)[keyof typeof EntryPoints];

export const getEntryPoint = (): EntryPoint =>
  Object.values(EntryPoints).find((entry) => entry === getMarketingParams().entry) ?? EntryPoints.UNKNOWN;
