import { BROWSER_ADVICE, needScreen, provideBrowser } from './browser.mjs';
import { prepareGame } from './prepare.mjs';
import { runMain } from './run.mjs';
import { runShell } from './run-shell.mjs';

await runMain(async () => {
  const browser = await provideBrowser();
  if (browser) needScreen();
  else
    console.log(
      `${BROWSER_ADVICE} Until then the game opens in your usual browser and keeps its saves there.`,
    );
  await prepareGame();
  if (browser) {
    await runShell('entry');
    return;
  }
  const { serveWebPage } = await runShell('web-entry');
  await serveWebPage({ openBrowser: true });
});
