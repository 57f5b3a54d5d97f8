/** What was thrown or refused, for the crash reporter, which wants an error object. */
export const toError = (failure: unknown): Error => {
  if (failure instanceof Error) return failure;
  if (typeof failure === 'object' && failure !== null) {
    return new Error(String('message' in failure ? failure.message : JSON.stringify(failure)));
  }
  return new Error(String(failure));
};
