import type { Canvas } from '../kit/canvas.ts';
import { type Picture, strip } from '../kit/image.ts';
import { illuminate, type Lamp, Scene } from '../kit/light.ts';

/** Every object of the workshop is painted at its place on the whole stage, in the light of the whole room,
 *  and then cut out. So the layers fit together wherever the page puts them. */
export type Paint = (c: Canvas, frame: number) => void;
export type Box = readonly [x: number, y: number, w: number, h: number];
export const WHOLE: Box = [0, 0, 320, 180];

const wave = (frame: number, turns: number, phase = 0) => Math.sin((frame / 8) * Math.PI * 2 * turns + phase);
export function lamps(frame: number): Lamp[] {
  const flicker = 1 + 0.035 * wave(frame, 1) + 0.025 * wave(frame, 2, 1);
  const breath = 1 + 0.06 * wave(frame, 1, 2);
  return [
    { x: 56, y: 92, rx: 92, ry: 60, colour: [255, 150, 74], power: 1.7 * flicker },
    { x: 168, y: 33, rx: 46, ry: 44, colour: [255, 206, 140], power: 0.75 },
    { x: 56, y: 148, rx: 84, ry: 30, colour: [255, 182, 104], power: 0.7 * (2 - flicker) },
    { x: 273, y: 54, rx: 44, ry: 52, colour: [110, 216, 240], power: 0.95 * breath },
    { x: 172, y: 92, rx: 24, ry: 20, colour: [168, 130, 255], power: 0.7 * (2 - breath) },
    { x: 265, y: 150, rx: 56, ry: 20, colour: [255, 226, 176], power: 0.85 },
    { x: 206, y: 116, rx: 40, ry: 26, colour: [255, 206, 150], power: 0.6 },
    // daylight from a window behind the viewer
    { x: 168, y: 142, rx: 74, ry: 34, colour: [214, 226, 255], power: 0.5 },
  ];
}
const AMBIENT = [128, 118, 152] as const;

export function layer(paint: Paint, box: Box, frame = 0): Picture {
  const c = new Scene();
  paint(c, frame);
  return illuminate(c, { ambient: [...AMBIENT], lamps: lamps(frame) }).crop(...box);
}
export const layerSheet = (paint: Paint, box: Box, frames = 8): Picture =>
  strip(Array.from({ length: frames }, (_, f) => layer(paint, box, f)));
