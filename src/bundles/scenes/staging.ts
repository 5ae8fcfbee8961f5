/**
 * Turns backdrops, props and figures into the nodes of a scene. Positions are relative to its upper left
 * corner.
 */
import { DrawnFigure } from '#bundles/art/DrawnFigure';
import { boundsOfCoats, coatsOf, framed } from '#bundles/art/paint';
import type { Drawing, Palette } from '#bundles/art/pen';
import { part, Ui } from '#bundles/kit/Ui';
import { type Backdrop, HEIGHT, type Stand, times, WIDTH } from '#bundles/scenes/backdrop';
import { type Act, life, moving } from '#bundles/scenes/Life';
import { SpriteFrame } from '#engine/assets';
import type { Component } from '#engine/Component';
import type { Part, Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { Skeleton } from '#engine/motion/Skeleton';
import type { Picture } from '#engine/Picture';
import { Sprite } from '#engine/widgets/Sprite';

const ui = new Ui<Component>();

/** Frames per loop of a flip book. */
const FLIPS = 12;

const frameOf = (picture: Picture) =>
  Object.assign(new SpriteFrame('scenes', ''), { picture, width: picture.width, height: picture.height });

/** A picture centred on the origin. */
export const shown = (picture: Picture): Piece =>
  ui.sprite('', { frame: frameOf(picture), w: picture.width, h: picture.height });

export const strip = (picture: Backdrop): Piece =>
  at([WIDTH / 2, picture.top + picture.height / 2], shown(picture));

export const at = ([x, y, scale = 1]: Stand, ...pieces: Piece[]): Piece =>
  ui.node({ x: x - WIDTH / 2, y: HEIGHT / 2 - y, scale: [scale, Math.abs(scale)] }, ...pieces);

/** Returns a function that places a piece, with its motions, in a scene of another height. */
export const placer =
  (height: number) =>
  ([x, y, scale = 1]: Stand, piece: Piece, ...motions: Part[]): Piece =>
    ui.node({ x: x - WIDTH / 2, y: height / 2 - y, scale }, ui.node({ with: motions }, piece));

export const moved = (act: Act, ...pieces: Piece[]): Piece => ui.node({ with: [moving(act)] }, ...pieces);

/** A drawing with its (0, 0) on the origin. */
export const prop = (drawing: Drawing, palette: Palette = {}): Piece => spriteOf([drawing], palette).piece;

/** A frame animation of a drawing that loops every `seconds`. */
export function flipBook(drawingAt: (phase: number) => Drawing, seconds: number, palette: Palette = {}) {
  const drawings = times(FLIPS, (i) => drawingAt(i / FLIPS));
  const { piece, frames } = spriteOf(drawings, palette);
  /** Copies with different lags don't move in step. */
  return (lag = 0): Piece => {
    const flip = life((node, time) => {
      node.getComponent(Sprite)!.frame = frames[Math.floor((time / seconds + lag) * FLIPS) % FLIPS];
    });
    return ui.use(piece, { with: [flip] });
  };
}

function spriteOf(drawings: readonly Drawing[], palette: Palette) {
  const painted = drawings.map((drawing) => coatsOf(drawing, palette));
  const bounds = boundsOfCoats(painted.flat());
  const frames = painted.map((coats) => frameOf(framed(coats, bounds)));
  const { left, top, width: w, height: h } = bounds;
  return { frames, piece: ui.sprite('', { frame: frames[0], w, h, anchor: [-left / w, 1 + top / h] }) };
}

/** A soft round light; scale it to its size. It is 200 points across. */
export const halo = (color: string): Piece =>
  shown({
    width: 200,
    height: 200,
    layers: [{ radius: 100, radial: true, fill: ['b0', '60', '20', '00'].map((alpha) => color + alpha) }],
  });

export const emitter = (spec: ParticleSpec): Piece => ui.node({ with: [part(Particles, { spec })] });

/** A figure drawn at another size, so that it stays sharp. */
export const resized = ({ name, kind, clips }: DrawnFigure, zoom: number): DrawnFigure =>
  new DrawnFigure(`${name}@${zoom}`, kind, clips, zoom);

export interface Role {
  /** The clip to loop. */
  clip?: string;
  /** Seconds between attacks. */
  strikesEvery?: number;
  /** Time offset from the other actors, in seconds. */
  lead?: number;
  color?: string;
}

/** A figure animated by game time. Pass a function for a figure that can change. */
export function actor(cast: DrawnFigure | (() => DrawnFigure), role: Role = {}): Piece {
  const figureNow = () => (typeof cast === 'function' ? cast() : cast);
  const { clip = 'idle', strikesEvery, lead = 0, color = '#ffffff' } = role;
  const play = life((node, time) => {
    const skeleton = node.getComponent(Skeleton)!;
    const figure = figureNow();
    const seconds = time + lead;
    skeleton.figure = figure;
    const blow = strikesEvery ? (seconds % strikesEvery) / (figure.clips.attack.duration * 1.5) : 1;
    if (blow < 1) skeleton.show('attack', blow);
    else skeleton.show(clip, (seconds / figure.clips[clip].duration) % 1);
  });
  return ui.node({ with: [part(Skeleton, { figure: figureNow(), color, rim: null }), play] });
}

/** Moves across the scene from left to right and wraps around. `x` is its position at launch. */
export function drifting([x, y, scale = 1]: Stand, speed: number, ...pieces: Piece[]): Piece {
  const margin = 260;
  const act: Act = (time) => ({
    x: ((x + margin + time * speed) % (WIDTH + 2 * margin)) - margin,
    sx: scale,
    sy: Math.abs(scale),
  });
  return at([0, y], moved(act, ...pieces));
}
