import { expect, it } from 'vitest';
import { startGame } from '../../core/session/start-game.ts';
import { translateText } from '../../i18n/translate.ts';
import { readSave } from './restore-game.ts';

it('reads news of older versions in words that every language knows', () => {
  const data = startGame().save();
  const news = [
    'ヨナス は生涯を閉じた。',
    '《塔の書記》ヨナス「大剣が欲しいです。打てたら、お知らせください」',
  ];
  const read = readSave(JSON.stringify({ ...data, campaignFlags: news }))
    .campaignFlags as unknown as string[];
  for (const text of read) expect(translateText(text, 'en')).not.toMatch(/[ぁ-ゖ]/);
});
