/**
 * Gives an element of the document's head a value and returns the way to take it back: an element
 * that was there before gets its former value, one that was made for this goes.
 */
export function holdHeadElement(
  tag: 'meta' | 'link',
  [key, kind]: readonly [string, string],
  attribute: string,
  value: string | undefined,
): (() => void) | undefined {
  if (!value) return undefined;
  const found = document.head.querySelector(`${tag}[${key}="${kind}"]`);
  const element = found ?? document.head.appendChild(document.createElement(tag));
  const former = element.getAttribute(attribute);
  element.setAttribute(key, kind);
  element.setAttribute(attribute, value);
  return () => {
    if (!found) element.remove();
    else if (former === null) element.removeAttribute(attribute);
    else element.setAttribute(attribute, former);
  };
}
