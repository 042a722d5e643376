/**
 * Gives the milliseconds since it was started, as a machine with nothing else to do would count them: the clock runs
 * on while others have the processor, and the processor also counts the collector's work beside ours. The lesser is
 * nearer.
 */
export function startStopwatch(): () => number {
  const start = performance.now();
  const used = process.cpuUsage();
  return () => {
    const { user, system } = process.cpuUsage(used);
    return Math.min(performance.now() - start, (user + system) / 1000);
  };
}
