/*
 * Lists the outfits of the hero. A small factory derives the id from a number and the image from a
 * short figure name, and it pairs up the texts. The catalogue of items then makes one item for
 * each outfit under the same id.
 */
import { type Text, text } from '#bundles/excel/table';

/** An outfit of the hero. Its id is also the item whose copies activate it. */
export interface Skin {
  /**
   * The letters sk followed by 1000 plus the outfit's number, which starts at 0: sk1000 is the Old
   * Mage and sk1012 the Tank Driver.
   */
  id: string;
  /** The figure that is drawn. */
  image: string;
  name: Text;
  about: Text;
  /**
   * From 3 to 6 in this list. The item of an outfit above 5 is marked as rare.
   */
  quality: number;
  /** Skill that a player can use in battle once the outfit is activated. Outfits share skills. */
  skill?: string;
}

/**
 * Without a skill the field is still present, but undefined, so test its value and not whether the
 * key exists.
 */
const skin = (
  n: number,
  image: string,
  [cn, en]: [string, string],
  about: [string, string],
  quality: number,
  skill?: string,
): Skin => ({
  id: `sk${1000 + n}`,
  image: `sk_${image}`,
  name: text(cn, en),
  about: text(...about),
  quality,
  skill,
});

/**
 * The Old Mage alone has no skill. The other twelve share four skills, three outfits to each, so a
 * skill doesn't identify its outfit.
 */
export const skins: readonly Skin[] = [
  skin(
    0,
    'default',
    ['老法师', 'Old Mage'],
    ['穿了几十年的旧袍子。', 'A robe that has seen some winters.'],
    3,
  ),
  skin(
    1,
    'baihu',
    ['白虎使', 'White Tiger'],
    ['虎啸一声，百兽低头。', 'One roar and the field falls silent.'],
    5,
    '1001',
  ),
  skin(
    2,
    'bingnv',
    ['冰霜女巫', 'Frost Witch'],
    ['她走过的地方都会下雪。', 'Snow falls wherever she goes.'],
    5,
    '1002',
  ),
  skin(
    3,
    'fenghuang',
    ['凤凰祭司', 'Phoenix Priest'],
    ['每一次落败都只是新的开始。', 'Every fall is a new beginning.'],
    6,
    '1004',
  ),
  skin(
    4,
    'fuchouzhihun',
    ['复仇之魂', 'Vengeful Soul'],
    ['他记得每一张脸。', 'He remembers every face.'],
    6,
    '1003',
  ),
  skin(5, 'hounv', ['森林猴女', 'Monkey Girl'], ['从不走正门。', 'Never uses the door.'], 5, '1001'),
  skin(6, 'jiansheng', ['剑圣', 'Sword Saint'], ['一剑足矣。', 'One stroke is enough.'], 6, '1003'),
  skin(
    7,
    'lanmao',
    ['蓝猫法师', 'Blue Cat'],
    ['九条命，用掉了两条。', 'Nine lives, two of them used.'],
    5,
    '1002',
  ),
  skin(
    8,
    'zhousi',
    ['宙斯', 'Thunder Father'],
    ['天气由他说了算。', 'The weather asks him first.'],
    6,
    '1004',
  ),
  skin(9, 'huoqiu', ['烈焰之心', 'Heart of Flame'], ['小心烫手。', 'Handle with care.'], 4, '1004'),
  skin(
    10,
    'jufeng',
    ['飓风之眼', 'Hurricane Eye'],
    ['风暴中心最安静。', 'It is calm in the middle.'],
    4,
    '1002',
  ),
  skin(11, 'jiguang', ['激光核心', 'Laser Core'], ['直来直去。', 'Straight to the point.'], 4, '1001'),
  skin(
    12,
    'tangk',
    ['战车法师', 'Tank Driver'],
    ['谁说法师不能开车？', "Who says mages can't drive?"],
    4,
    '1003',
  ),
];
