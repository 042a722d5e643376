import { runChecks } from './checks.mjs';
import { installPackages } from './packages.mjs';
import { runMain } from './run.mjs';
import { takeTurn } from './turn.mjs';

await runMain(async () => {
  await takeTurn(installPackages);
  const failed = await runChecks();
  console.log(failed.length ? `Failed: ${failed.join(', ')}.` : 'Types and lint are fine.');
  return failed.length ? 1 : 0;
});
