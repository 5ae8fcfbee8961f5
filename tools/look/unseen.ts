import { stage } from '#engine/Stage';

/** Runs `work` with the GPU's draw calls skipped. Without a real GPU they take most of a frame's time. */
export async function unseen(work: () => Promise<void>): Promise<void> {
  const contexts = [WebGLRenderingContext.prototype, WebGL2RenderingContext.prototype];
  const originals = contexts.map(({ drawElements, drawArrays, clear }) => ({
    drawElements,
    drawArrays,
    clear,
  }));
  for (const context of contexts) Object.assign(context, { drawElements() {}, drawArrays() {}, clear() {} });
  try {
    await work();
  } finally {
    for (const [i, context] of contexts.entries()) Object.assign(context, originals[i]);
    // Any change makes the next frame draw.
    stage.root.opacity = 254;
    stage.root.opacity = 255;
  }
}
