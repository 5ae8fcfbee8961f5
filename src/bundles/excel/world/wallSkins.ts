import { type Text, text } from '#bundles/excel/table';

export const lastWallSkinStar = 5;

/** A look of the wall. Owning it adds health; wearing it also adds defence. It casts nothing. */
export interface WallSkin {
  id: string;
  name: Text;
  quality: number;
  /** Its row in "WallSkinSkill", which describes what it adds at each star. */
  perk: string;
  perkName: Text;
}

const skins: readonly [name: Text, quality: number, perkName: Text][] = [
  [text('奥术之墙', 'Arcane Wall'), 4, text('符文护壁', 'Warding Runes')],
  [text('钢铁之墙', 'Iron Wall'), 4, text('铁甲', 'Iron Plating')],
  [text('寒冰之墙', 'Ice Wall'), 5, text('坚冰', 'Packed Ice')],
  [text('雷霆之墙', 'Thunder Wall'), 5, text('雷锻石', 'Storm-forged Stone')],
  [text('爆炎之墙', 'Blazing Wall'), 6, text('熔岩砖', 'Fired Bricks')],
  [text('风暴之墙', 'Storm Wall'), 6, text('风障', 'Windbreak')],
];

export const wallSkins: readonly WallSkin[] = skins.map(([name, quality, perkName], i) => ({
  id: `wallskin${i + 1}`,
  name,
  quality,
  perk: `wss${1001 + i}`,
  perkName,
}));

/** The table's first row is the look of a wall that wears no skin. It adds nothing, and nobody owns it. */
export const plainWall = { id: 'wallskin0', name: text('石墙', 'Stone Wall'), quality: 1 };

export const healthOf = ({ quality }: WallSkin, star: number): number => 200 * (quality - 3) * star;

/** In percent. */
export const defenceOf = ({ quality }: WallSkin, star: number): number => (quality - 2) * star;
