/**
 * Lists the permitted brand and runtime environment names once, as constant arrays from which the
 * matching union types are derived.
 */
export const BRAND_IDS = [
  'varantis-sportsbook',
  'varantis-mississippi',
  'varantis-washington-orvanic',
  'brockfield-nevada',
  'varantis-orlenza-online',
  'quenmark-online-casino',
  'varantis-poker',
] as const;
export type BrandId = (typeof BRAND_IDS)[number];

export const RUNTIME_ENVS = ['test', 'cert', 'prod', 'internalprod', 'uat'] as const;
export type RuntimeEnv = (typeof RUNTIME_ENVS)[number];
