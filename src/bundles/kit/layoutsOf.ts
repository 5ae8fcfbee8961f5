import type { Layout } from '#bundles/kit/Layout';

/** Layouts by the path of their module, without "./" and ".ts". Modules without one are helpers. */
export function layoutsOf(modules: Record<string, unknown>): Record<string, Layout> {
  const layouts: Record<string, Layout> = {};
  for (const [file, layout] of Object.entries(modules)) {
    if (layout) layouts[file.slice(2, -3)] = layout as Layout;
  }
  return layouts;
}
