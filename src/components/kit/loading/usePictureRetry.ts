import { useEffect, useState } from 'react';

/** In milliseconds, from a failure to the next try. In a tunnel all pictures fail at once. */
const PAUSES = [5_000, 15_000, 60_000];

/**
 * Whether the picture at the address has failed, which ends with the next try. It goes by the address:
 * a list hands the same card one product after the other.
 */
export function usePictureRetry(address: string) {
  const [failure, setFailure] = useState({ address: '', count: 0, isRetried: false });
  const count = failure.address === address ? failure.count : 0;
  const hasFailed = count > 0 && !failure.isRetried;
  useEffect(() => {
    const pause = hasFailed ? PAUSES[count - 1] : undefined;
    if (pause === undefined) return undefined;
    const timer = setTimeout(() => setFailure({ address, count, isRetried: true }), pause);
    return () => clearTimeout(timer);
  }, [address, count, hasFailed]);
  return {
    hasFailed,
    onError: () => setFailure({ address, count: count + 1, isRetried: false }),
  };
}
