/*
 * Creates one row per skin and star, with the values of the skin's cast resolved for that star by
 * atStar.
 */
import { type ColumnsOf, curve, table, text } from '#bundles/excel/table';
import { atStar, defenceOf, healthOf, lastWallSkinStar, wallSkins } from '#bundles/excel/world/wallSkins';

const wallSkinSkillTable = table(
  'WallSkinSkill',
  wallSkins.flatMap((skin) =>
    curve(1, lastWallSkinStar, (stars) => {
      // Strength and seconds are optional in a cast; the zero pairs make sure atStar gets a pair
      // for them too.
      const { about, debuff, damage, cooldown, count, strength = [0, 0], seconds = [0, 0] } = skin.cast;
      // The WallSkin table takes its hp and val columns from the same two functions, so the
      // numbers in the description match it.
      const [health, defence] = [healthOf(skin, stars), defenceOf(skin, stars)];
      // about takes strength first and count second, while the columns below hold count in val1
      // and strength in val2.
      const { cn, en } = about(atStar(strength, stars), atStar(count, stars));
      return {
        _id: `${skin.skill}_${stars}`,
        skillID: skin.skill,
        stars,
        skillDesc: text(
          `${cn}\n城墙血量+${health}，使用时防御+${defence}%`,
          `${en}\nHealth +${health}. In use: defense +${defence}%`,
        ),
        dmgType: 0,
        dmgVal: atStar(damage, stars),
        specialEeffects: String(debuff),
        cd: atStar(cooldown, stars),
        val1: atStar(count, stars),
        val2: atStar(strength, stars),
        val3: atStar(seconds, stars),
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
