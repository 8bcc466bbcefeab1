import type { Player } from '../../world/player';
import type { World } from '../../world/world';

/** The players whom a user name, an e-mail address or a phone number in any form belongs to. */
export function playersBy(world: World, contact: string): Player[] {
  const name = contact.trim().toLowerCase();
  const phone = contact.includes('@') ? '' : contact.replace(/\D/g, '').slice(-10);
  return world.players.filter(
    ({ username, profile }) =>
      (name !== '' && (username === name || profile.email === name)) ||
      (phone.length === 10 && profile.mobileNumber === phone),
  );
}
