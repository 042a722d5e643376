import { join } from 'node:path';
import { runnerImport } from 'vite';

// npm run texts                      counts what no language table translates
// npm run texts -- de                lists the texts that German lacks
// npm run texts -- de core/workshop     ... of one folder
const [locale, folder] = process.argv.slice(2);

// The text store is gathered by the bundler, so its runner has to load the translator.
const { module } = await runnerImport<typeof import('./report.ts')>(join(import.meta.dirname, 'report.ts'));
module.reportTexts(locale, folder);
