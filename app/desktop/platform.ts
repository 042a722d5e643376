import type { PlatformStatus } from '../../game/src/app/saves/desktop-bridge.ts';
import { answerPage } from './page-requests.ts';
import { registerDemoSaveReadIpc } from './saves/demo-saves.ts';
import { createSaveStore } from './saves/save-store.ts';

const saveStore = createSaveStore('save-data.json');

/** This edition carries no store platform, so nothing has to be started. */
function initializePlatform(): void {}

function registerPlatformIpc(): void {
  saveStore.registerIpc();
  registerDemoSaveReadIpc();
  answerPage('platform/status', platformStatus);
}

function platformStatus(): PlatformStatus {
  return {
    desktop: true,
    distributionChannel: 'direct',
    saveBackend: 'file',
    saveFile: saveStore.file(),
    steamSupported: false,
    steamAvailable: false,
    steamCloudEnabled: false,
    steamAppId: null,
    steamUserName: null,
    steamError: '',
  };
}

export const platformServices = { initializePlatform, registerPlatformIpc, platformStatus };
