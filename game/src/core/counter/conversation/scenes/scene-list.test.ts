import { describe, expect, it } from 'vitest';
import type {
  ConversationScene,
  SceneChoice,
  SceneCondition,
} from '../../../../content/conversation/scene.ts';
import { CAST } from '../../../../content/people/cast.ts';
import { misprintsOf } from '../../../../content/test-misprints.ts';
import { startGame } from '../../../session/start-game.ts';
import { PURPOSE_KINDS } from '../purposes.ts';
import { allConversationScenes } from './scene-list.ts';

/** What a text may only name when the visit is about it. Elsewhere the slot holds a vague word. */
const SLOT_NEEDS: Readonly<Record<string, keyof SceneCondition>> = {
  material: 'needsMaterialOffer',
  qty: 'needsMaterialOffer',
  reservedSword: 'hasReservation',
  commissionMaterial: 'hasActiveCommission',
  referrer: 'hasReferrer',
  about: 'knownDeed',
  deedSubject: 'knownDeed',
  trophy: 'hasTrophy',
  foe: 'hasTrophy',
  deedSword: 'trophyFromDeed',
  deedGround: 'trophyFromDeed',
};

/** Scenes that every unique customer has, in the customer's own words. */
const OWN_WORDS = /^(personal|successor|deed_trophy)_\d+/;

interface SceneText {
  kind: 'title' | 'narration' | 'speech' | 'label' | 'reply';
  text: string;
}

function textsOf({ titleKey, turns }: ConversationScene): SceneText[] {
  return [
    { kind: 'title', text: titleKey },
    ...turns.flatMap(({ pages, choices }) => [
      ...pages.map(
        ({ textKey, speakerKey }): SceneText => ({
          kind: speakerKey ? 'speech' : 'narration',
          text: textKey,
        }),
      ),
      ...choices.flatMap(({ labelKey, replyKey }): SceneText[] => [
        { kind: 'label', text: labelKey },
        ...(replyKey === undefined ? [] : [{ kind: 'reply' as const, text: replyKey }]),
      ]),
    ]),
  ];
}

/** Saves and translations know this label by its half-width quotation marks. */
const LABEL_WITH_PLAIN_QUOTES = '（鑑定眼）その"隣町の相場"の出所を突く';

function slotsOf(text: string): string[] {
  return [...text.matchAll(/\{(\w*)\}/g)].map((match) => match[1] ?? '');
}

function faultsOf({ kind, text }: SceneText, { id, when }: ConversationScene, slots: ReadonlySet<string>) {
  const faults = text === LABEL_WITH_PLAIN_QUOTES ? [] : misprintsOf(text);
  if (text.replace(/\{\w+\}/g, '').length > (kind === 'label' ? 34 : 72))
    faults.push('too long for the panel');
  if (text === '') faults.push('another wording with too few texts');
  if (kind === 'narration' && text.startsWith('「')) faults.push('speech without a speaker');
  // Claims to a relic are read from a letter.
  if (kind === 'speech' && !/^「.*」$/.test(text) && !id.startsWith('relic_claim_'))
    faults.push('no brackets');
  const used = slotsOf(text);
  for (const slot of used) {
    const need = SLOT_NEEDS[slot];
    if (!slots.has(slot)) faults.push(`unknown slot {${slot}}`);
    else if (need && !when[need]) faults.push(`{${slot}} in a scene that does not ask for ${need}`);
  }
  const things = used.filter((slot) => slot !== 'name');
  if (new Set(things).size < things.length) faults.push('a slot twice');
  return faults;
}

/** Needs neither gold, nor an eye, nor a sword that may not be there. */
function isOpenToAll({ require, effects = {} }: SceneChoice, when: SceneCondition): boolean {
  const { tradeAction, refundSword, retirement, trophy, costGold } = effects;
  const needsSword = tradeAction !== undefined && tradeAction !== 'material' && !when.hasWares;
  const isPaid = refundSword || costGold || retirement === 'buyback' || trophy === 'buy';
  return !require && !needsSword && !isPaid;
}

