import { type ColumnsOf, curve, table, text } from '#bundles/excel/table';
import { defenceOf, healthOf, lastWallSkinStar, wallSkins } from '#bundles/excel/world/wallSkins';

/** No battle casts a wall skin's skill, so each row tells what the skin itself adds and has no cast values. */
const wallSkinSkillTable = table(
  'WallSkinSkill',
  wallSkins.flatMap((skin) =>
    curve(1, lastWallSkinStar, (stars) => {
      const [health, defence] = [healthOf(skin, stars), defenceOf(skin, stars)];
      return {
        _id: `${skin.perk}_${stars}`,
        skillID: skin.perk,
        stars,
        skillDesc: text(
          `城墙血量+${health}\n使用时城墙防御+${defence}%`,
          `Wall health +${health}\nDefence +${defence}% while in use`,
        ),
        dmgType: 0,
        dmgVal: 0,
        specialEeffects: '',
        cd: 0,
        val1: 0,
        val2: 0,
        val3: 0,
      };
    }),
  ),
);

export default wallSkinSkillTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallSkinSkill: ColumnsOf<typeof wallSkinSkillTable>;
  }
}
