import { startDesktopApp } from './desktop-app.ts';
import { platformServices } from './platform.ts';

await startDesktopApp({
  platformServices,
  preloadFile: 'bridge.js',
  appName: 'Ulvenmark',
  entryHtml: 'index.html',
});
