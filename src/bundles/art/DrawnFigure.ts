import type { Kind, Rest } from '#bundles/art/Kind';
import type { Pose } from '#bundles/art/motions';
import { boundsOfCoats, type Coat, coatsOf, fitted, framed, transformed } from '#bundles/art/paint';
import { mirrored } from '#bundles/art/shapes';
import type { Figure, FigureClip, FigurePart, Placement } from '#engine/motion/Figure';
import type { Picture } from '#engine/Picture';

export interface StillOptions {
  /** The clip and its phase; without one the figure is in its rest pose. */
  clip?: string;
  phase?: number;
  /** Shows only these joints and their children. */
  only?: readonly string[];
}

const ORIGIN: Placement = { matrix: [1, 0, 0, 1, 0, 0], alpha: 1 };

/** The figure of a `Kind`. Its shapes are computed when a picture is first requested. */
export class DrawnFigure implements Figure {
  private painted?: readonly (readonly Coat[])[];
  private pictures?: readonly FigurePart[];
  private readonly rests = new Map<string, Rest>();
  /** The joints that have a drawing, from back to front. */
  private readonly drawn: readonly string[];
  private readonly scale: number;

  /** `zoom` is points per drawing unit; line widths scale with it. */
  constructor(
    readonly name: string,
    readonly kind: Kind,
    readonly clips: Readonly<Record<string, FigureClip>> = {},
    zoom = 1,
  ) {
    for (const [joint, ...rest] of kind.body.joints) this.rests.set(joint, kind.joints?.[joint] ?? rest);
    this.drawn = [...this.rests.keys()].filter((joint) => this.drawingOf(joint));
    this.scale = (kind.size ?? 1) * zoom;
  }

  parts(): readonly FigurePart[] {
    this.pictures ??= this.coats().map((coats, i) => {
      const bounds = boundsOfCoats(coats);
      return { name: this.drawn[i], pivot: [-bounds.left, -bounds.top], picture: framed(coats, bounds) };
    });
    return this.pictures;
  }

  place(clip: string, phase: number): readonly Placement[] {
    const motion = this.kind.motions?.[clip] ?? this.kind.body.motions[clip];
    const pose = motion?.(phase) ?? {};
    const placed = new Map<string, Placement>();
    return this.drawn.map((joint) => this.placeJoint(joint, pose, placed));
  }

  /** Returns the figure in one pose, centred in a picture of the given size. */
  still(width: number, height = width, options: StillOptions = {}): Picture {
    return fitted(this.posed(options), width, height);
  }

  /** Returns the head and its child joints, centred in a square. */
  portrait(size: number): Picture {
    return this.still(size, size, { only: ['head'] });
  }

  /** Returns the paint of one pose, in points from the figure's feet. */
  posed({ clip = '', phase = 0, only = ['root'] }: StillOptions = {}): Coat[] {
    const places = this.place(clip, phase);
    return this.coats().flatMap((coats, i) =>
      places[i].alpha > 0 && this.hangsOn(this.drawn[i], only) ? transformed(coats, places[i].matrix) : [],
    );
  }

  private coats(): readonly (readonly Coat[])[] {
    const { scale, kind } = this;
    this.painted ??= this.drawn.map((joint) => {
      const drawing = this.drawingOf(joint) ?? [];
      const weight = (kind.size ?? 1) ** -0.6;
      const coats = coatsOf(joint.endsWith('L') ? mirrored(drawing) : drawing, kind.palette, weight);
      return transformed(coats, [scale, 0, 0, scale, 0, 0]);
    });
    return this.painted;
  }

  private drawingOf(joint: string) {
    return this.kind.parts[joint] ?? this.kind.parts[joint.replace(/[LR]$/, '')];
  }

  private hangsOn(joint: string, ancestors: readonly string[]): boolean {
    const parent = this.rests.get(joint)?.[0];
    return ancestors.includes(joint) || (!!parent && this.hangsOn(parent, ancestors));
  }

  private placeJoint(joint: string, pose: Pose, placed: Map<string, Placement>): Placement {
    const known = placed.get(joint);
    if (known) return known;
    const [parent, restX = 0, restY = 0, restAngle = 0] = this.rests.get(joint) ?? [];
    const above = parent ? this.placeJoint(parent, pose, placed) : ORIGIN;
    const hidden = /crosses/i.test(joint) || this.kind.body.hidden?.includes(joint);
    const { x = 0, y = 0, angle = 0, sx = 1, sy = 1, alpha = hidden ? 0 : 1 } = pose[joint] ?? {};
    const [a, b, c, d, e, f] = above.matrix;
    const radians = ((restAngle + angle) * Math.PI) / 180;
    const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
    const [px, py] = [(restX + x) * this.scale, (restY + y) * this.scale];
    const placement: Placement = {
      matrix: [
        (a * cos + c * sin) * sx,
        (b * cos + d * sin) * sx,
        (c * cos - a * sin) * sy,
        (d * cos - b * sin) * sy,
        a * px + c * py + e,
        b * px + d * py + f,
      ],
      alpha: above.alpha * alpha,
    };
    placed.set(joint, placement);
    return placement;
  }
}
