/*
 * Checks how a fate scene with a `place` is assembled, mixing plain strings with a ready-made page
 * of another person.
 */
import { expect, it } from 'vitest';
import { say } from '../story/pages.ts';
import { KAISER } from './kaiser/kaiser.ts';
import { characterChapters } from './life-scenes.ts';
import { LINDWURM } from './lindwurm/lindwurm.ts';

const chapter = characterChapters(LINDWURM, {
  subtitleKey: '竜の巫女リンドヴルム',
  chapter: 3,
});

it('shows the customer’s place between the first and the last page, and the customer on every page', () => {
  // Four pages put the place at index 1 and the return at index 3.
  const { pages, background, trigger } = chapter.fate('Hero', {
    id: 'char_test',
    titleKey: '人物章　橋',
    place: 'place/dragonvale',
    pages: ['手紙が届いた。', '「渡れます」', say(KAISER, '「見た」'), '橋は残った。'],
  });
  // The trigger id is `ending_` plus the lowercased fate, and 1019 is Lindwurm's id.
  expect([background, trigger]).toEqual([
    'story/letter_light',
    { kind: 'character', customerId: 1019, milestoneId: 'ending_hero' },
  ]);
  // Kaiser's page keeps `normal`, since the fate's smile applies to strings alone.
  expect(pages.map((page) => [page.portrait, page.speakerKey, page.expression, page.background])).toEqual([
    ['lindwurm', undefined, 'smile', undefined],
    ['lindwurm', 'リンドヴルム', 'smile', 'place/dragonvale'],
    ['kaiser', 'カイゼル', 'normal', undefined],
    ['lindwurm', undefined, 'smile', 'story/letter_light'],
  ]);
});
