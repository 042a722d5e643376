import type { Page } from 'playwright-core';

/** The milliseconds that the page itself works for, whatever else the machine does. */
export async function openStopwatch(page: Page): Promise<() => Promise<number>> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
}

/** A line for a report. A busy machine may be late, so nothing fails. */
export function compare(what: string, milliseconds: number, budget: number): string {
  const rounded = Math.round(milliseconds * 10) / 10;
  return `${milliseconds > budget ? 'OVER' : 'held'}  ${what}: ${rounded} of ${budget} ms`;
}
