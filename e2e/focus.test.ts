/*
 * Checks where the focus goes and which presses count, on small layouts made up for each question.
 * openWindow lays one layer over the page and notes the text of what is clicked; putThere fills
 * that layer, focuses its "go" button and settles what pressing it changes. The tests then steer
 * by key, mouse or gamepad, read the place with focusedText and the presses with takePressed. The
 * notes stay in the page from one call to the next, so earlier presses must be taken out before a
 * later one is judged.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { BRISK_MS, DOUBLE_CLICK_MS, DOUBLE_DEAL_MS } from '../game/src/ui/input/press-guard.ts';
import { focusedText, pressPad, withControlsPage } from './controls-page.ts';

const { openLayout } = withControlsPage();

/** A window in which pressing "go" puts something else in its place; every press is noted. */
async function openWindow(): Promise<Page> {
  // The tabindex of -1 lets a script focus the layer itself, which some tests need in order to
  // start with no control chosen.
  const page = await openLayout(
    '<div class="dialog-scrim" style="position:fixed;inset:0" tabindex="-1"></div>',
  );
  // The listener sits on the document, so a click that is stopped on its way there isn't noted.
  // That is how the tests see that a press was held back.
  await page.evaluate(() => {
    const pressed: string[] = [];
    Object.assign(window, { pressed });
    document.addEventListener('click', ({ target }) => pressed.push((target as Element).textContent ?? ''));
  });
  return page;
}

/**
 * The markup in before must hold a button whose text is exactly "go". The word "disabled" as after
 * puts that button to sleep; any other string is the markup that takes its place.
 */
async function putThere(page: Page, before: string, after: string): Promise<void> {
  await page.evaluate(
    ({ before, after }) => {
      const layer = document.querySelector<HTMLElement>('.dialog-scrim')!;
      layer.innerHTML = before;
      const go = [...layer.querySelectorAll('button')].find((button) => button.textContent === 'go')!;
      // Only the parent of "go" is refilled. Wrapped in a paragraph, it leaves its neighbours
      // standing; placed straight in the layer, it takes everything with it.
      const part = go.parentElement!;
      go.onclick = () => {
        if (after === 'disabled') go.disabled = true;
        else part.innerHTML = after;
      };
      go.focus();
    },
    { before, after },
  );
}
/**
 * Splicing from 0 hands out the notes and empties them in one step, so the next call reports new
 * presses only.
 */
const takePressed = (page: Page) =>
  page.evaluate(() => (window as unknown as { pressed: string[] }).pressed.splice(0));

const GO = '<button>go</button>';
/**
 * The data-act marks tell what a button does: this one leaves, the next one is the main act. The
 * cases below use them to show which buttons don't get the focus by themselves.
 */
const LEAVE = '<button data-act="leave">leave</button>';
const SELL = '<button data-act="main">sell</button>';
const ANSWERS = '<div data-answers><button>yes</button><button>no</button></div>';

/** What stood there, what takes its place, where the focus goes, and where the first step leads from there. */
const CASES: [name: string, before: string, after: string, focus: string, step: string][] = [
  ['answers', `<p>${GO}</p>${LEAVE}`, `<b data-first>Well?</b>${ANSWERS}`, 'Well?', 'yes'],
  ['the next page', `<p>${GO}</p>${LEAVE}`, `<b>Then</b><button data-first>next</button>`, 'next', 'leave'],
  ['a deal', `<button>list</button><p>${GO}</p>${LEAVE}`, SELL, 'list', 'sell'],
  ['only what acts or leaves', `<p>${GO}</p>${LEAVE}`, `<b>Sold.</b>${SELL}`, 'Sold.sell', 'sell'],
  [
    'a text that all but fits',
    `<p>${GO}</p>`,
    `<div data-first style="height:20px;overflow:auto"><div style="height:22px">Well?</div></div>${ANSWERS}`,
    'Well?',
    'yes',
  ],
  [
    'a text in a box that scrolls',
    `<p>${GO}</p>`,
    `<div style="height:40px;overflow:auto"><b data-first>Well?</b><p style="height:90px"></p></div><button>on</button>`,
    'Well?',
    'on',
  ],
  [
    'a text above two ways on',
    `<p>${GO}</p>`,
    `<b data-first style="display:block">Well?</b><button>near</button><button style="float:right">far</button>`,
    'Well?',
    'near',
  ],
  ['a way to destroy', `<p>${GO}</p>`, '<button data-act="destroy">burn</button>', 'burn', 'burn'],
  ['nothing new', `<p>${GO}<button>less</button></p>`, 'disabled', 'goless', 'less'],
];

