import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { focusedText, pressPad, withControlsPage } from './controls-page.ts';

const { openLayout } = withControlsPage();

/** Longer than a control that has just appeared, or was just used, stays deaf. */
const SETTLED_MS = 500;

/** A window in which pressing "go" puts something else in its place; every press is noted. */
async function openWindow(): Promise<Page> {
  const page = await openLayout(
    '<div class="dialog-scrim" style="position:fixed;inset:0" tabindex="-1"></div>',
  );
  await page.evaluate(() => {
    const pressed: string[] = [];
    Object.assign(window, { pressed });
    document.addEventListener('click', ({ target }) => pressed.push((target as Element).textContent ?? ''));
  });
  return page;
}

async function putThere(page: Page, before: string, after: string): Promise<void> {
  await page.evaluate(
    ({ before, after }) => {
      const layer = document.querySelector<HTMLElement>('.dialog-scrim')!;
      layer.innerHTML = before;
      const go = [...layer.querySelectorAll('button')].find((button) => button.textContent === 'go')!;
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
const takePressed = (page: Page) =>
  page.evaluate(() => (window as unknown as { pressed: string[] }).pressed.splice(0));

const GO = '<button>go</button>';
const LEAVE = '<button class="px-btn--ghost">leave</button>';
const SELL = '<button class="px-btn--gold">sell</button>';
const ANSWERS = '<div data-answers><button>yes</button><button>no</button></div>';

/** What stood there, what takes its place, where the focus goes, and where the first step leads from there. */
const CASES: [name: string, before: string, after: string, focus: string, step: string][] = [
  ['answers', `<p>${GO}</p>${LEAVE}`, `<b data-first>Well?</b>${ANSWERS}`, 'Well?', 'yes'],
  ['the next page', `<p>${GO}</p>${LEAVE}`, `<b>Then</b><button data-first>next</button>`, 'next', 'leave'],
  ['a deal', `<button>list</button><p>${GO}</p>${LEAVE}`, SELL, 'list', 'sell'],
  ['only what acts or leaves', `<p>${GO}</p>${LEAVE}`, `<b>Sold.</b>${SELL}`, 'Sold.sell', 'sell'],
  ['a way to destroy', `<p>${GO}</p>`, '<button class="px-btn--danger">burn</button>', 'burn', 'burn'],
  ['nothing new', `<p>${GO}<button>less</button></p>`, 'disabled', 'goless', 'less'],
];

it('never hands the focus to what sells, spends, destroys or sends away', async () => {
  const page = await openWindow();
  for (const [name, before, after, focus, step] of CASES) {
    await putThere(page, before, after);
    await page.keyboard.press('Enter');
    await expect.poll(() => focusedText(page), { message: name }).toBe(focus);
    await takePressed(page);
    if (await page.locator(':focus').evaluate((focused) => focused.matches(':not(button)'))) {
      await page.keyboard.press('Enter');
      await pressPad(page, 'a');
      expect(await takePressed(page), name).toEqual([]);
    }
    await page.keyboard.press('ArrowDown');
    expect(await focusedText(page), name).toBe(step);
  }
});

it('leads to every control by directions alone, also past lists that scroll', async () => {
  const page = await openWindow();
  const rows = (name: string) =>
    Array.from({ length: 6 }, (_, row) => `<button style="display:block;height:30px">${name}${row}</button>`);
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
  const walk = async (key: string, steps: number) => {
    const names: string[] = [];
    for (let step = 0; step < steps; step++) {
      await page.keyboard.press(key);
      names.push(await focusedText(page));
    }
    return names.join(' ');
  };
  expect(await walk('ArrowUp', 3)).toBe('a2 a1 a0');
  expect(await walk('ArrowRight', 1)).toBe('b0');
  expect(await walk('ArrowDown', 6)).toBe('b1 b2 b3 b4 b5 help');
  expect(await walk('ArrowDown', 2)).toBe('sell sell');
  expect(await walk('ArrowLeft', 1)).toBe('leave');
  expect(await walk('ArrowUp', 2)).toBe('help b5');
});

it('scrolls through what stands behind the last control of a list before it leaves the list', async () => {
  const page = await openWindow();
  const text = '<p style="height:300px">much to read</p>';
  await putThere(page, `<div style="height:100px;overflow:auto">${GO}${text}</div><button>on</button>`, '');
  const press = async (key: string) => {
    await page.keyboard.press(key);
    const top = await page.evaluate(() => document.querySelector('.dialog-scrim > div')!.scrollTop);
    return `${await focusedText(page)} ${top > 0 ? 'below' : 'above'}`;
  };
  const down = [];
  while (!down.at(-1)?.startsWith('on') && down.length < 9) down.push(await press('ArrowDown'));
  expect(down.slice(0, -1).every((step) => step === 'go below')).toBe(true);
  expect(down.length).toBeGreaterThan(2);
  expect(down.at(-1)).toBe('on below');
  await press('ArrowUp');
  expect(await focusedText(page)).toBe('go');
});

it('lets the first press only show where the player starts', async () => {
  const page = await openWindow();
  for (const press of [
    () => page.keyboard.press('Enter'),
    () => page.keyboard.press('z'),
    () => pressPad(page, 'a'),
  ]) {
    await putThere(page, `${LEAVE}${SELL}<button>list</button>${GO}`, '');
    await page.locator('.dialog-scrim').focus();
    await press();
    expect([await focusedText(page), await takePressed(page)]).toEqual(['list', []]);
    await press();
    expect(await takePressed(page)).toEqual(['list']);
  }
});

it('keeps a second press from what came under the pointer, and a held key from everything', async () => {
  const page = await openWindow();
  const here = 'style="position:absolute;left:40px;top:40px;width:80px;height:40px"';
  /** Twice within the same moment, as no real hand on a busy machine could. */
  const clickTwice = () =>
    page.evaluate(async () => {
      for (let click = 0; click < 2; click++) {
        const target = document.elementFromPoint(60, 60)!;
        target.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
        await Promise.resolve();
      }
    });
  await page.mouse.move(60, 60);
  await putThere(
    page,
    `<p><button ${here}>go</button></p>`,
    `<button ${here} class="px-btn--gold">sell</button>`,
  );
  await page.waitForTimeout(SETTLED_MS);
  await clickTwice();
  expect(await takePressed(page)).toEqual(['go']);
  await page.waitForTimeout(SETTLED_MS);
  await clickTwice();
  expect(await takePressed(page)).toEqual(['sell', 'sell']);

  // What spends something at each press stays where it is, and still takes a double click for one.
  await putThere(page, `<p>${GO}</p><button ${here} data-once>pay</button>`, '');
  await page.waitForTimeout(SETTLED_MS);
  await clickTwice();
  expect(await takePressed(page)).toEqual(['pay']);
  await page.waitForTimeout(SETTLED_MS);
  await clickTwice();
  expect(await takePressed(page)).toEqual(['pay']);

  await putThere(page, `<p>${GO}</p>`, '<button data-first>next</button>');
  await page.keyboard.down('Enter');
  await expect.poll(() => focusedText(page)).toBe('next');
  await page.waitForTimeout(SETTLED_MS);
  for (let repeat = 0; repeat < 3; repeat++) await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  expect(await takePressed(page)).toEqual(['go']);
  await page.keyboard.press('Enter');
  expect(await takePressed(page)).toEqual(['next']);
});

it('goes round with Tab in the layer on top', async () => {
  const page = await openWindow();
  await page.evaluate(() => document.body.insertAdjacentHTML('afterbegin', '<button>beneath</button>'));
  await putThere(page, `${GO}<input>${LEAVE}`, '');
  const walk: string[] = [];
  for (const key of ['Tab', 'Tab', 'Tab', 'Shift+Tab']) {
    await page.keyboard.press(key);
    walk.push(await focusedText(page));
  }
  expect(walk).toEqual(['', 'leave', 'go', 'leave']);
});
