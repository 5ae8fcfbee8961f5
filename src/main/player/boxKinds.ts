export type BoxContent = 'gem' | 'equip' | 'hero' | 'cores';

/** One line of a box's odds. */
export interface Prize {
  content: BoxContent;
  quality: number;
  /** In hundredths of a percent. */
  weight: number;
}

interface BoxKind {
  /** What the guarantee gives. */
  content: BoxContent;
  /** The record's field of the pity counter. */
  counter: `${string}_box_count`;
  /** The ad that pays for the daily free draw. */
  adId?: string;
  /** The rows of the table "WishbBottle" that its bottle pays for. */
  wishLists: readonly string[];
}

const kinds = {
  box1: { content: 'gem', counter: 'common_box_count', adId: '20', wishLists: ['103', '101'] },
  box2: { content: 'gem', counter: 'advanced_box_count', adId: '21', wishLists: ['104', '102'] },
  b30001: { content: 'equip', counter: 'equipment_common_box_count', adId: '1', wishLists: ['103'] },
  b30002: { content: 'equip', counter: 'equipment_advanced_box_count', adId: '2', wishLists: ['104'] },
  b50001: { content: 'gem', counter: 'gem_common_box_count', adId: '3', wishLists: ['101'] },
  b50002: { content: 'gem', counter: 'gem_advanced_box_count', adId: '4', wishLists: ['102'] },
  b70001: { content: 'hero', counter: 'hero_common_box_count', adId: '19', wishLists: ['105'] },
  b70002: { content: 'hero', counter: 'hero_advanced_box_count', adId: undefined, wishLists: ['106'] },
} as const satisfies Record<string, BoxKind>;

/** The treasure boxes, for client and server. */
export const boxKinds = kinds;

export type BoxId = keyof typeof kinds;
export type PityCounters = Record<(typeof kinds)[BoxId]['counter'], number>;

export const BOX_IDS = Object.keys(kinds) as BoxId[];

/** Every this many draws one is guaranteed. It is also the size of the large draw. */
export const TEN = 10;

export const isBoxId = (id: string): id is BoxId => Object.hasOwn(kinds, id);

/** As long as the player has no glyphs, gems of the same quality come in place of their cores. */
export function prizesFor<P extends Prize>(prizes: readonly P[], hasGlyphs: boolean): readonly P[] {
  const cores = prizes.find(({ content }) => content === 'cores');
  if (!cores || hasGlyphs) return prizes;
  const isStandIn = ({ content, quality }: P) => content === 'gem' && quality === cores.quality;
  return prizes
    .filter((prize) => prize !== cores)
    .map((prize) => (isStandIn(prize) ? { ...prize, weight: prize.weight + cores.weight } : prize));
}

/** The two chests of the shop have their own tables, sale records and draw command. */
export const isChest = (id: string): id is 'box1' | 'box2' => id === 'box1' || id === 'box2';
