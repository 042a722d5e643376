/*
 * Plays one visit's talk in the terminal, on a real game: `npx tsx tools/play/talk.ts [scene id]`.
 * Without an id the visitor says whatever fits. Answers that ask for a price take it after the number: "1 2500".
 */
import { createInterface } from 'node:readline/promises';
import { CUSTOMER_WORDS } from '../../game/src/content/people/cast.ts';
import { allConversationScenes } from '../../game/src/core/counter/conversation/scenes/scene-list.ts';
import type { ConversationView } from '../../game/src/core/counter/conversation/talk-view.ts';
import type { OfferAnswer } from '../../game/src/core/counter/offers/material-offers.ts';
import { startGame } from '../../game/src/core/session/start-game.ts';

const OFFER_ANSWERS: readonly OfferAnswer[] = ['accept', 'haggle', 'lowball', 'swindle', 'teach', 'decline'];

// Unique customers listen only to scenes of their own, and one of them may be the first to come.
const anybody = [undefined, ...CUSTOMER_WORDS.map(({ id }) => id)];
const wanted = process.argv[2];
const scenes = wanted
  ? allConversationScenes()
      .filter(({ id }) => id === wanted)
      .flatMap((scene) =>
        anybody.map((customerId) => ({
          ...scene,
          when: { customerId, needsMaterialOffer: scene.when.needsMaterialOffer },
        })),
      )
  : allConversationScenes();
if (scenes.length === 0) throw new Error(`There is no scene "${wanted}".`);

const session = startGame({ scenes });
session.beginDay();
const visitor = session.serveCustomer();
let view = session.beginConversation(visitor);

function fill(text: string, { vars }: ConversationView): string {
  return text.replace(/\{(\w+)\}/g, (slot, name: string) => vars[name] ?? slot);
}

function show(shown: ConversationView): void {
  for (const { speaker, text } of shown.pages) {
    console.log(`\n${speaker ? `${fill(speaker, shown)}: ` : ''}${fill(text, shown)}`);
  }
  if (shown.offer) {
    const { materialName, quantity, quality, askPrice } = shown.offer;
    console.log(`\n${materialName} ×${quantity}, quality ${quality}, for ${askPrice} G`);
    OFFER_ANSWERS.forEach((answer, i) => {
      console.log(`  ${i + 1}. ${answer}`);
    });
    return;
  }
  shown.choices.forEach(({ label, lockReason, effects }, i) => {
    const hints = effects.map(({ kind, delta, direction }) => `${kind} ${delta ?? direction ?? ''}`.trim());
    console.log(`  ${i + 1}. ${fill(label, shown)}  ${lockReason || hints.join(', ')}`);
  });
}

/** Returns what is said in return. */
function answer(shown: ConversationView, line: string): string[] {
  const [number = 0, price = 0] = line.split(/\s+/).map(Number);
  if (shown.offer) return [session.resolveMaterialOffer(OFFER_ANSWERS[number - 1] ?? 'decline').message];
  const choice = shown.choices[number - 1];
  if (!choice) return [];
  const { reply, notes } =
    price > 0 ? session.proposeSwordBuyback(visitor, price) : session.chooseConversation(choice.id);
  return [fill(reply, shown), ...notes.map((note) => `* ${note}`)];
}

if (view) {
  console.log(`\n— ${view.title} (${view.arrivalLabel}) —`);
  for (const opening of [view.news, view.recall, view.attitudeRemark])
    if (opening) console.log(fill(opening, view));
  show(view);
  const terminal = createInterface({ input: process.stdin, output: process.stdout, prompt: '> ' });
  terminal.prompt();
  for await (const line of terminal) {
    for (const text of answer(view, line)) if (text) console.log(text);
    view = session.getConversationView();
    if (!view || (view.done && !view.offer)) break;
    show(view);
    terminal.prompt();
  }
  terminal.close();
}
console.log(session.endConversation()?.note || 'The visitor has nothing more to say.');
