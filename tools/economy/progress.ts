/**
 * How far a player gets in the other modes, by the campaign levels passed since they opened. `npm run bench --
 * modes` measures the first values.
 */
export const abyssLayers = (levels: number): number => Math.floor(5 + 0.35 * levels);

export const phantomLevels = (levels: number): number => Math.floor(9 + 0.7 * levels);

export const morvLevels = (levels: number): number => Math.floor(20 + 1.2 * levels);
