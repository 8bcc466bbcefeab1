export { BoxScoreLivePaginated } from './BoxScoreLivePaginated';
