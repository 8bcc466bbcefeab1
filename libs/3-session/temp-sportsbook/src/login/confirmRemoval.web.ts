/** The alert dialog of the phone does nothing in a browser. */
export function confirmRemoval(title: string, message: string, onRemove: () => void): void {
  if (window.confirm(`${title}\n\n${message}`)) onRemove();
}
