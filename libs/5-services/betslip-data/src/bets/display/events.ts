interface EventSides {
  /** Named first. */
  away: string;
  home: string;
}

/** "123 Bulls at Nets" and "Bulls vs. Nets". Null for an event that isn't a match. */
export function splitEventName(eventName: string | null | undefined): EventSides | null {
  const name = (eventName ?? '').replace(/^\d+ /, '');
  const separator = /\s+(?:at|vs)\.?\s+/i.exec(name);
  if (!separator) return null;
  const away = name.slice(0, separator.index).trim();
  const home = name.slice(separator.index + separator[0].length).trim();
  return away && home ? { away, home } : null;
}
