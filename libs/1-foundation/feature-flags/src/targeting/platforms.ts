/*
 * Names the platform that goes into the flag context, chosen by brand, and tests platforms against
 * target lists that may mix platform names with group names. Expansion and matching share one
 * group lookup, which ignores case. A separate function reduces a platform to one of three coarser
 * names.
 */
import { getBrand } from '@varantis/core-buildtime-config';

/** Named groups for the lists that a flag or a piece of content is targeted at. */
const PLATFORM_GROUPS: Readonly<Record<string, readonly string[]>> = {
  'DIGITAL-ALL': [
    'native-ios',
    'native-android',
    'hybrid-ios',
    'hybrid-android',
    'hybrid-desktop',
    'rn-android',
    'rn-web',
    'casino-quenmark-rn-web',
    'casino-quenmark-rn-android',
    'casino-orlenza-rn-android',
    'casino-orlenza-rn-web',
  ],
  'HYBRID-ONLY': ['hybrid-ios', 'hybrid-android', 'hybrid-desktop'],
  'HYBRID-NATIVE-AND-RETAIL': ['native-ios', 'native-android', 'hybrid-ios', 'hybrid-android', 'retail'],
  'CASINO-ALL': [
    'casino-orlenza-ios',
    'casino-orlenza-android',
    'casino-orlenza-desktop',
    'casino-quenmark-ios',
    'casino-quenmark-android',
    'casino-quenmark-desktop',
    'casino-orlenza-rn-android',
    'casino-orlenza-rn-web',
    'casino-quenmark-rn-android',
    'casino-quenmark-rn-web',
  ],
  'CASINO-ORLENZA-ONLY': [
    'casino-orlenza-ios',
    'casino-orlenza-android',
    'casino-orlenza-desktop',
    'casino-orlenza-rn-web',
    'casino-orlenza-rn-android',
  ],
  'CASINO-QUENMARK-ONLY': [
    'casino-quenmark-ios',
    'casino-quenmark-android',
    'casino-quenmark-desktop',
    'casino-quenmark-rn-android',
    'casino-quenmark-rn-web',
  ],
};

/**
 * The keys are in capitals, so `digital-all` finds `DIGITAL-ALL`. Undefined tells
 * `isPlatformEnabled` that the entry is a platform name of its own.
 */
function groupOf(name: string): readonly string[] | undefined {
  const key = name.toUpperCase();
  return Object.hasOwn(PLATFORM_GROUPS, key) ? PLATFORM_GROUPS[key] : undefined;
}

/**
 * Gives a copy, so a caller that changes the result leaves the shared group as it is.
 */
export const expandPlatformGroup = (name: string): string[] => [...(groupOf(name) ?? [])];

/** A group's members are compared exactly, an entry of its own in any case. */
export function isPlatformEnabled(list: readonly string[] | null | undefined, platform: string): boolean {
  // A missing or empty list allows no platform, rather than all of them.
  return (list ?? []).some((entry) => {
    const group = groupOf(entry);
    return group ? group.includes(platform) : entry.toLowerCase() === platform.toLowerCase();
  });
}

/**
 * Has to match the spelling in the groups above, since group members are compared with case.
 */
export function detectPlatform(): string {
  const brand = getBrand();
  if (brand === 'varantis-orlenza-online') return 'casino-orlenza-rn-android';
  if (brand === 'quenmark-online-casino') return 'casino-quenmark-rn-android';
  return 'rn-android';
}

/**
 * Both checks respect case. A name with neither part, such as `rn-web`, ends up as `desktop`.
 */
export function getRelayPlatform(platform: string): string {
  if (platform.includes('ios')) return 'native-ios';
  return platform.includes('android') ? 'app-android' : 'desktop';
}
