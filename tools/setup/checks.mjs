import { runProgram } from './run.mjs';

/** What is checked without running the game, in the order in which a developer wants to hear of it. */
const CHECKS = {
  'types of the game': () => runProgram('tsc', ['--noEmit']),
  'types of the tools': () => runProgram('tsc', ['--noEmit', '-p', 'tools']),
  lint: () => runProgram('biome', ['check', '--diagnostic-level=error', '.']),
};

/** @returns {Promise<string[]>} the names of the failed checks */
export async function runChecks() {
  const failed = [];
  for (const [name, check] of Object.entries(CHECKS)) {
    console.log(`Checking ${name} ...`);
    if (!(await check())) failed.push(name);
  }
  return failed;
}
