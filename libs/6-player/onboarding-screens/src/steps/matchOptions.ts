interface Option {
  code: string;
  label: string;
}

/** By the beginning of any word of the name, or by the code: "car", "north c" and "nc" find North Carolina. */
export function matchOptions<T extends Option>(options: readonly T[], search: string): T[] {
  const wanted = search.trim().toLowerCase();
  return options.filter(({ code, label }) => ` ${label.toLowerCase()}`.includes(` ${wanted}`) || code === wanted);
}
