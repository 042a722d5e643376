import { prepareGame } from './prepare.mjs';
import { runMain } from './run.mjs';
import { runShell } from './run-shell.mjs';

await runMain(async () => {
  await prepareGame();
  const { serveWebPage } = await runShell('web-entry');
  await serveWebPage({ openBrowser: false });
});
