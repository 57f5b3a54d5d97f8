import { tailwind } from '../style';

/** In points. On a tablet, only dishes use all the room that there is. */
export const COLUMN_WIDTH = 640;

/** For what is read or filled in: as wide as a phone, and in the middle of anything wider. */
export const COLUMN = { ...tailwind('w-full self-center'), maxWidth: COLUMN_WIDTH };
