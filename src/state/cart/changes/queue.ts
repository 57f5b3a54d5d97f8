import type { Dispatch } from '../../contract';
import type { OnOutcome } from '../changeTypes';
import { isSameProtein, proteinOf } from '../quantities';
import type { CartQuantityItem } from '../types';
import { changeFailed, setPending } from './actions';
import { complain } from '../../complaints';

export interface Job {
  /** The lines that it touches, as they are shown until it is over. */
  shown: readonly CartQuantityItem[];
  isSwap: boolean;
  /** Gives what to tell the customer, or nothing when it succeeded. */
  run: () => Promise<string | undefined>;
  listeners: readonly OnOutcome[];
}

const skusOf = (job: Job): string[] => job.shown.map(({ product }) => product.public_sku);

/** Quantities are absolute, so of two presses on one line in a row only the later has to be sent. */
function replaces(later: Job, earlier: Job): boolean {
  const [line] = later.shown;
  const [earlierLine] = earlier.shown;
  return (
    !later.isSwap &&
    !earlier.isSwap &&
    line?.product.public_sku === earlierLine?.product.public_sku &&
    isSameProtein(proteinOf(line), proteinOf(earlierLine))
  );
}

/**
 * The changes of one date's cart, in the order of the presses. One is under way at a time: of two
 * requests the older could arrive last, and its quantity would be the one delivered.
 */
export function createQueue(dispatch: Dispatch, deliveryDate: string) {
  let jobs: readonly Job[] = [];
  let running: Job | undefined;

  function setJobs(remaining: readonly Job[]) {
    jobs = remaining;
    const lines = jobs.flatMap(({ shown }) => shown);
    dispatch(
      setPending(deliveryDate, {
        wanted: Object.fromEntries(lines.map((line) => [line.product.public_sku, line])),
        swapping: jobs.filter(({ isSwap }) => isSwap).flatMap(skusOf),
      }),
    );
  }

  function end(ended: readonly Job[], isDone: boolean) {
    setJobs(jobs.filter((job) => !ended.includes(job)));
    for (const listener of ended.flatMap(({ listeners }) => listeners)) listener(isDone);
  }

  /** Later presses on the same lines counted on this one, so they go with it. */
  function fail(failed: Job, complaint: string) {
    const skus = skusOf(failed);
    dispatch(changeFailed(deliveryDate));
    complain(complaint);
    end(
      jobs.filter((job) => skusOf(job).some((sku) => skus.includes(sku))),
      false,
    );
  }

  return {
    add(job: Job): void {
      const last = jobs.at(-1);
      setJobs(
        last && last !== running && replaces(job, last)
          ? [...jobs.slice(0, -1), { ...job, listeners: [...last.listeners, ...job.listeners] }]
          : [...jobs, job],
      );
    },

    async work(): Promise<void> {
      while (!running && jobs[0]) {
        const job = jobs[0];
        running = job;
        const complaint = await job.run();
        running = undefined;
        if (!jobs.includes(job)) return;
        if (complaint) fail(job, complaint);
        else end([job], true);
      }
    },

    abandon(): void {
      for (const listener of jobs.flatMap(({ listeners }) => listeners)) listener(false);
      jobs = [];
    },
  };
}
