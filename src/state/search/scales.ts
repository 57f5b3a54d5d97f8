/** What a range can be chosen from. */
export interface Scale {
  min: number;
  max: number;
  step: number;
  /** The ends of a range stay this far apart. */
  minRange: number;
  marks: readonly number[];
}

export const PREP_TIME_MARKS = [0, 15, 30, 45] as const;

/** In minutes. */
export const PREP_TIME_SCALE: Scale = {
  min: 0,
  max: 45,
  step: 5,
  minRange: 5,
  marks: PREP_TIME_MARKS,
};

export const CALORIE_MARKS = [0, 300, 600, 900, 1200] as const;

/** Its top stands for that much or more. */
export const CALORIE_SCALE: Scale = {
  min: 0,
  max: 1200,
  step: 50,
  minRange: 50,
  marks: CALORIE_MARKS,
};