it('never hands the focus to what sells, spends, destroys or sends away', async () => {
  const page = await openWindow();
  // In the row "a deal" the paragraph around "go" turns into "sell", while "list" and "leave"
  // stay. The focus must go to "list", and one step down from there leads to "sell".
  for (const [name, before, after, focus, step] of CASES) {
    await putThere(page, before, after);
    await page.keyboard.press('Enter');
    // Polls, because the focus may move a little after the press. A text such as "Sold.sell" joins
    // the words of a whole part, so there the focus rests on the part and not on the button in it.
    await expect.poll(() => focusedText(page), { message: name }).toBe(focus);
    // Throws away the note of "go" itself, so that the check below sees only what follows.
    await takePressed(page);
    // Where the focus rests on something other than a button, neither Enter nor the gamepad's
    // button may press anything.
    if (await page.locator(':focus').evaluate((focused) => focused.matches(':not(button)'))) {
      await page.keyboard.press('Enter');
      await pressPad(page, 'a');
      expect(await takePressed(page), name).toEqual([]);
    }
    await page.keyboard.press('ArrowDown');
    expect(await focusedText(page), name).toBe(step);
  }
});

it('waits in a layer without any control for the first one that comes', async () => {
  const page = await openWindow();
  // The text is all there is in the layer, so its words come back whichever element around it has
  // the focus.
  await putThere(page, `<div><p>${GO}</p></div>`, 'It glows.');
  await page.keyboard.press('Enter');
  await expect.poll(() => focusedText(page)).toBe('It glows.');
  // The button comes in without any key being pressed, so the focus has to move to it unasked.
  await page
    .locator('p')
    .evaluate((text) => text.insertAdjacentHTML('afterend', '<button data-first>on</button>'));
  await expect.poll(() => focusedText(page)).toBe('on');
});

it('leads to every control by directions alone, also past lists that scroll', async () => {
  const page = await openWindow();
  const rows = (name: string) =>
    Array.from({ length: 6 }, (_, row) => `<button style="display:block;height:30px">${name}${row}</button>`);
  // Six rows of 30 pixels make 180, of which 70 are in sight: two whole rows and a strip of the
  // third.
  const list = (name: string) => `<div style="height:70px;overflow:auto">${rows(name).join('')}</div>`;
  // What is scrolled out of sight would lie over the buttons below.
  await putThere(
    page,
    `<div style="display:flex;gap:20px">
      <div>${list('a')}${GO}</div>
      <div>${list('b')}<button>help</button><br>${LEAVE}${SELL}</div>
    </div>`,
    '',
  );
  // Presses one key several times and joins what had the focus after each step into one line.
  const walk = async (key: string, steps: number) => {
    const names: string[] = [];
    for (let step = 0; step < steps; step++) {
      await page.keyboard.press(key);
      names.push(await focusedText(page));
    }
    return names.join(' ');
  };
  // The list still stands at its top, so the way up from "go" enters it at a2, the last row that
  // shows, and not at a5 out of sight.
  expect(await walk('ArrowUp', 3)).toBe('a2 a1 a0');
  expect(await walk('ArrowRight', 1)).toBe('b0');
  // Five steps go through the rows, including those that first have to be scrolled into sight, and
  // the sixth leaves the list.
  expect(await walk('ArrowDown', 6)).toBe('b1 b2 b3 b4 b5 help');
  // The second step finds nothing further down and stays. From "help" the way leads to the main
  // act, although "leave" stands beside it.
  expect(await walk('ArrowDown', 2)).toBe('sell sell');
  expect(await walk('ArrowLeft', 1)).toBe('leave');
  // The second list is still scrolled to its end from the way down, so it is entered at b5 this
  // time.
  expect(await walk('ArrowUp', 2)).toBe('help b5');
});

