/**
 * To be called when a drag starts. A browser ends a drag by mouse with a click on whatever lies under
 * it: a button that served as the grip would be pressed.
 */
export function swallowClick() {
  const onClick = (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
  };
  window.addEventListener('click', onClick, { capture: true });
  // The click follows the release at once; any later one is the player's.
  const release = () => setTimeout(() => window.removeEventListener('click', onClick, { capture: true }), 0);
  window.addEventListener('pointerup', release, { once: true, capture: true });
}
