import { toError } from '@/utilities/toError';
import { crashReporter } from '.';

/** For work that nobody waits for: `work().catch(reportAs('fonts'))`. */
export const reportAs =
  (name: string) =>
  (error: unknown): void =>
    crashReporter.recordError(toError(error), name);
