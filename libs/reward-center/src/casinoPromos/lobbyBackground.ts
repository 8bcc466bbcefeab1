import { getBrand } from '@varantis/core-buildtime-config';

const WITH_LOBBY_BACKGROUND = ['varantis-orlenza-online', 'quenmark-online-casino'];

/** Their casino pages lie on a picture, so what stands on it is see-through. */
export const isBrandWithLobbyBg = (): boolean => WITH_LOBBY_BACKGROUND.includes(getBrand());
