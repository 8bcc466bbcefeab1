export interface ColorStop {
  /** A colour token or a CSS colour. */
  color: string;
  /** In percent. */
  position?: number;
}

/** Spreads the stops without a position evenly between their neighbours; the outer ones stand at the ends. */
export function fillStopPositions(stops: readonly ColorStop[]): Required<ColorStop>[] {
  const filled: Required<ColorStop>[] = [];
  stops.forEach(({ color, position }, index) => {
    if (position !== undefined) return void filled.push({ color, position });
    const before = filled[index - 1]?.position;
    if (before === undefined) return void filled.push({ color, position: 0 });
    const next = stops.findIndex((stop, other) => other > index && stop.position !== undefined);
    const end = next < 0 ? stops.length - 1 : next;
    const after = stops[end]?.position ?? 100;
    filled.push({ color, position: before + (after - before) / (end - index + 1) });
  });
  return filled;
}
