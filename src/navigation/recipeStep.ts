/** Newer records list a picture's renditions; older ones give `path` and `filename`, or `url`. */
export type StepPicture = Readonly<Record<string, string | undefined>>;

/** One step of a recipe, as the catalogue sends it and the recipe's route is handed it. */
export interface RecipeStep {
  title?: string | { title?: string | null } | null;
  description?: string | { description?: string | null } | null;
  images?: readonly StepPicture[] | null;
  image?: StepPicture | null;
}
