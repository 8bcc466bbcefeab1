import { getBrand, isCasinoBrand } from '@varantis/core-buildtime-config';

/** Their casino pages lie on a picture, so what stands on it is see-through. */
export const isBrandWithLobbyBg = (): boolean => isCasinoBrand(getBrand());
