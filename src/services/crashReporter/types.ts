/** Where failures go that nobody sees on the screen. No call of it can fail or be waited for. */
export type CrashReporter = {
  /** `name` groups the reports: the type of the action that failed, or the place in the app. */
  recordError(error: Error, name: string): void;
  /** Who the reports belong to from now on; undefined once nobody is signed in. */
  setUserId(userId: string | undefined): void;
  setAttribute(name: string, value: string): void;
};
