export type { BrandId } from '../edition/editions';

/**
 * The type below is derived from this list, so a new environment is added here alone.
 */
export const RUNTIME_ENVS = ['test', 'cert', 'prod', 'internalprod', 'uat'] as const;
export type RuntimeEnv = (typeof RUNTIME_ENVS)[number];
