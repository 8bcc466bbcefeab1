import { getSettings } from '@varantis/core-buildtime-config';
import { fetchChecked } from '@varantis/core-networking';
import { fetchContentEntries } from '@varantis/core-networking/content';
import { z } from 'zod';

const id = z.union([z.string(), z.number()]).transform(String);
const OccupationSchema = z.object({ id, name: z.string().min(1) });
export type Occupation = z.output<typeof OccupationSchema>;

/** For whoever finds no list: the service may be down, and the law still wants an answer. */
const GENERAL: readonly Occupation[] = [
  'Agriculture',
  'Construction and trades',
  'Education',
  'Finance and insurance',
  'Government',
  'Health care',
  'Hospitality and tourism',
  'Information technology',
  'Manufacturing',
  'Retail and sales',
  'Transport',
  'Homemaker',
  'Retired',
  'Student',
  'Unemployed',
  'Other',
].map((name) => ({ id: '', name }));

const OccupationsSchema = z.object({
  entries: z.array(z.object({ occupation_list: z.array(z.object({ occupation: z.array(z.unknown()) })) })),
});

/** The occupations that a Canadian player chooses from, as the editors hold them. Never rejects. */
async function fetchOccupations(): Promise<unknown[]> {
  const { registrationContentKey, registrationContentToken } = getSettings();
  const request = {
    stack: { apiKey: registrationContentKey, accessToken: registrationContentToken },
    contentType: 'registration_config',
    include: ['occupation_list'],
  };
  const answer = await fetchChecked(() => fetchContentEntries(request), OccupationsSchema);
  if (answer.kind === 'ok') return answer.data.entries[0]?.occupation_list[0]?.occupation ?? [];
  if (answer.kind === 'status') console.error('[fetchOccupations] HTTP error:', answer.status);
  else if (answer.kind !== 'wrongFields') console.error('[fetchOccupations] Failed:', answer.error);
  return [];
}

/** An entry that can't be read is left out. */
export async function getOccupations(): Promise<readonly Occupation[]> {
  const entries = await fetchOccupations();
  const known = entries.flatMap((entry) => OccupationSchema.safeParse(entry).data ?? []);
  return known.length > 0 ? known : GENERAL;
}
