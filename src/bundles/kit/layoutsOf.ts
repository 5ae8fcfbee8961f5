import type { Layout } from '#bundles/kit/Layout';

/** Returns layouts by module path, without "./" and ".ts". Modules that export no layout are skipped. */
export function layoutsOf(modules: Record<string, unknown>, bundle = 'MorvBundle'): Record<string, Layout> {
  const layouts: Record<string, Layout> = {};
  for (const [file, layout] of Object.entries(modules) as [string, Layout | undefined][]) {
    if (!layout) continue;
    const path = file.slice(2, -3);
    layout.register(bundle, path);
    layouts[path] = layout;
  }
  return layouts;
}
