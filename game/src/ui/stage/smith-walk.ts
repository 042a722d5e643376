import { prefersReducedMotion } from '../../app/preferences/story-preferences.ts';
import type { Direction } from '../input/direction.ts';
import type { Point } from './stage.ts';

/** Where the smith walks, and how fast: a bigger hall takes smaller steps. */
export interface Floor {
  start: Point;
  unitsPerSecond: number;
  /** The nearest point on the floor. */
  clamp: (x: number, y: number) => Point;
}

export interface SmithState extends Point {
  facing: 'front' | 'back' | 'side';
  /** -1 when he looks to the left. */
  mirror: 1 | -1;
  isWalking: boolean;
}

interface Target extends Point {
  then?: () => void;
}

const LONGEST_STEP_SECONDS = 0.05;
/** Not worth a walk. */
const CLOSE_BY = 5;
const ARRIVED = 1.5;

function turnTowards(state: SmithState, dx: number, dy: number): Pick<SmithState, 'facing' | 'mirror'> {
  if (Math.abs(dx) >= Math.abs(dy)) return { facing: 'side', mirror: dx < 0 ? -1 : 1 };
  return { facing: dy < 0 ? 'back' : 'front', mirror: state.mirror };
}

/** A step in the direction of the held keys. Opposite keys cancel each other. */
export function stepByKeys(
  state: SmithState,
  held: ReadonlySet<Direction>,
  seconds: number,
  floor: Floor,
): SmithState {
  const dx = Number(held.has('right')) - Number(held.has('left'));
  const dy = Number(held.has('down')) - Number(held.has('up'));
  if (dx === 0 && dy === 0) return state;
  const distance = (floor.unitsPerSecond * seconds) / Math.hypot(dx, dy);
  return {
    ...state,
    ...turnTowards(state, dx, dy),
    ...floor.clamp(state.x + dx * distance, state.y + dy * distance),
  };
}

/** A step towards a point; the last one ends exactly there. */
export function stepTo(
  state: SmithState,
  target: Point,
  seconds: number,
  { unitsPerSecond }: Floor,
): { state: SmithState; hasArrived: boolean } {
  const dx = target.x - state.x;
  const dy = target.y - state.y;
  const left = Math.hypot(dx, dy);
  const distance = unitsPerSecond * seconds;
  const turned = { ...state, ...turnTowards(state, dx, dy) };
  if (left <= distance || left < ARRIVED) {
    return { state: { ...turned, x: target.x, y: target.y }, hasArrived: true };
  }
  const share = distance / left;
  return { state: { ...turned, x: state.x + dx * share, y: state.y + dy * share }, hasArrived: false };
}

/** Moves the smith over a floor. Only what follows him is drawn anew on each frame. */
export class SmithWalk {
  private readonly floor: Floor;
  private state: SmithState;
  private readonly held = new Set<Direction>();
  private target: Target | null = null;
  private frame: number | null = null;
  private lastFrame = 0;
  private arrival: ReturnType<typeof setTimeout> | null = null;
  private readonly listeners = new Set<() => void>();

  constructor(floor: Floor) {
    this.floor = floor;
    this.state = { ...floor.start, facing: 'front', mirror: 1, isWalking: false };
  }

  readonly getState = (): SmithState => this.state;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  walkTo(point: Point, then?: () => void): void {
    this.dropTarget();
    const target = this.floor.clamp(point.x, point.y);
    const distance = Math.hypot(target.x - this.state.x, target.y - this.state.y);
    if (prefersReducedMotion() || distance < CLOSE_BY) {
      this.change({ ...this.state, ...target });
      then?.();
      return;
    }
    this.target = { ...target, then };
    this.start();
  }

  /** The player takes over: a walk to a place is given up with what was to follow. */
  hold(direction: Direction): void {
    this.dropTarget();
    this.held.add(direction);
    this.start();
  }

  release(direction: Direction): void {
    this.held.delete(direction);
  }

  releaseAll(): void {
    this.held.clear();
  }

  /** To be called when the scene leaves the screen or something lies over it. */
  stop(): void {
    this.held.clear();
    this.dropTarget();
    if (this.frame !== null) cancelAnimationFrame(this.frame);
    this.frame = null;
    if (this.state.isWalking) this.change({ ...this.state, isWalking: false });
  }

  private dropTarget(): void {
    this.target = null;
    if (this.arrival !== null) clearTimeout(this.arrival);
    this.arrival = null;
  }

  private start(): void {
    if (this.frame !== null) return;
    this.lastFrame = performance.now();
    this.frame = requestAnimationFrame(this.step);
  }

  private readonly step = (now: number): void => {
    this.frame = null;
    const seconds = Math.min(LONGEST_STEP_SECONDS, Math.max(0, now - this.lastFrame) / 1000);
    this.lastFrame = now;
    const isMoving = this.held.size > 0 || this.target !== null;
    if (isMoving) this.frame = requestAnimationFrame(this.step);
    if (this.held.size > 0) {
      this.change({ ...stepByKeys(this.state, this.held, seconds, this.floor), isWalking: true });
    } else if (this.target) {
      const { state, hasArrived } = stepTo(this.state, this.target, seconds, this.floor);
      this.change({ ...state, isWalking: !hasArrived });
      if (hasArrived) this.arrive(this.target);
    } else {
      this.change({ ...this.state, isWalking: false });
    }
  };

  private arrive({ then }: Target): void {
    this.target = null;
    // Outside the frame: what follows may draw a whole screen.
    if (then) this.arrival = setTimeout(then);
  }

  private change(state: SmithState): void {
    this.state = state;
    for (const listener of this.listeners) listener();
  }
}
