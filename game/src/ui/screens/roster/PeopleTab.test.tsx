import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { GameProvider } from '../../../app/GameProvider.tsx';
import type { PeopleThread } from '../../../core/lives/people/threads.ts';
import { startGame } from '../../../core/session/start-game.ts';
import { PeopleTab } from './PeopleTab.tsx';

it.each([
  ['Hero', false],
  ['Dead', true],
  ['Berserk', true],
] as const)(
  'with nothing left to do for somebody whose fate is %s, the story is over: %s',
  (fate, isOver) => {
    const thread: PeopleThread = {
      customerId: 1001,
      name: 'ガレス',
      nickname: '',
      affiliation: '',
      appearanceKey: '',
      stage: 4,
      arcTitle: '',
      arcText: '',
      visits: 3,
      purchases: 1,
      desiredCategory: '',
      fate,
      sceneUnread: false,
      next: '',
      nextVisitDay: null,
    };
    const act = () => {};
    const markup = renderToStaticMarkup(
      <GameProvider game={startGame({ worldSeed: 1 })}>
        <PeopleTab
          threads={[thread]}
          faction=""
          focusCustomerId={undefined}
          onProgress={act}
          onHistory={act}
          onRead={act}
        />
      </GameProvider>,
    );
    expect(markup).toContain('ガレス');
    expect(markup.includes('この人の物語は結ばれた。')).toBe(isOver);
  },
);
