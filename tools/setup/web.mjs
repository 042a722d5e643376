import { prepareGame } from './prepare.mjs';
import { runMain } from './run.mjs';
import { runTypeScript } from './run-typescript.mjs';

await runMain(async () => {
  await prepareGame();
  const { serveWebPage } = await runTypeScript('app/desktop/web-entry.ts');
  await serveWebPage({ openBrowser: false });
});
