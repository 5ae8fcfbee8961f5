/** Counts a WebGL context's draw calls and uploads from now on. */
export function countGlCalls(gl: WebGL2RenderingContext): { draws: number; uploads: number } {
  // The wrappers keep adding to this one object, so a caller can set its fields back to 0 between
  // frames.
  const counts = { draws: 0, uploads: 0 };
  const methods = {
    draws: ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'],
    uploads: ['texImage2D', 'texSubImage2D'],
  } as const;
  for (const kind of ['draws', 'uploads'] as const) {
    for (const method of methods[kind]) {
      const original = gl[method];
      gl[method] = (...args: unknown[]) => {
        counts[kind]++;
        // WebGL methods need the context as `this`, and these return nothing to pass on.
        Reflect.apply(original, gl, args);
      };
    }
  }
  return counts;
}
