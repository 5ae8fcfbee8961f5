import {
  Buffer,
  BufferUsage,
  Geometry,
  type Shader,
  STENCIL_MODES,
  State,
  type TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import type { Matrix } from '#engine/Matrix';
import { batchShader } from '#engine/render/batchShader';
import type { Patch } from '#engine/render/Patch';
import { type Paint, WHITE } from '#engine/render/paint';

/** Shader flags. `Hole` paints where the texture is transparent. */
export const Mode = { Plain: 0, Glow: 1 << 8, Grey: 1 << 16, Hole: 1 << 24 } as const;

/** Triangle vertices, three per triangle, each as x, y, u and v. */
export interface Triangles {
  source: TextureSource;
  corners: readonly number[];
}

/** Quads that go to the GPU in one draw call. */
interface Run {
  firstQuad: number;
  sources: TextureSource[];
  stencil: STENCIL_MODES;
  maskDepth: number;
}

/** x, y, u, v, paint, dye, mode. */
const VERTEX_WORDS = 7;
const QUAD_WORDS = 4 * VERTEX_WORDS;
const MOST_SLOTS = 16;
/** The fullest battles need half to all of them. To grow in the middle of a fight would hold up a frame. */
const FIRST_QUADS = 8192;

/**
 * Collects all quads of a frame in one buffer, back to front. Only a mask, or running out of texture slots,
 * starts another draw call. Positions are points from the world's lower left corner, y down.
 */
export class Batch {
  /** `paint`, `dye` and `mode` apply to the quads that follow. */
  paint: Paint = WHITE;
  dye: Paint = 0;
  mode = 0;

  private floats = new Float32Array(FIRST_QUADS * QUAD_WORDS);
  private ints = new Int32Array(this.floats.buffer);
  private end = 0;
  private runs: Run[] = [];
  private run: Run;
  private source: TextureSource | null = null;
  private slot = 0;
  private readonly slots: number;
  private readonly worldSize = new Float32Array(2);
  private readonly vertices = new Buffer({
    data: this.floats,
    usage: BufferUsage.VERTEX | BufferUsage.COPY_DST,
  });
  private readonly indices = new Buffer({
    data: quadIndices(FIRST_QUADS),
    usage: BufferUsage.INDEX | BufferUsage.STATIC,
  });
  private readonly geometry = geometryOf(this.vertices, this.indices);
  private readonly shader: Shader;
  private readonly state = State.for2d();

  constructor(private readonly renderer: WebGLRenderer) {
    this.slots = Math.min(renderer.limits.maxBatchableTextures, MOST_SLOTS);
    this.shader = batchShader(this.slots, this.worldSize);
  }

  get quadCount(): number {
    return this.end / QUAD_WORDS;
  }

  begin(worldWidth: number, worldHeight: number): void {
    this.worldSize.set([worldWidth, worldHeight]);
    this.end = 0;
    this.runs = [];
    this.startRun(STENCIL_MODES.DISABLED, 0);
  }

  style(paint: Paint, mode: number = Mode.Plain, dye: Paint = 0): void {
    this.paint = paint;
    this.mode = mode;
    this.dye = dye;
  }

  patch(patch: Patch, { a, b, c, d, tx, ty }: Matrix): void {
    this.openQuad(patch.source);
    const { floats, ints, end: at, paint, dye } = this;
    const { left, top, right, bottom, u0, v0, u1, v1 } = patch;
    floats[at] = a * left + c * top + tx;
    floats[at + 1] = b * left + d * top + ty;
    floats[at + 2] = u0;
    floats[at + 3] = v0;
    floats[at + 7] = a * right + c * top + tx;
    floats[at + 8] = b * right + d * top + ty;
    floats[at + 9] = u1;
    floats[at + 10] = v0;
    floats[at + 14] = a * right + c * bottom + tx;
    floats[at + 15] = b * right + d * bottom + ty;
    floats[at + 16] = u1;
    floats[at + 17] = v1;
    floats[at + 21] = a * left + c * bottom + tx;
    floats[at + 22] = b * left + d * bottom + ty;
    floats[at + 23] = u0;
    floats[at + 24] = v1;
    ints[at + 4] = ints[at + 11] = ints[at + 18] = ints[at + 25] = paint;
    ints[at + 5] = ints[at + 12] = ints[at + 19] = ints[at + 26] = dye;
    ints[at + 6] = ints[at + 13] = ints[at + 20] = ints[at + 27] = this.mode | this.slot;
    this.end = at + QUAD_WORDS;
  }

  patches(patches: readonly Patch[], matrix: Matrix): void {
    for (let i = 0; i < patches.length; i++) this.patch(patches[i], matrix);
  }

  /** A triangle is drawn as a quad with its last corner repeated. */
  triangles({ source, corners }: Triangles, { a, b, c, d, tx, ty }: Matrix): void {
    for (let first = 0; first < corners.length; first += 12) {
      this.openQuad(source);
      for (let i = 0; i < 4; i++) {
        const at = first + 4 * Math.min(i, 2);
        const [x, y] = [corners[at], corners[at + 1]];
        this.corner(a * x + c * y + tx, b * x + d * y + ty, corners[at + 2], corners[at + 3]);
      }
    }
  }

  /** Starts a quad of any shape; exactly four calls of `corner` must follow. */
  openQuad(source: TextureSource): void {
    if (source !== this.source) this.bind(source);
    if (this.end === this.floats.length) this.grow();
  }

  corner(x: number, y: number, u: number, v: number): void {
    const { floats, ints, end: at } = this;
    floats[at] = x;
    floats[at + 1] = y;
    floats[at + 2] = u;
    floats[at + 3] = v;
    ints[at + 4] = this.paint;
    ints[at + 5] = this.dye;
    ints[at + 6] = this.mode | this.slot;
    this.end = at + VERTEX_WORDS;
  }

  /** Clips what follows to a shape, until `popMask` with the same shape. */
  pushMask(shape: Triangles, matrix: Matrix): void {
    this.changeMask(shape, matrix, STENCIL_MODES.RENDERING_MASK_ADD, this.run.maskDepth + 1);
  }

  popMask(shape: Triangles, matrix: Matrix): void {
    this.changeMask(shape, matrix, STENCIL_MODES.RENDERING_MASK_REMOVE, this.run.maskDepth - 1);
  }

  /** Draws what was collected. Call it inside a render pass. */
  flush(): void {
    if (!this.end) return;
    const { renderer, geometry, shader, state, runs } = this;
    this.vertices.update(this.end * Float32Array.BYTES_PER_ELEMENT);
    for (const [i, { firstQuad, sources, stencil, maskDepth }] of runs.entries()) {
      const quads = (runs[i + 1]?.firstQuad ?? this.quadCount) - firstQuad;
      const isSeen = stencil === STENCIL_MODES.DISABLED || stencil === STENCIL_MODES.MASK_ACTIVE;
      renderer.stencil.setStencilMode(stencil, maskDepth);
      renderer.colorMask.setMask(isSeen ? 0b1111 : 0);
      if (!quads) continue;
      for (const [slot, source] of sources.entries()) renderer.texture.bind(source, slot);
      renderer.encoder.draw({ geometry, shader, state, start: firstQuad * 6, size: quads * 6 });
    }
  }

  private changeMask(shape: Triangles, matrix: Matrix, stencil: STENCIL_MODES, depthAfter: number): void {
    this.startRun(stencil, this.run.maskDepth);
    this.triangles(shape, matrix);
    this.startRun(depthAfter ? STENCIL_MODES.MASK_ACTIVE : STENCIL_MODES.DISABLED, depthAfter);
  }

  private startRun(stencil: STENCIL_MODES, maskDepth: number): void {
    this.run = { firstQuad: this.quadCount, sources: [], stencil, maskDepth };
    this.runs.push(this.run);
    this.source = null;
  }

  private bind(source: TextureSource): void {
    this.slot = this.run.sources.indexOf(source);
    if (this.slot < 0) {
      if (this.run.sources.length === this.slots) this.startRun(this.run.stencil, this.run.maskDepth);
      this.slot = this.run.sources.push(source) - 1;
    }
    this.source = source;
  }

  private grow(): void {
    const old = this.ints;
    this.ints = new Int32Array(old.length * 2);
    this.ints.set(old);
    this.vertices.data = this.floats = new Float32Array(this.ints.buffer);
    this.indices.data = quadIndices(this.floats.length / QUAD_WORDS);
  }
}

function geometryOf(buffer: Buffer, indexBuffer: Buffer): Geometry {
  const stride = VERTEX_WORDS * 4;
  return new Geometry({
    attributes: {
      aPosition: { buffer, stride, offset: 0, format: 'float32x2' },
      aUV: { buffer, stride, offset: 8, format: 'float32x2' },
      aColor: { buffer, stride, offset: 16, format: 'unorm8x4' },
      aDye: { buffer, stride, offset: 20, format: 'unorm8x4' },
      aMode: { buffer, stride, offset: 24, format: 'uint8x4' },
    },
    indexBuffer,
  });
}

function quadIndices(quads: number): Uint32Array {
  const corners = [0, 1, 2, 0, 2, 3];
  return new Uint32Array(quads * 6).map((_, i) => Math.floor(i / 6) * 4 + corners[i % 6]);
}
