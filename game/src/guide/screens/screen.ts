import type { CueName } from '../../audio/manifest.ts';
import type { ShopStatusSummary } from '../../core/session/day/shop-status.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import type { TourStep } from '../tours/tour-step.ts';

export interface Condition {
  isMet(game: GameSession, summary: ShopStatusSummary): boolean;
  /** What the player reads until then. */
  reason: string;
}

export interface MenuBadge {
  n: number;
  kind: 'unread' | 'info' | 'ready' | 'wait';
  title: string;
}

/** Everything that the game says of a screen, and when it lets the player in. */
export interface Screen {
  name: string;
  /** For the menu, where the name is too long. */
  short?: string;
  /** What the smith does there, under the name in the workshop. */
  tag?: string;
  /** The button that opens the screen. */
  open: string;
  role: string;
  detail: string;
  /** Its entry in the workshop's menu, with what waits behind it. */
  menu?: {
    position: number;
    badge?: (summary: ShopStatusSummary) => MenuBadge;
  };
  /** Of the screens that open one by one in a new game. */
  opensWhen?: {
    /** Absent: opens only under the guide. */
    position?: number;
    /** While the guide leads. */
    learning?: Condition;
    /** Before the first sale, in saves that have the gate but not the guide. */
    intro?: Condition;
  };
  /** Without it the screen stays closed, however long the game has gone on. */
  needs?: Condition;
  /** The screen opens all the same, and this tells why there is nothing in it yet. */
  emptyHint?: Condition;
  /** Its place in the room. */
  place?: {
    /** What goes on there, under its name. */
    state?: (summary: ShopStatusSummary) => string | null;
    /** Like the menu's hint, where the place has words of its own. */
    idle?: Condition;
  };
  /** Absent: the workshop's music goes on. */
  music?: CueName;
  /** What its window says about itself under "？ 見方". */
  help?: readonly string[];
  /** What its window shows of itself the first time. */
  tour?: readonly TourStep[];
}
