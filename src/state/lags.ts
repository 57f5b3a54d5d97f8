/** In milliseconds. For so long after a change, the service may answer with what was there before. */
export const LONGEST_LAG = 4_000;

/** In milliseconds. After so long, most reads show a change, so a doubtful one is looked up once more. */
export const USUAL_LAG = 1_500;
