/*
 * Turns lookups of state and province names into tables that hold each region under its own code,
 * with the code repeated inside the entry.
 */
import { PROVINCE_LOOKUP_BY_CODE, STATE_LOOKUP_BY_CODE } from '@varantis/account-flow/regions';

interface Region {
  description: string;
  externalCode: string;
}

const table = (names: Readonly<Record<string, string>>): Record<string, Region> =>
  Object.fromEntries(
    Object.entries(names).map(([externalCode, description]) => [externalCode, { description, externalCode }]),
  );

export const STATE_IDS = table(STATE_LOOKUP_BY_CODE);

export const PROVINCE_IDS = table(PROVINCE_LOOKUP_BY_CODE);

/**
 * A code found in both tables would keep the province, which is spread last.
 */
export const REGION_IDS = { ...STATE_IDS, ...PROVINCE_IDS };
