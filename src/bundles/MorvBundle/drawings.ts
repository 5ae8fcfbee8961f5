/** SVG paths of the icons that this folder's tables name. The build fills it in. */
export const drawings: Record<string, string> = {};
