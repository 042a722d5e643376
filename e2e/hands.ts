import type { Locator, Page } from 'playwright-core';
import { TOO_SOON_MS } from '../game/src/ui/input/press-guard.ts';

/** One way to play: everything that a player does with it goes through here. */
export interface Hand {
  /** Goes to a control and presses it. */
  choose(target: Locator): Promise<void>;
  /** Walks the smith to the right until he has arrived. */
  walk(arrival: () => Promise<unknown>): Promise<void>;
  /** Turns the focused slider one step down. */
  lower(slider: Locator): Promise<void>;
  /** Leaves what is open. */
  back(): Promise<void>;
}

const MOST_STEPS = 80;
const SAME_ROW_PX = 24;

/** Until what has just changed is drawn. */
export const nextFrame = (page: Page): Promise<void> =>
  page.evaluate(() => new Promise<void>((drawn) => requestAnimationFrame(() => setTimeout(drawn))));

/** Whoever is handed the focus reads first. Nobody reads what a busy machine has not drawn yet. */
export const read = (page: Page): Promise<void> =>
  page.evaluate(
    (ms) => new Promise<void>((done) => requestAnimationFrame(() => setTimeout(() => setTimeout(done, ms)))),
    TOO_SOON_MS,
  );

/** Gives the first answer to whatever the visitor says, but promises nothing. */
export async function hearOut(page: Page): Promise<void> {
  const talk = page.locator('.talk-panel');
  const answer = '.talk-choice:enabled:not(:has(.talk-choice__terms))';
  const next = talk.locator(`.px-btn--gold:enabled, .px-btn--wood:enabled, ${answer}`);
  while (await talk.isVisible()) await next.first().click();
}

const isFocused = (target: Locator): Promise<boolean> =>
  target.evaluate((element) => element === document.activeElement);

export function mouse(page: Page): Hand {
  return {
    choose: (target) => target.click(),
    async walk(arrival) {
      const stage = page.locator('.stage');
      const box = (await stage.boundingBox())!;
      await stage.click({ position: { x: box.width * 0.45, y: box.height * 0.78 } });
      await arrival();
    },
    async lower(slider) {
      const box = (await slider.boundingBox())!;
      await slider.click({ position: { x: box.width * 0.3, y: box.height / 2 } });
    },
    back: () => page.keyboard.press('Escape'),
  };
}

export function keyboard(page: Page): Hand {
  const focus = async (target: Locator) => {
    for (let step = 0; step < MOST_STEPS; step++) {
      if (await isFocused(target)) return;
      await page.keyboard.press('Tab');
    }
    throw new Error(`The keyboard does not reach ${target}`);
  };
  return {
    async choose(target) {
      await focus(target);
      await read(page);
      await page.keyboard.press('Enter');
    },
    async walk(arrival) {
      await page.keyboard.down('d');
      await arrival();
      await page.keyboard.up('d');
    },
    async lower(slider) {
      await focus(slider);
      await page.keyboard.press('ArrowLeft');
    },
    back: () => page.keyboard.press('Escape'),
  };
}

type PadButton = 'a' | 'b' | 'start' | 'up' | 'down' | 'left' | 'right';
const PAD_BUTTONS: Record<PadButton, number> = {
  a: 0,
  b: 1,
  start: 9,
  up: 12,
  down: 13,
  left: 14,
  right: 15,
};

/** To be called before the page opens. The browser has no gamepad, so the page gets one that only the test presses. */
export async function plugInGamepad(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const buttons = Array.from({ length: 17 }, () => ({ pressed: false, touched: false, value: 0 }));
    const pad = { connected: true, axes: [0, 0, 0, 0], buttons, mapping: 'standard' };
    Object.assign(window, { pad });
    navigator.getGamepads = () => [pad as unknown as Gamepad, null, null, null];
  });
}

export function gamepad(page: Page): Hand {
  /** Sets a button and waits until the game has read it: it reads the pad once in each frame. */
  const set = (button: PadButton, ...states: boolean[]) =>
    page.evaluate(
      async ({ index, presses }) => {
        const { pad } = window as unknown as { pad: { buttons: { pressed: boolean }[] } };
        for (const pressed of presses) {
          pad.buttons[index]!.pressed = pressed;
          await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
        }
      },
      { index: PAD_BUTTONS[button], presses: states },
    );
  const press = (button: PadButton) => set(button, true, false);

  /** As a player does: to the target's row and along it; where that led astray before, another way. */
  const focus = async (target: Locator) => {
    await target.waitFor();
    const tried = new Set<string>();
    let last = { way: '', from: -1, top: 0 };
    let isSecondTry = false;
    for (let step = 0; step < MOST_STEPS; step++) {
      const way = await target.evaluate((element) => {
        const focused = document.activeElement;
        if (focused === element) return 'there';
        if (!focused || focused === document.body) return 'nowhere';
        const from = focused.getBoundingClientRect();
        const to = element.getBoundingClientRect();
        return {
          // Boxes move when a list scrolls; the order of the page stays.
          from: [...document.querySelectorAll('*')].indexOf(focused),
          top: from.y,
          dx: to.x + to.width / 2 - from.x - from.width / 2,
          dy: to.y + to.height / 2 - from.y - from.height / 2,
        };
      });
      if (way === 'there') return;
      if (way === 'nowhere') {
        const isInScene = await page.locator('[data-gameplay-input="world"]').count();
        await press(isInScene ? 'start' : 'down');
        continue;
      }
      // It only scrolled on, and may lead further yet.
      if (way.from === last.from && way.top !== last.top) tried.delete(last.way);
      const across = way.dx > 0 ? (['right', 'left'] as const) : (['left', 'right'] as const);
      const upright = way.dy > 0 ? (['down', 'up'] as const) : (['up', 'down'] as const);
      const ways =
        Math.abs(way.dy) < SAME_ROW_PX
          ? [across[0], ...upright, across[1]]
          : [upright[0], ...across, upright[1]];
      const next = ways.find((direction) => !tried.has(`${way.from} ${direction}`));
      if (!next) {
        if (isSecondTry) break;
        // A press can fall into the moment in which the page takes on a new language: a player presses again.
        isSecondTry = true;
        tried.clear();
        continue;
      }
      last = { ...way, way: `${way.from} ${next}` };
      tried.add(last.way);
      await press(next);
    }
    throw new Error(`The gamepad does not reach ${target}`);
  };

  return {
    async choose(target) {
      await focus(target);
      await read(page);
      await press('a');
    },
    async walk(arrival) {
      await set('right', true);
      await arrival();
      await set('right', false);
    },
    async lower(slider) {
      await focus(slider);
      await press('left');
    },
    back: () => press('b'),
  };
}

/**
 * A player's mouse moves between two presses. One that rests has to wait for what appears under it, and the browser that
 * a test steers clicks faster than anybody reads: what a press has opened or closed is drawn before the next one.
 */
export function moveBetweenClicks(page: Page): void {
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator & { isMoving?: boolean };
  if (locators.isMoving) return;
  const { click } = locators;
  locators.isMoving = true;
  locators.click = async function (this: Locator, options) {
    await this.page().mouse.move(0, 0);
    await nextFrame(this.page());
    await click.call(this, options);
  };
}
