import type { Href } from 'expo-router';

export const FAVORITES = 'favorites';

/** The page with all games of one collection. */
export const categoryPath = (id: string): Href => `/casino/category/${encodeURIComponent(id)}`;
