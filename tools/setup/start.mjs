import { BROWSER_ADVICE, needScreen, provideBrowser } from './browser.mjs';
import { prepareGame } from './prepare.mjs';
import { runMain } from './run.mjs';
import { runTypeScript } from './run-typescript.mjs';

await runMain(async () => {
  const browser = await provideBrowser();
  if (browser) needScreen();
  else
    console.log(
      `${BROWSER_ADVICE} Until then the game opens in your usual browser and keeps its saves there.`,
    );
  await prepareGame();
  if (browser) {
    await runTypeScript('app/desktop/entry.ts');
    return;
  }
  const { serveWebPage } = await runTypeScript('app/desktop/web-entry.ts');
  await serveWebPage({ openBrowser: true });
});
