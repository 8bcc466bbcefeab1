/** Layers of what the account shows above its screens. */
export const Z_INDEX = { base: 0, header: 10, overlay: 1000 } as const;
