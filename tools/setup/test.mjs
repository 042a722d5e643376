import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { BROWSER_ADVICE, provideBrowser } from './browser.mjs';
import { runChecks } from './checks.mjs';
import { installPackages } from './packages.mjs';
import { prepareGame } from './prepare.mjs';
import { needWritableFolder, ROOT, runMain, runProgram, SetupError } from './run.mjs';
import { takeTurn } from './turn.mjs';

const RESULTS = join(ROOT, '.cache/test-results.json');

await runMain(async () => {
  needWritableFolder();
  if (!(await provideBrowser())) throw new SetupError(BROWSER_ADVICE);
  await takeTurn(installPackages);
  const isBuilt = await buildGame();
  const failedChecks = [...(isBuilt ? [] : ['build, and so the browser tests']), ...(await runChecks())];

  rmSync(RESULTS, { force: true });
  const green = await runProgram('vitest', [
    'run',
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${RESULTS}`,
    ...(isBuilt ? [] : ['--project=!browser']),
  ]);
  const tests = readResults(green);
  if (tests.repeated.length) console.log(`Passed only on a repeat:\n  ${tests.repeated.join('\n  ')}`);
  if (failedChecks.length) console.log(`Failed besides the tests: ${failedChecks.join(', ')}.`);
  const failed = tests.failed + failedChecks.length;
  console.log(`${tests.passed} passed, ${failed} failed`);
  return failed ? 1 : 0;
});

async function buildGame() {
  try {
    await prepareGame();
    return true;
  } catch (error) {
    if (!(error instanceof SetupError)) throw error;
    console.error(error.message, error.cause ?? '');
    return false;
  }
}

/** @typedef {{ status: string, fullName: string, failureMessages: string[] }} TestResult */

/**
 * What passed in the end still tells how it failed before.
 * @param {TestResult} test
 */
function isRepeated(test) {
  return test.status === 'passed' && test.failureMessages.length > 0;
}

/**
 * A file that cannot even be loaded has no failed test in it, and still counts as a failure.
 * @param {boolean} green
 */
function readResults(green) {
  /** @type {{ numPassedTests: number, testResults: { status: string, assertionResults: TestResult[] }[] }} */
  let report;
  try {
    report = JSON.parse(readFileSync(RESULTS, 'utf8'));
  } catch {
    return { passed: 0, failed: 1, repeated: [] };
  }
  let failed = 0;
  for (const file of report.testResults) {
    const failedTests = file.assertionResults.filter((test) => test.status === 'failed').length;
    failed += failedTests || (file.status === 'failed' ? 1 : 0);
  }
  const repeated = report.testResults.flatMap((file) => file.assertionResults.filter(isRepeated));
  return {
    passed: report.numPassedTests,
    failed: failed || (green ? 0 : 1),
    repeated: repeated.map((test) => test.fullName),
  };
}
