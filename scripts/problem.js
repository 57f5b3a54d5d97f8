/** Something that the person can mend. Its message says how, and is all that they need to read. */
export class Problem extends Error {}
