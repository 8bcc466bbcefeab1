/** Short and random: unique among the controls on screen, not a secret. */
export function randomIdString(): string {
  return Math.random().toString(36).slice(2, 10);
}
