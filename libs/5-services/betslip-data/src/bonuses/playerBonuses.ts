import { observable } from '@varantis/state';

/** A bonus that the player has, whatever it can be used for. */
export interface PlayerBonus {
  id: string;
  /** By which the betslip's own offers name it. */
  campaignId?: string;
  title: string;
  iconName: string;
  expiresAt?: string;
}

export const playerBonuses$ = observable<PlayerBonus[]>([]);