it('passes nothing over below a bar that stays in sight', async () => {
  const page = await openWindow();
  // Each part is 150 pixels high in a box of 120, so two of these buttons don't fit into sight
  // together.
  const tall = (name: string) => `<div style="height:150px"><button>${name}</button></div>`;
  // The bar sticks to the top edge, and the scroll padding of 40 pixels keeps room for it, so that
  // a focused button need not end up beneath it.
  await putThere(
    page,
    `<div style="height:120px;overflow:auto;scroll-padding-top:40px">
      <p style="position:sticky;top:0"><button>bar</button></p>${tall('a')}${tall('b')}<p>${GO}</p>
    </div>`,
    '',
  );
  const walked: string[] = [];
  for (const key of ['ArrowUp', 'ArrowUp', 'ArrowUp', 'ArrowDown']) {
    await page.keyboard.press(key);
    walked.push(await focusedText(page));
  }
  expect(walked).toEqual(['b', 'a', 'bar', 'a']);
  // Whoever has turned the wheel meanwhile still starts at the top.
  await page.locator(':text("bar")').evaluate((bar) => {
    // The bar stays in sight while the content moves by 250 pixels, which carries "a" out at the
    // top. The step down must still lead to "a" and not to whatever now shows below the bar.
    bar.focus();
    bar.closest('div')!.scrollTop = 250;
  });
  await page.keyboard.press('ArrowDown');
  expect(await focusedText(page)).toBe('a');
});

it('goes on from a button that has gone to sleep', async () => {
  const page = await openWindow();
  const row = (...buttons: string[]) => `<div>${buttons.join('')}</div>`;
  // With display:contents the inner element has no box of its own and can't hold the focus, so a
  // part further out has to take it.
  const amount = `<span><button>-</button><i style="display:contents">${GO}</i></span>`;
  await putThere(page, row(amount) + row('<button>-</button>', '<button>more</button>'), 'disabled');
  await page.keyboard.press('Enter');
  // "-go" is the text of the amount as a whole: the button that was pressed is disabled and can't
  // keep the focus.
  await expect.poll(() => focusedText(page)).toBe('-go');
  const asleep = page.locator('[data-asleep]');
  expect(await asleep.allTextContents()).toEqual(['go']);
  // The way goes on from where "go" stood, second in its row, and so to "more" beneath it rather
  // than to the minus at the left. The mark on the sleeping button goes with that step.
  await page.keyboard.press('ArrowDown');
  expect([await focusedText(page), await asleep.count()]).toEqual(['more', 0]);
});

it('goes on from a value to what it is for', async () => {
  const page = await openWindow();
  // Two values, each with other buttons near it: the number has a plus right beside it, and the
  // slider has a row below in which the main act comes last.
  await page.locator('.dialog-scrim').evaluate((layer) => {
    layer.innerHTML = `
      <p><span data-quick><input type="number" value="1"><button>+</button></span><button data-act="main">order</button></p>
      <p><input type="range" style="width:300px"></p>
      <p><button data-act="leave">leave</button><button>give away</button><button data-act="main">sell</button></p>`;
  });
  await page.locator('[type="number"]').focus();
  await page.keyboard.press('Enter');
  // Enter in the number passes over the plus, which only changes the amount, and goes to the act
  // that uses it.
  expect(await focusedText(page)).toBe('order');
  await page.locator('[type="range"]').focus();
  await page.keyboard.press('ArrowDown');
  // Down from the slider goes past "leave" and "give away", which come first in the row.
  expect(await focusedText(page)).toBe('sell');
});

it('stays in its column, and enters a part at the first row it meets', async () => {
  const page = await openWindow();
  // The left margin in pixels moves a button out of line with the others in its column.
  const row = (name: string, left: number) =>
    `<p style="margin:0 0 10px ${left}px"><button>${name}</button></p>`;
  // In the left column "all" is set 120 pixels in, above two buttons at the edge. In the right one
  // a gap of 110 pixels separates "look" from "pay".
  await putThere(
    page,
    `${GO}<div role="tablist"><button>old</button><button aria-selected="true">new</button></div>
    <div style="display:flex;gap:20px;height:200px">
      <section style="width:200px">${row('all', 120)}${row('iron', 0)}${row('wood', 0)}</section>
      <section>${row('look', 0)}<div style="height:110px"></div>${row('pay', 0)}</section>
    </div>`,
    '',
  );
  const way: string[] = [];
  for (const key of ['Down', 'Down', 'Down', 'Down', 'Down', 'Right', 'Down', 'Down', 'Up', 'Up']) {
    await page.keyboard.press(`Arrow${key}`);
    way.push(await focusedText(page));
  }
  // From "go" the way enters the tabs at the open one. "wood" comes twice because a column ends
  // there instead of leading across to "pay". Right then enters the other column at "look", its
  // first row, and the last step up returns to the open tab.
  expect(way.join(' ')).toBe('new all iron wood wood look pay pay look new');
});