describe('the scenes', () => {
  // Saves name the scenes a customer has seen, and the draw walks the list: neither a name nor the order may
  // change unnoticed. The registers follow from the words of the lines.
  it('keep their names, their order and their registers', async () => {
    const list = allConversationScenes()
      .filter(({ id }) => !OWN_WORDS.test(id))
      .map(({ id, when: { voice, customerId } }) =>
        [id, customerId === undefined && voice ? `[${voice}]` : ''].join(' ').trim(),
      );
    expect(new Set(allConversationScenes().map(({ id }) => id)).size).toBe(allConversationScenes().length);
    await expect(`${list.join('\n')}\n`).toMatchFileSnapshot('scene-list.txt');
  });

  it.each(PURPOSE_KINDS)('have words for everybody who comes to settle this: %s', (purpose) => {
    const speakers = allConversationScenes()
      .map(({ when }) => when)
      .filter(({ arrival, isHeir }) =>
        purpose === 'Successor' ? isHeir : arrival?.every((kind) => kind === purpose),
      )
      .map(({ customerId, roleCustomerId }) => customerId ?? roleCustomerId);
    expect(speakers).toEqual(expect.arrayContaining([undefined, ...CAST.map(({ id }) => id)]));
  });

  it('lead from each answer to another turn or to the end', () => {
    const faults = allConversationScenes().flatMap(({ id, turns }) => {
      const places = new Map(turns.map((turn, index) => [turn.id, index]));
      const reached = new Set([0]);
      const wrong = turns.flatMap((turn, index) =>
        turn.choices.flatMap((choice) => {
          const target = choice.next === undefined ? index + 1 : places.get(choice.next);
          if (choice.effects?.end || choice.next === 'end') return [];
          if (target !== undefined) reached.add(target);
          return target !== undefined && target > index && target < turns.length
            ? []
            : [`${id}: ${turn.id}.${choice.id} leads nowhere`];
        }),
      );
      if (places.size < turns.length) wrong.push(`${id}: two turns of one name`);
      for (const turn of turns) {
        if (!reached.has(places.get(turn.id) ?? -1)) wrong.push(`${id}: nothing leads to ${turn.id}`);
        if (new Set(turn.choices.map((choice) => choice.id)).size < Math.max(1, turn.choices.length))
          wrong.push(`${id}: ${turn.id} lacks answers or has two of one name`);
      }
      return wrong;
    });
    expect(faults).toEqual([]);
  });

  it('always leave something to say, whatever the shop is short of', () => {
    const stuck = allConversationScenes().flatMap(({ id, when, turns }) =>
      turns
        .filter(({ choices }) => !choices.some((choice) => isOpenToAll(choice, when)))
        .map((turn) => `${id}: ${turn.id}`),
    );
    expect(stuck).toEqual([]);
  });

  it('name the material of which the smith hears', () => {
    const unnamed = allConversationScenes().flatMap(({ id, turns }) =>
      turns
        .flatMap(({ choices }) => choices)
        .filter(
          ({ effects, replyKey }) =>
            !OWN_WORDS.test(id) && effects?.hearOfMaterial && !replyKey?.includes('{heard}'),
        )
        .map((choice) => `${id}: ${choice.id}`),
    );
    expect(unnamed).toEqual([]);
  });

  it('are written in whole and clean sentences', () => {
    const slots = new Set(Object.keys(startGame().conversationVars(1)));
    const faults = allConversationScenes().flatMap((scene) => {
      const texts = textsOf(scene);
      // A customer of few words may answer several questions alike.
      const spoken = texts
        .filter(({ kind }) => kind !== 'reply' || !OWN_WORDS.test(scene.id))
        .map(({ text }) => text);
      return [
        ...texts.flatMap((text) =>
          faultsOf(text, scene, slots).map((fault) => `${scene.id}: ${fault}: ${text.text}`),
        ),
        ...spoken
          .filter((text, index) => spoken.indexOf(text) < index)
          .map((text) => `${scene.id}: said twice: ${text}`),
      ];
    });
    expect(faults).toEqual([]);
  });
});
