/*
 * Pins which claim wins the stage when several are made at once. Each row names a rule and gives a
 * moment with the one outcome expected of it. The rows start from a quiet or a crowded moment and
 * change just the fields that matter.
 */
import { expect, it } from 'vitest';
import { type OnStage, onStage, type StageMoment } from './on-stage.ts';

/**
 * Nothing here claims the stage, so a row built on it shows the effect of the fields it sets and
 * no others.
 */
const QUIET: StageMoment = {
  appraised: null,
  hasDialog: false,
  isSweeping: false,
  overlay: null,
  isServing: false,
  isShopOpen: false,
  nextReveal: null,
  nextStory: null,
  isAsked: false,
  isTouring: false,
};
/** After a night with a new sword and a chapter. */
const FULL: StageMoment = { ...QUIET, nextReveal: 7, nextStory: 'ch2', isAsked: true, isTouring: true };

// The early rows peel `FULL` layer by layer: with the reveal set to null the story appears, and
// with the story gone too, the question. The later rows add a stronger claim on top, such as a
// sweep over an open screen. Two rows check waiting instead: an open shop holds back the story,
// and a visitor holds back both sword and story, while the workshop goes on.
it.each<[string, StageMoment, OnStage]>([
  ['the smith walks', QUIET, { kind: 'workshop' }],
  ['the tour is in the room', { ...QUIET, isTouring: true }, { kind: 'tour' }],
  ['a new sword comes before the story', FULL, { kind: 'reveal', swordId: 7 }],
  ['the story comes before the question', { ...FULL, nextReveal: null }, { kind: 'story', sceneId: 'ch2' }],
  [
    'the question comes before the tour',
    { ...FULL, nextReveal: null, nextStory: null },
    { kind: 'question' },
  ],
  ['the story waits for the night', { ...QUIET, nextStory: 'ch2', isShopOpen: true }, { kind: 'workshop' }],
  [
    'the smith still walks while a sword and the story wait for a visitor to leave',
    { ...QUIET, nextReveal: 7, nextStory: 'ch2', isServing: true },
    { kind: 'workshop' },
  ],
  ['a screen keeps both waiting', { ...FULL, overlay: 'forge' }, { kind: 'screen', id: 'forge' }],
  ['the new date crosses a screen', { ...FULL, overlay: 'forge', isSweeping: true }, { kind: 'sweep' }],
  ['a report lies over the date', { ...FULL, isSweeping: true, hasDialog: true }, { kind: 'dialog' }],
  [
    'a chosen sword covers its screen',
    { ...FULL, overlay: 'forge', appraised: 3 },
    { kind: 'reveal', swordId: 3 },
  ],
])('%s', (_what, moment, expected) => {
  expect(onStage(moment)).toEqual(expected);
});