it('goes down a list from act to act, and aside to what explains one', async () => {
  const page = await openWindow();
  // The explaining button comes first in the row, so document order alone would lead to it before
  // the act.
  const row = (name: string) =>
    `<div class="row"><button class="term">${name}?</button> <button class="px-btn">${name}</button></div>`;
  await putThere(page, `<p>${GO}</p>${row('iron')}${row('wood')}`, '');
  const way: string[] = [];
  for (const key of ['Down', 'Left', 'Right', 'Down']) {
    await page.keyboard.press(`Arrow${key}`);
    way.push(await focusedText(page));
  }
  // Down goes from "iron" straight to "wood" without stopping at "wood?"; an explanation is
  // reached by a step to the side.
  expect(way).toEqual(['iron', 'iron?', 'iron', 'wood']);
});

it('does not go far aside while anything lies nearer', async () => {
  const page = await openWindow();
  // Stands 900 pixels from the left edge, far out of line with "go" and "letter".
  const far = '<p style="margin-left:900px"><button>filed</button></p>';
  await putThere(page, `<p>${GO}</p>${far}<p><button>letter</button></p>${far}`, '');
  const way: string[] = [];
  for (const key of ['Down', 'Down', 'Up']) {
    await page.keyboard.press(`Arrow${key}`);
    way.push(await focusedText(page));
  }
  // The first step passes the nearer row, because its button is far aside, and takes "letter".
  // Below that nothing lies closer, so the next step may go aside after all. Up from there doesn't
  // come back to "letter".
  expect(way).toEqual(['letter', 'filed', 'filed']);
});

it('scrolls through what stands behind the last control of a list before it leaves the list', async () => {
  const page = await openWindow();
  const text = '<p style="height:300px">much to read</p>';
  await putThere(page, `<div style="height:100px;overflow:auto">${GO}${text}</div><button>on</button>`, '');
  const press = async (key: string) => {
    await page.keyboard.press(key);
    // Reports the focus together with whether the list has been scrolled at all, since the focus
    // alone would not show that a key had any effect.
    const top = await page.evaluate(() => document.querySelector('.dialog-scrim > div')!.scrollTop);
    return `${await focusedText(page)} ${top > 0 ? 'below' : 'above'}`;
  };
  const down = [];
  // Nine steps at most, so a list that could not be left ends in a failed check and not in an
  // endless loop.
  while (!down.at(-1)?.startsWith('on') && down.length < 9) down.push(await press('ArrowDown'));
  // Until the last step the focus has to stay on "go" while the text moves. More than two steps in
  // all means that the text was scrolled at least twice before the list was left.
  expect(down.slice(0, -1).every((step) => step === 'go below')).toBe(true);
  expect(down.length).toBeGreaterThan(2);
  expect(down.at(-1)).toBe('on below');
  await press('ArrowUp');
  expect(await focusedText(page)).toBe('go');
});

it('turns to the side what is too wide, and leaves it at its end', async () => {
  const page = await openWindow();
  // 500 pixels of content in a box of 200 leave 300 to turn. The tabindex lets the box take the
  // focus although it holds no control.
  const wide = '<div tabindex="0" style="width:200px;overflow:auto"><p style="width:500px">years</p></div>';
  await putThere(page, `<div style="display:flex">${wide}${GO}</div>`, '');
  const way: string[] = [];
  for (const key of ['Left', 'Left', 'Right', 'Right', 'Right']) {
    await page.keyboard.press(`Arrow${key}`);
    const left = await page.evaluate(() => document.querySelector('[tabindex="0"]')!.scrollLeft);
    way.push(`${await focusedText(page)} ${left}`);
  }
  // The way right turns by 200, then by the 100 that remain, and leaves for "go" only on the third
  // press. At the left end a further press changes nothing.
  expect(way).toEqual(['years 0', 'years 0', 'years 200', 'years 300', 'go 300']);
});

it('goes through the cards of a list that have nothing to press, and keeps what the player reads in sight', async () => {
  const page = await openWindow();
  // Plain articles with no button in them; a box of 120 pixels shows one whole card and part of
  // the next.
  const card = (name: string) => `<article class="card" style="height:80px">${name}</article>`;
  await putThere(
    page,
    `<div class="scroll" style="height:120px;overflow:auto">${GO}${['Ada', 'Ben', 'Cleo'].map(card).join('')}</div>`,
    '',
  );
  const way: string[] = [];
  for (const key of ['Down', 'Down', 'Down', 'Up']) {
    await page.keyboard.press(`Arrow${key}`);
    way.push(await focusedText(page));
  }
  expect(way).toEqual(['Ada', 'Ben', 'Cleo', 'Ben']);
  // Empties the notes, so the empty list afterwards speaks for this one press of Enter.
  await takePressed(page);
  await page.keyboard.press('Enter');
  expect([await focusedText(page), await takePressed(page)]).toEqual(['Ben', []]);
});

