// The products of a menu as the service sends them, turned into the app's own, beside a plain copy.
import type { Browser } from 'playwright-core';

import { startService } from '../local-service/server.ts';
import { compared, type Show } from './figures.ts';
import { processorOf } from './processor.ts';

const TURNS = 15;

export async function benchMapping(browser: Browser, appFolder: string, show: Show) {
  const service = await startService({ port: 0, scenario: 'guest', appFolder });
  for (const [generation, most] of [
    ['current', 0.6],
    ['older', 1.4],
  ] as const) {
    const times = { mapped: [] as number[], copied: [] as number[] };
    // A fresh page each time: the first menu of a run is mapped by code that is still cold.
    for (let turn = 0; turn < TURNS; turn += 1) {
      const page = await browser.newPage();
      await page.goto(`${service.address}/mapping.html`);
      await page.evaluate(`prepareMapping('${generation}', 1000)`);
      const processor = await processorOf(page);
      times.mapped.push(await processor.timeOf(() => page.evaluate('mapRecords()')));
      times.copied.push(await processor.timeOf(() => page.evaluate('copyRecords()')));
      await page.close();
    }
    const copy = { name: 'a plain copy', times: times.copied };
    show(`1,000 ${generation} products`, compared(times.mapped, copy, most));
  }
  await service.close();
}
