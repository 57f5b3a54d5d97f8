export type Result = {
  succeeded: boolean;
  /** What was done, in a few words: "688 passed". */
  summary: string;
  /** What a person needs to mend a failure. */
  failure?: string;
  passed?: number;
  failed?: number;
};