it('does not scroll what lies beneath a list of choices', async () => {
  const page = await openWindow();
  // A short list of choices with "go" and 900 pixels of empty space after it, so the box around it
  // could be scrolled a long way.
  const choices = '<div class="choice-list"><button id="top">iron</button></div>';
  await putThere(
    page,
    `<div style="height:100px;overflow:auto">${choices}${GO}<p style="height:900px"></p></div>`,
    '',
  );
  await page.locator('#top').focus();
  for (const key of ['ArrowDown', 'ArrowUp']) await page.keyboard.press(key);
  // One step down and one back up must end on "iron" again, with the box still at its top.
  expect(await page.evaluate(() => document.querySelector('.dialog-scrim > div')!.scrollTop)).toBe(0);
  expect(await focusedText(page)).toBe('iron');
});

it('lets the first key only show where the player starts', async () => {
  const page = await openWindow();
  for (const key of ['Enter', 'z']) {
    await putThere(page, `${LEAVE}${SELL}<button>list</button>${GO}`, '');
    // Puts the focus on the layer itself, so that no control is chosen when the key comes.
    await page.locator('.dialog-scrim').focus();
    await page.keyboard.press(key);
    // The first key moves the focus to "list", passing "leave" and "sell" although they come
    // earlier, and presses nothing. The same key then presses it the second time.
    expect([await focusedText(page), await takePressed(page)]).toEqual(['list', []]);
    await page.keyboard.press(key);
    expect(await takePressed(page)).toEqual(['list']);
  }
});

it('lets the gamepad press the main control at once, but only show a deal', async () => {
  const page = await openWindow();
  // The same button with and without data-once. Both get the focus, but only the one without the
  // mark is pressed by the same push of the gamepad's button.
  for (const [mark, pressed] of [
    ['', ['main']],
    ['data-once', []],
  ] as const) {
    await putThere(page, `${LEAVE}<button data-act="main" ${mark}>main</button>${GO}`, '');
    await page.locator('.dialog-scrim').focus();
    await pressPad(page, 'a');
    expect([await focusedText(page), await takePressed(page)]).toEqual(['main', pressed]);
  }
});

/** As a hand at rest clicks: a browser that is steered from outside is too slow for it on a busy machine. */
async function clickAgain(page: Page, times: number, pause: number): Promise<void> {
  // Moves away first and then back, so the pointer really arrives at the spot even if the case
  // before left it there.
  await page.mouse.move(400, 400);
  await page.mouse.move(60, 60);
  await page.evaluate(
    async ({ times, pause }) => {
      // The detail is 1 for each click, so nothing in the event itself calls the second one a
      // double click.
      const at = { bubbles: true, cancelable: true, clientX: 60, clientY: 60, detail: 1 };
      for (let click = 0; click < times; click++) {
        // The element is looked up again for each event. If the first click puts something new
        // under the pointer, the second one hits the new thing, as a real mouse would.
        for (const kind of ['pointerdown', 'mousedown', 'click']) {
          document.elementFromPoint(60, 60)!.dispatchEvent(new PointerEvent(kind, at));
        }
        // Whoever takes his time sees the next page first; a double click comes before anything is drawn.
        await (pause > 0 && new Promise((over) => requestAnimationFrame(() => setTimeout(over, pause))));
      }
    },
    { times, pause },
  );
}

/**
 * Reaches from 40 to 120 across and from 40 to 80 down, so the pointer at 60, 60 lies inside it.
 */
const HERE = 'style="position:absolute;left:40px;top:40px;width:80px;height:40px"';
/**
 * Holds up the page for half a second, so the second click of a pair is handled long after the
 * first, though nobody waited between them.
 */
const BUSY = 'const end = performance.now() + 500; while (performance.now() < end);';

/** What stands under the pointer, what takes its place when it says "go", and what a double click presses. */
const DOUBLE_CLICKS: [name: string, control: string, after: string, pressed: string[]][] = [
  ['what stays', `<button ${HERE}>mark</button>`, '', ['mark']],
  ['what is there in its place', `<button ${HERE}>go</button>`, `<button ${HERE}>sell</button>`, ['go']],
  ['its own next page', `<button ${HERE}>go</button>`, `<button ${HERE}>go</button>`, ['go']],
  ['what keeps the page busy', `<button ${HERE} onclick="${BUSY}">light</button>`, '', ['light']],
  ['a text to click on', `<p ${HERE}>page</p>`, '', ['page']],
  ['an amount', `<span data-quick><button ${HERE}>+</button></span>`, '', ['+', '+']],
];

