import { z } from 'zod';
import { fetchOccupations } from '../offers/campaigns';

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

/** An entry that can't be read is left out. */
export async function getOccupations(): Promise<readonly Occupation[]> {
  const entries = await fetchOccupations();
  const known = entries.flatMap((entry) => OccupationSchema.safeParse(entry).data ?? []);
  return known.length > 0 ? known : GENERAL;
}
