// Only browsers know levels. Left alone, they take every heading for the first one.

/** Says what page this is. A page has one. */
export const PAGE_NAME = { role: 'heading', 'aria-level': 1 } as const;

export const HEADING = { role: 'heading', 'aria-level': 2 } as const;
