/** A duration in whole minutes, halves upwards; 0 for anything else. */
export const transformSecondsToMinutes = (seconds: unknown): number =>
  typeof seconds === 'number' && seconds > 0 ? Math.round(seconds / 60) : 0;
