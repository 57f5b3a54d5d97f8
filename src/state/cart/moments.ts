let moment = 0;

/**
 * A number greater than all before it. Answers arrive in any order, so each says when it was asked
 * for; the clock won't do, since it can be set and gives the same millisecond twice.
 */
export const nextMoment = (): number => ++moment;
