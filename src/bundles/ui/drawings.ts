/** SVG paths of the icons referenced in this folder. Filled in by the build. */
export const drawings: Record<string, string> = {};