it('takes a double click for one press, except on amounts', async () => {
  const page = await openWindow();
  for (const [name, control, after, pressed] of DOUBLE_CLICKS) {
    // A control that says "go" gets its own paragraph, which is then replaced. Any other stands
    // beside a separate "go", which putThere can't do without.
    await putThere(page, control.includes('>go<') ? `<p>${control}</p>` : `<p>${GO}</p>${control}`, after);
    await clickAgain(page, 2, 0);
    // Of two clicks one counts, whether the button stays, is replaced or blocks the page. Only the
    // plus inside data-quick counts both, since there a quick hand means two.
    expect(await takePressed(page), name).toEqual(pressed);
  }
});

it('keeps even a late second click from what has come in between, and from another deal', async () => {
  const page = await openWindow();
  // The browser is told which click of a series this is, and the pause afterwards makes the next
  // one late. So the time between two clicks can't be what gives the second one away.
  const click = async (clickCount: number) => {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await page.waitForTimeout(DOUBLE_CLICK_MS);
  };
  await putThere(page, `<p><button ${HERE}>go</button></p>`, `<button ${HERE} data-once>sell</button>`);
  await page.mouse.move(400, 400);
  await page.mouse.move(60, 60);
  // Five clicks, three presses. The second click of the first pair lands on "sell", which has just
  // taken the place of "go", and must not press it.
  for (const count of [1, 2, 1, 2, 3]) await click(count);
  expect(await takePressed(page)).toEqual(['go', 'sell', 'sell']);
  await putThere(page, `<p>${GO}</p><button ${HERE} aria-pressed="false">mark</button>`, '');
  // Gives the new button its own time, so the pair that follows is judged apart from the clicks
  // before it.
  await page.waitForTimeout(DOUBLE_CLICK_MS);
  for (const count of [1, 2]) await click(count);
  // For a button that is switched on and off a second press would undo the first, so the late
  // second click of the pair doesn't count here either.
  expect(await takePressed(page)).toEqual(['mark']);
});

it('turns a page at every click of a brisk reader, also where each page brings its own button', async () => {
  const page = await openWindow();
  await putThere(page, `<p>${GO}</p><div id="pages"></div>`, '');
  await page.evaluate((here) => {
    const pages = document.querySelector<HTMLElement>('#pages')!;
    // Makes a new button at each turn, with the same words in the same place. The handler sits on
    // the box around it and outlives the buttons.
    const turn = () => {
      pages.innerHTML = `<button ${here}>next</button>`;
    };
    pages.onclick = turn;
    turn();
  }, HERE);
  // Each click waits for a drawn frame and then BRISK_MS, so the reader has seen the next page
  // before clicking. That makes all four count, unlike the double clicks above.
  await clickAgain(page, 4, BRISK_MS);
  expect(await takePressed(page)).toEqual(['next', 'next', 'next', 'next']);
});

it('keeps a second press of a key from another deal, and a held key from everything', async () => {
  const page = await openWindow();
  await putThere(
    page,
    `<p>${GO}</p><button data-once>pay</button><button aria-expanded="false">more</button>`,
    '',
  );
  for (const name of ['more', 'pay']) {
    // A click made by script has no pointer behind it, as when a key presses a button. Both come
    // in one go, with no time for the page to draw.
    await page.locator(`:text("${name}")`).evaluate((control: HTMLElement) => {
      control.focus();
      for (let press = 0; press < 2; press++) control.click();
    });
    expect(await takePressed(page)).toEqual([name]);
  }
  // Once this time is over, the same deal may be pressed again; the focus is still on "pay".
  await page.waitForTimeout(DOUBLE_DEAL_MS.key);
  await page.keyboard.press('Enter');
  expect(await takePressed(page)).toEqual(['pay']);

  await putThere(page, `<p>${GO}</p>`, '<button data-first>next</button>');
  await page.keyboard.down('Enter');
  await expect.poll(() => focusedText(page)).toBe('next');
  await page.waitForTimeout(DOUBLE_CLICK_MS);
  // Further key-downs without a release between them reach the page as repeats of a held key. Even
  // after the wait they must not press "next", although it has the focus.
  for (let repeat = 0; repeat < 3; repeat++) await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  expect(await takePressed(page)).toEqual(['go']);
  // After the release a new press counts at once.
  await page.keyboard.press('Enter');
  expect(await takePressed(page)).toEqual(['next']);
});

