/** In milliseconds. For so long after a change, the service may answer with what was there before. */
export const LONGEST_LAG = 4_000;

/** In milliseconds. After so long, most reads show a change, so a doubtful one is looked up once more. */
export const USUAL_LAG = 1_500;

/** In milliseconds. For so long after a customer has joined or saved something, their record may be from before that. */
export const LONGEST_RECORD_LAG = 60_000;

/** In milliseconds. After so long, a record that doesn't tell of a new customer or plan yet is read again. */
export const USUAL_RECORD_LAG = 2_000;
