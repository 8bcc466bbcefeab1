export { Details } from './Details';
export { formatDate } from './formatDate';
export type { DetailItem } from './types';
export type { DetailsProps } from './useDetails';
