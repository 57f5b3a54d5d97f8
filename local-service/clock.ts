/** The time that the service lives in. It runs on from wherever it is set. */
export type Clock = {
  now(): Date;
  set(moment: Date): void;
  forward(milliseconds: number): void;
  /** Back to where it stood when the service started. */
  reset(): void;
};

export function createClock(start?: Date): Clock {
  const atStart = start ? start.getTime() - Date.now() : 0;
  let ahead = atStart;
  return {
    now: () => new Date(Date.now() + ahead),
    set: (moment) => {
      ahead = moment.getTime() - Date.now();
    },
    forward: (milliseconds) => {
      ahead += milliseconds;
    },
    reset: () => {
      ahead = atStart;
    },
  };
}
