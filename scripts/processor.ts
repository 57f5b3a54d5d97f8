import type { Page } from 'playwright-core';

/**
 * The processor behind a page. What it has worked on the page's main thread is the same beside other
 * work on the machine, which a clock is not; ratios of it are the same on a slower one.
 */
export async function processorOf(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const worked = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? NaN);
  };
  return {
    slowDown: (rate: number) => session.send('Emulation.setCPUThrottlingRate', { rate }),
    /** Milliseconds of work until the task is done. */
    async timeOf(task: () => Promise<unknown>): Promise<number> {
      const before = await worked();
      await task();
      return (await worked()) - before;
    },
  };
}
