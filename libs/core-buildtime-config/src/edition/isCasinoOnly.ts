export { isCasinoOnly } from './editionValues';
