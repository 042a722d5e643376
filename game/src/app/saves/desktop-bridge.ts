import type { SaveText } from './text-pieces.ts';

export interface PlatformStatus {
  desktop: boolean;
  distributionChannel: string;
  saveBackend: string;
  saveFile?: string;
  steamSupported: boolean;
  steamAvailable: boolean;
  steamCloudEnabled: boolean;
  steamAppId: number | null;
  steamUserName: string | null;
  steamError: string;
}

/** What the desktop shell offers the page. Each call waits for the shell's answer. */
export interface DesktopBridge {
  saves: {
    read(): string | null;
    write(raw: string): boolean;
    /** Every key, with its text when that is short and null when `readKey` must fetch it. Null without a save file. */
    list(): Record<string, string | null> | null;
    readKey(key: string): string | null;
    /** Changes these keys alone, all or none of them; null removes a key. */
    writeKeys(changes: Record<string, SaveText | null>): boolean;
    /** Copies a save that cannot be read into a file of its own, where nothing overwrites it. */
    keepBeside(key: string): boolean;
    /**
     * What the player should know since `list`: the backup, where it stands in for the save file; the folder, where
     * both are damaged; each copy of a save.
     */
    keptFiles(): string[];
  };
  platform: { getStatus(): PlatformStatus };
  demoSaves?: { read(): string | null };
  /** Only in an edition with a store platform. */
  steam?: { syncProgress(report: unknown): unknown };
}

/** The shell's bridge, or nothing when the page runs in an ordinary browser. */
export const desktopBridge = (globalThis as { ulvenmark?: DesktopBridge }).ulvenmark;

export function getPlatformStatus(): PlatformStatus {
  try {
    if (desktopBridge) return desktopBridge.platform.getStatus();
  } catch {
    // The shell is gone; the page goes on like one in a browser.
  }
  return {
    desktop: false,
    distributionChannel: 'browser',
    saveBackend: 'localStorage',
    steamSupported: false,
    steamAvailable: false,
    steamCloudEnabled: false,
    steamAppId: null,
    steamUserName: null,
    steamError: '',
  };
}
