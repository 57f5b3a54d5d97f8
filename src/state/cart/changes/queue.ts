import { reportAs } from '@/services/crashReporter/reportAs';
import type { Dispatch } from '../../contract';
import { USUAL_LAG } from '../../lags';
import type { OnOutcome } from '../changeTypes';
import { isSameProtein, proteinOf } from '../quantities';
import type { CartQuantityItem } from '../types';
import { changeFailed, setPending } from './actions';
import { complain, complaintOf } from '../../complaints';

export interface Job {
  /** The lines that it touches, as they are shown until it is over. */
  shown: readonly CartQuantityItem[];
  isSwap: boolean;
  /** It counts on the rest of the box, so no other change may be under way. */
  isAlone: boolean;
  /** Gives what to tell the customer, or nothing when it succeeded. */
  run: () => Promise<string | undefined>;
  listeners: readonly OnOutcome[];
}

const report = reportAs('Change of a box');

const skusOf = (job: Job): string[] => job.shown.map(({ product }) => product.public_sku);

const shareLine = (one: Job, other: Job): boolean =>
  skusOf(one).some((sku) => skusOf(other).includes(sku));

const takeTurns = (one: Job, other: Job): boolean =>
  one.isAlone || other.isAlone || shareLine(one, other);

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
 * The changes of one date's cart, in the order of the presses. Those of different lines go out together. Those of
 * one line take turns: of two requests the older could arrive last, and its quantity would be the one delivered.
 */
export function createQueue(dispatch: Dispatch, deliveryDate: string) {
  let jobs: readonly Job[] = [];
  const running = new Set<Job>();
  let readLater: ReturnType<typeof setTimeout> | undefined;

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
    dispatch(changeFailed(deliveryDate));
    complain(complaint);
    end(
      jobs.filter((job) => shareLine(job, failed)),
      false,
    );
  }

  async function run(job: Job) {
    const isAhead = [...running].some((older) => shareLine(job, older));
    running.add(job);
    let complaint: string | undefined;
    try {
      complaint = await job.run();
    } catch (error) {
      report(error);
      complaint = complaintOf();
    }
    running.delete(job);
    // The older request may have arrived last, so this one is sent again in its turn.
    if (!jobs.includes(job) || isAhead) return work();
    if (complaint) fail(job, complaint);
    else end([job], true);
    work();
  }

  /** Sends what has nothing to wait for. */
  function work(): void {
    jobs
      .filter(
        (job, place) =>
          ![...running, ...jobs.slice(0, place)].some((earlier) => takeTurns(job, earlier)),
      )
      .forEach((job) => void run(job));
  }

  return {
    add(job: Job): void {
      // Further ahead, it would overtake a change that it has to wait for.
      const last = jobs.findLast((earlier) => takeTurns(job, earlier));
      setJobs(
        last && !running.has(last) && replaces(job, last)
          ? jobs.map((earlier) =>
              earlier === last
                ? { ...job, listeners: [...last.listeners, ...job.listeners] }
                : earlier,
            )
          : [...jobs, job],
      );
    },

    work,

    /**
     * For an app that may be closed before an answer comes: the last wish for a line goes out at once, and stands for
     * the earlier ones. Nothing passes a change that counts on the rest of the box.
     */
    sendAhead(): void {
      for (const job of jobs) {
        if (job.isAlone) return;
        const ofLine = jobs.filter((other) => shareLine(job, other));
        const isLast = ofLine.at(-1) === job && ofLine.every((other) => replaces(job, other));
        if (running.has(job) || !isLast) continue;
        const last = { ...job, listeners: ofLine.flatMap(({ listeners }) => listeners) };
        setJobs([last, ...jobs.filter((other) => !ofLine.includes(other))]);
        void run(last);
      }
    },

    /** After a change was made: reads once for all that are still to come, unless one of them takes long. */
    readAfterChanges(read: () => void): void {
      const readNow = () => {
        clearTimeout(readLater);
        readLater = undefined;
        read();
      };
      // A change that counts on the rest of the box also waits for this read.
      if (jobs.length > 1 && !jobs[0]?.isAlone) readLater ??= setTimeout(readNow, USUAL_LAG);
      else readNow();
    },

    abandon(): void {
      clearTimeout(readLater);
      for (const listener of jobs.flatMap(({ listeners }) => listeners)) listener(false);
      jobs = [];
    },
  };
}
