/*
 * Lists twelve heroes, three of each type, and derives type and quality from the id and the
 * special flag. The type is stored nowhere else in the list, so a hero given an id from another
 * range changes type.
 */
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';

/** Archers, assassins, priests and warriors. An S hero is the best of its kind. */
const heroes: readonly [id: number, name: Text, about: Text, special?: boolean][] = [
  [71001, text('艾琳', 'Eileen'), text('村里射得最准的姑娘。', 'The best shot in the village.')],
  [71002, text('罗宾', 'Robin'), text('从不浪费一支箭。', 'Never wastes an arrow.')],
  [71101, text('月影', 'Moonshade'), text('月光就是她的弓弦。', 'Her bowstring is a moonbeam.'), true],
  [72001, text('影牙', 'Shadowfang'), text('你不会听见他的脚步。', 'You will not hear him coming.')],
  [72002, text('夜枭', 'Nightowl'), text('白天睡觉，晚上干活。', 'Sleeps by day, works by night.')],
  [72101, text('无面', 'Faceless'), text('没有人见过他两次。', 'No one has met him twice.'), true],
  [73001, text('露娜', 'Luna'), text('她的祈祷总有回音。', 'Her prayers are answered.')],
  [73002, text('圣光', 'Lightbearer'), text('在黑暗里最有用。', 'At his best in the dark.')],
  [73101, text('大主教', 'Archbishop'), text('唤醒过一整支军队。', 'Once woke a whole army.'), true],
  [74001, text('铁锤', 'Ironhammer'), text('问题都可以敲平。', "There is no bump he can't flatten.")],
  [74002, text('石盾', 'Stoneshield'), text('站着，就是他的本事。', 'Standing is his art.')],
  [74101, text('龙骑士', 'Dragonknight'), text('他的坐骑在休假。', 'His mount is on leave.'), true],
];

/**
 * The thousands of the id give the type: 71101 becomes 71 - 70 = 1, an archer, and 74002 becomes
 * 4, a warrior. An S hero has quality 5 instead of 3, and the others leave heroSpecial undefined
 * rather than 0. The ids in HeroSkill begin with these type numbers.
 */
const heroTable = table(
  'Hero',
  heroes.map(([_id, name, desc, special]) => ({
    _id,
    name,
    desc,
    type: Math.floor(_id / 1000) - 70,
    quality: special ? 5 : 3,
    heroSpecial: special ? 1 : undefined,
  })),
);

export default heroTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Hero: ColumnsOf<typeof heroTable>;
  }
}
