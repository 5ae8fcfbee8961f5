/** A canvas for rasterising a texture. It stays in CPU memory, from which uploads are fastest. */
export function newCanvas(width: number, height: number): CanvasRenderingContext2D {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil(width));
  canvas.height = Math.max(1, Math.ceil(height));
  return canvas.getContext('2d', { willReadFrequently: true })!;
}

/** Frees a canvas's pixels. If they are left to the garbage collector, it stops a battle for them. */
export function scrap(canvas: HTMLCanvasElement): void {
  canvas.width = canvas.height = 0;
}
