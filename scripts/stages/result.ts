/** Hears how far a stage is, while it runs. */
export type Tell = (progress: string) => void;

export type Result = {
  succeeded: boolean;
  /** What was done, in a few words: "688 passed". */
  summary: string;
  /** What a person needs to mend a failure. */
  failure?: string;
  passed?: number;
  failed?: number;
};