it('leaves it to a layer that closes to give the focus back, however late', async () => {
  const page = await openWindow();
  await putThere(page, GO, '');
  // A second layer opens, takes the focus and is removed within one script, so the page has no
  // chance to act in between.
  await page.evaluate(() => {
    document.body.insertAdjacentHTML('beforeend', '<div class="dialog-scrim"><button>yes</button></div>');
    const question = document.body.lastElementChild!;
    question.querySelector('button')!.focus();
    question.remove();
  });
  // It would read "go" if the layer beneath had taken the focus back by itself; that is left to
  // whoever closed the upper one.
  expect(await focusedText(page)).toBe('');
});

it('goes round with Tab in the layer on top', async () => {
  const page = await openWindow();
  // Stands before the layer in the document, where Tab would come upon it if the focus could leave
  // the layer.
  await page.evaluate(() => document.body.insertAdjacentHTML('afterbegin', '<button>beneath</button>'));
  await putThere(page, `${GO}<input>${LEAVE}`, '');
  const walk: string[] = [];
  for (const key of ['Tab', 'Tab', 'Tab', 'Shift+Tab']) {
    await page.keyboard.press(key);
    walk.push(await focusedText(page));
  }
  // The first stop is the input, which has no text. From "leave" the way goes round to "go", and
  // Shift+Tab leads round the other way.
  expect(walk).toEqual(['', 'leave', 'go', 'leave']);
});

it('takes the row on which the player stood along to its details', async () => {
  const page = await openWindow();
  // Not a real button but a row that acts as one; pressing it sets its own pressed state.
  const row = (name: string) =>
    `<div role="button" tabindex="0" aria-pressed="false" onclick="this.ariaPressed = true">${name}</div>`;
  await putThere(
    page,
    `<div style="display:flex;gap:20px"><div data-detailed>${GO}${row('iron')}${row('wood')}</div>${SELL}</div>`,
    '',
  );
  for (const key of ['ArrowDown', 'ArrowDown', 'ArrowRight']) await page.keyboard.press(key);
  await expect.poll(() => focusedText(page)).toBe('sell');
  // "iron" was only passed on the way down and isn't pressed. "wood" is, because the player left
  // from it to the side, and its details should be the ones shown there.
  expect(await takePressed(page)).toEqual(['wood']);
  // Nobody who goes back and forth means another row.
  await page.keyboard.press('ArrowLeft');
  expect(await focusedText(page)).toBe('wood');
});

it('enters a row of tabs at the open one and stays in it to the side', async () => {
  const page = await openWindow();
  const tab = (name: string, isOpen: boolean) =>
    `<button role="tab" aria-selected="${isOpen}">${name}</button>`;
  // The first tab is the open one, so going up has to find "sell" and not merely any tab.
  const tabs = `<div role="tablist">${tab('sell', true)}${tab('ask', false)}</div>`;
  await putThere(
    page,
    `<div style="display:flex;gap:20px"><div>${tabs}<br><div style="margin-left:60px">${GO}</div></div><p style="margin-top:60px">${LEAVE}</p></div>`,
    '',
  );
  const way: string[] = [];
  for (const key of ['Up', 'Right', 'Right', 'Down']) {
    await page.keyboard.press(`Arrow${key}`);
    way.push(await focusedText(page));
  }
  // The second step right stays on "ask", although "leave" stands further to the right: a row of
  // tabs is left by going up or down.
  expect(way).toEqual(['sell', 'ask', 'ask', 'go']);
});

it('goes to a card beside the scene as a whole, and to nothing beneath it', async () => {
  const page = await openWindow();
  // The card covers 300 to 900 across and 200 to 400 down. The button "hidden" at 500, 300 lies
  // beneath it and must not be reached, although it is on the straight way from the bar to the
  // menu.
  await page.evaluate(() => {
    document.body.innerHTML = `
      <button style="position:fixed;left:600px;top:20px">menu</button>
      <button style="position:fixed;left:500px;top:300px">hidden</button>
      <div class="guide-card--beside" style="position:fixed;left:300px;top:200px;width:600px;height:200px">
        <button data-act="leave" style="position:absolute;right:0;top:0">fold</button>
        <button data-act="main" style="position:absolute;left:0;bottom:0">open</button>
      </div>
      <footer class="day-bar" style="position:fixed;left:600px;top:600px"><button>bar</button></footer>`;
    document.querySelector<HTMLElement>('.day-bar button')!.focus();
  });
  const way: string[] = [];
  for (const key of ['Up', 'Up', 'Up', 'Down', 'Down']) {
    await page.keyboard.press(`Arrow${key}`);
    way.push(await focusedText(page));
  }
  // The card is entered at its main act from below as well as from above: from "menu" the way down
  // leads to "open", though "fold" stands at the card's top edge.
  expect(way).toEqual(['open', 'fold', 'menu', 'open', 'bar']);
});

