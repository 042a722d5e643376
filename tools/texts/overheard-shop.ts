import type { GameSession } from '../../game/src/core/session/game-session.ts';
import { hasJapaneseScript } from '../../game/src/i18n/japanese-script.ts';
import { setLocale } from '../../game/src/i18n/locale.ts';
import { type SlotValues, translate, translateText } from '../../game/src/i18n/translate.ts';
import { journalLineText } from '../../game/src/ui/screens/parts/journal-text.ts';
import { morningToasts, readProgress, tellDayStart } from '../../game/src/ui/workshop/news/day-news.ts';
import { KEEPERS, type KeeperName } from '../play/keeper/habits.ts';
import { keepShop, startFixedGame } from '../play/keeper/keep-shop.ts';
import { admitWitnesses, type Witness } from '../play/watch/witness.ts';

/** Something that a player reads. */
export interface Told {
  /** As "half-month 12, talk wartime_talk". */
  moment: string;
  /** In Japanese. Slots stand open where the game fills them only when it shows the text. */
  source: string;
  /** In the current language, as a screen would. */
  write: () => string;
}

type Tell = (told: Told) => void;

export interface KeptShop {
  seed: number;
  turns: number;
  keeper?: KeeperName;
}

/** Parts of a talk that no screen shows as a text of their own. */
const UNREAD = /^(vars|memory|speaker)$|(id|key|name)$/i;

/** Keeps a shop and hands on what it has to say: news, talks, chapters, notices, and what its books keep. */
export function overhearShop({ seed, turns, keeper = 'careful' }: KeptShop, tell: Tell): void {
  setLocale('ja');
  const session = startFixedGame(seed);
  admitWitnesses(session, [listen(session, tell)]);
  keepShop(session, turns, seed, { habits: KEEPERS[keeper] });
  for (const record of session.getShopNews()) {
    const write = () => journalLineText(record);
    tell({ moment: 'the ledger', source: write(), write });
  }
}

function listen(session: GameSession, tell: Tell): Witness {
  let before = readProgress(session);
  let scene = '';
  const hear = (said: unknown, vars: SlotValues = {}): void => {
    if (typeof said === 'string') {
      if (!hasJapaneseScript(said) || /^[\w-]+[:_]|::/.test(said)) return;
      const moment = `half-month ${session.getDay()}, talk ${scene}`;
      tell({ moment, source: said, write: () => translate(said, vars) });
    } else if (said && typeof said === 'object') {
      const { view, vars: own = view?.vars ?? vars } = said as {
        vars?: SlotValues;
        view?: { vars: SlotValues };
      };
      for (const [name, part] of Object.entries(said)) {
        if (!UNREAD.test(name)) hear(part, own);
      }
    }
  };
  return {
    dawn() {
      before = readProgress(session);
    },
    morning(report) {
      const readNews = () => morningToasts(tellDayStart(session, report, before, []), report.day);
      readNews().forEach(({ text }, index) => {
        const write = () => {
          const news = readNews()[index]!;
          return news.isFinished ? news.text : translateText(news.text);
        };
        tell({ moment: `half-month ${report.day}, morning`, source: text, write });
      });
    },
    talk(view) {
      scene = view.sceneId;
      hear(view);
    },
    answer: (_, result) => hear(result),
    outcome: (said) => hear(said),
    story({ id, pages }) {
      const vars = { ...session.getStoryVars() };
      for (const { textKey } of pages) {
        tell({ moment: `chapter ${id}`, source: textKey, write: () => translate(textKey, vars) });
      }
    },
  };
}
