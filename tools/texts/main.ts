import { join } from 'node:path';
import { runnerImport } from 'vite';

// npm run texts                      counts what no language table translates
// npm run texts -- de                lists the texts that German lacks
// npm run texts -- de core/workshop     ... of one folder
// npm run texts -- scenes de         writes every talk, chapter and letter whole, beside its source
// npm run texts -- played de         writes what two shops told in twenty years, with all names filled in
// npm run texts -- played de 12 13      ... these shops: each number is another one

// The text store is gathered by the bundler, so its runner has to load the translator.
const { module } = await runnerImport<typeof import('./command.ts')>(join(import.meta.dirname, 'command.ts'));
const refusal = module.runCommand(process.argv.slice(2));
if (refusal) {
  console.error(refusal);
  process.exitCode = 1;
}
