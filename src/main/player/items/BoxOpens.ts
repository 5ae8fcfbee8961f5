/** How a box gives its contents, by `itemType`. The first two kinds open by themselves. */
export const BoxOpens = { allAtOnce: 2, oneAtOnce: 3, all: 4, chosen: 5, random: 6 } as const;
