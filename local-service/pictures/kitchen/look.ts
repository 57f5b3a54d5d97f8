import type { Layer } from './layers.ts';
import type { Vessel } from './vessels.ts';

/** How something is plated: what it is served in, then what goes on it, from the bottom up. */
export type Look = readonly [Vessel, ...Layer[]];

/** By the slug of a product. */
export type Looks = Readonly<Record<string, Look>>;
