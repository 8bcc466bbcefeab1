import { isCasinoBrand } from './brands';
import { getBrand } from './context';

/** An online casino speaks of playing, a sportsbook of betting. */
export const getBrandWords = () =>
  isCasinoBrand(getBrand())
    ? { verb: 'play', gerund: 'playing', wager: 'play' }
    : { verb: 'bet', gerund: 'betting', wager: 'wager' };