it('goes past a card that reaches under a tall thing in the scene', async () => {
  const page = await openWindow();
  // The shelf reaches down to 220 and the card begins at 200, so the two share 20 pixels of
  // height. That is not enough to make the card the next thing to the right.
  await page.evaluate(() => {
    document.body.innerHTML = `
      <button style="position:fixed;left:700px;top:40px;height:180px">shelf</button>
      <button style="position:fixed;left:1000px;top:100px">menu</button>
      <div class="guide-card--beside" style="position:fixed;left:500px;top:200px;width:700px;height:200px">
        <button data-act="main">open</button>
      </div>`;
    document.querySelector('button')!.focus();
  });
  await page.keyboard.press('ArrowRight');
  expect(await focusedText(page)).toBe('menu');
});

it('does not pass over a row for what floats behind it', async () => {
  const page = await openWindow();
  // The lesson lies outside the window's layer at the bottom left, while "help" stands at the
  // right, so a look at the distance to the side alone could favour the lesson over the tab.
  await page.evaluate(() => {
    document.body.innerHTML = `
      <div class="dialog-scrim" style="position:fixed;inset:0">
        <header style="text-align:right"><button>help</button></header>
        <div role="tablist"><button role="tab" aria-selected="true">tab</button></div>
      </div>
      <div class="coach-callout" style="position:fixed;left:0;bottom:0;width:400px"><button>lesson</button></div>`;
    document.querySelector('button')!.focus();
  });
  const way: string[] = [];
  for (const key of ['Down', 'Down']) {
    await page.keyboard.press(`Arrow${key}`);
    way.push(await focusedText(page));
  }
  expect(way).toEqual(['tab', 'lesson']);
});

it('reaches the folded guide from a window', async () => {
  const page = await openWindow();
  await page.locator('.dialog-scrim').evaluate((layer) => {
    layer.innerHTML = '<button>tab</button>';
    // Placed after the layer and not in it, so this button is reached although it doesn't belong
    // to the window that is open.
    layer.insertAdjacentHTML(
      'afterend',
      '<button class="coach-pill" style="position:fixed;left:0;bottom:0">guide</button>',
    );
    layer.querySelector('button')!.focus();
  });
  await page.keyboard.press('ArrowDown');
  expect(await focusedText(page)).toBe('guide');
});

it('leads from either end of a row that stands free to what lies above it, and Home stays in the window', async () => {
  const page = await openWindow();
  await page.evaluate(() => {
    // The main part is 380 pixels high and reaches from 340 to 720, past the row at 660. Its
    // button is above that row, but its box is not.
    document.body.innerHTML = `
      <main style="position:fixed;left:800px;top:340px;height:380px"><button>begin</button></main>
      <div style="position:absolute;left:10px;top:660px"><button>ja</button><button style="margin-left:400px">en</button></div>`;
    // Index 1 is "ja", at the left end of the row; "begin" comes first in the document.
    document.querySelectorAll('button')[1]!.focus();
  });
  await page.keyboard.press('ArrowUp');
  expect(await focusedText(page)).toBe('begin');

  await page.evaluate(() => {
    document.body.innerHTML = `
      <div class="coach-callout" style="position:fixed;bottom:0"><button data-act="main">lesson</button></div>
      <div class="dialog-scrim" style="position:fixed;inset:0">
        <p><button class="is-active">beside</button></p>
        <p><button class="is-active">slip</button><button>refuse</button></p>
      </div>`;
    // Index 3 is "refuse", the last button in the window.
    document.querySelectorAll('button')[3]!.focus();
  });
  await page.keyboard.press('Home');
  // Home goes to the active button in the same paragraph. It passes over "beside", which is active
  // too but in another paragraph, and over the lesson, which comes first in the document but lies
  // outside the window.
  expect(await focusedText(page)).toBe('slip');
});
