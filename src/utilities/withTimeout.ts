/** After this many milliseconds without an answer, a request counts as a lost connection. */
export const TIME_LIMIT = 30_000;

/** The outcome of the work, or a failure when that takes longer. `giveUp` can then end the work. */
export function withTimeout<T>(
  work: Promise<T>,
  giveUp?: () => void,
  limit = TIME_LIMIT,
): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error(`No answer within ${limit / 1000} seconds`));
      giveUp?.();
    }, limit);
  });
  return Promise.race([work, tooLate]).finally(() => clearTimeout(timer));
}
