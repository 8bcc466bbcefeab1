import { isCasinoBrand } from '@varantis/core-buildtime-config';

export const getProduct = (brand?: string): 'casino' | 'sportsbook' => (isCasinoBrand(brand) ? 'casino' : 'sportsbook');
