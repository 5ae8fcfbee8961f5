/*
 * Builds the catalogue of items as one flat list, once, when the module loads. Some groups are
 * written out by hand, while others are derived from the lists of skills, slots, gems, runes,
 * outfits and wall skills, so that a new entry there brings its items along. Every group goes
 * through the same small factory. The constants are evaluated from top to bottom, which is why
 * blueprints and scrolls have to be defined before the boxes that list their ids.
 */
import { type Text, text } from '#bundles/excel/table';
import wallSkins from '#bundles/excel/tables/castle/WallSkin';
import { equipmentId, slotNames, slots } from '#bundles/excel/things/gear';
import { gems } from '#bundles/excel/things/gems';
import { coreQualities, glyphCore } from '#bundles/excel/things/glyphs';
import { runes } from '#bundles/excel/things/runes';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { skins } from '#bundles/excel/things/skins';
import { skillName } from '#bundles/excel/world/skillNames';
import { cardOf, pieceOf, wallSkills } from '#bundles/excel/world/wallSkills';
import { experienceBook, UNIVERSAL_BASES, universalItem } from '#main/player/hero/heroLadder';
import { BoxOpens } from '#main/player/items/BoxOpens';
import { glyphSkills, skillIds } from '#main/player/skills/skillIds';

/** Item types, as used by the bag and the item screens. */
export const Kind = {
  Coin: 1,
  Exp: 2,
  Skin: 16,
  Rune: 17,
  WallSkillCard: 18,
  Stamina: 9,
  Diamond: 11,
  Prop: 32,
  Box: 35,
  Core: 666,
  Scroll: 8101,
  SecretScroll: 8121,
  Drawing: 8130,
} as const;

/**
 * An amount of one thing inside a box. The id alone doesn't tell what the thing is: `rtype` says
 * which kind of id it is.
 */
export interface Stack {
  /**
   * Its form depends on `rtype`. Gems are written as kind, slot and quality joined by underscores,
   * while plain items use the ids of this catalogue.
   */
  id: string;
  count: number;
  /** 0 item, 1 equipment, 2 gem, 4 package. */
  rtype?: number;
}

/**
 * An entry of the catalogue. The optional fields are left out unless they apply, so a missing flag
 * means no.
 */
export interface Item {
  /**
   * A string even where it looks like a number. Several ids differ only in their count of zeros,
   * such as 500000 and 5000000, so compare them whole.
   */
  id: string;
  name: Text;
  about: Text;
  /**
   * Usually a value of `Kind`, but scrolls and blueprints add an offset to theirs, so that each
   * has a kind of its own. To recognise those, test for a range and not for equality.
   */
  kind: number;
  /** 1 (white) to 7 (gold). */
  quality: number;
  /** Where the item can be obtained. */
  source?: Text;
  /**
   * How a box gives its content, as a value of `BoxOpens`: one entry at random, one that the
   * player picks, or all of them. Here it is set together with `content`, on every item of kind
   * Box.
   */
  opens?: number;
  /**
   * For random and chosen boxes these are the alternatives, for the others it is all that the box
   * holds.
   */
  content?: readonly Stack[];
  /** Not shown in the bag: currencies and display-only items. */
  hidden?: boolean;
  /**
   * Set on wall skins, runes, and outfits above quality 5. Lesser outfits carry an explicit false.
   */
  rare?: boolean;
  /**
   * Set on the pieces of wall skills, and not on their cards.
   */
  fragment?: boolean;
}

const { Coin, Exp, Stamina, Diamond, Prop, Box, Core, Skin, Rune, Scroll, SecretScroll, Drawing } = Kind;

/**
 * `more` is spread last, so it could also replace one of the fields before it. The groups below
 * use it just for optional fields.
 */
const item = (
  id: string,
  name: [cn: string, en: string],
  about: [cn: string, en: string],
  kind: number,
  quality: number,
  more: Partial<Item> = {},
): Item => ({ id, name: text(...name), about: text(...about), kind, quality, ...more });

/**
 * Shared by many entries. The factory copies its property into each item, so no item holds on to
 * this object.
 */
const hidden = { hidden: true };

/**
 * All of these are hidden from the bag. Diamonds, coins, experience and energy have kinds of their
 * own, while the currencies of guild and arena are plain props that can be told apart by id alone.
 */
const currencies = [
  item(
    '10001',
    ['钻石', 'Diamonds'],
    ['闪亮的硬通货，什么都买得到。', 'Buy almost anything.'],
    Diamond,
    5,
    hidden,
  ),
  item('10002', ['金币', 'Coins'], ['强化技能和装备都要用到。', 'Pay for spells and gear.'], Coin, 3, hidden),
  item('20001', ['经验', 'Experience'], ['积累经验，提升等级。', 'Raises your level.'], Exp, 3, hidden),
  item(
    '20002',
    ['体力', 'Energy'],
    ['进入关卡需要体力，会随时间恢复。', 'Spent on every stage. Comes back with time.'],
    Stamina,
    3,
    hidden,
  ),
  item('GExp', ['协会经验', 'Guild Experience'], ['让协会升级。', 'Levels up the guild.'], Prop, 4, hidden),
  item(
    'GCoin',
    ['协会金币', 'Guild Coins'],
    ['在协会商店使用。', 'Spent in the guild shop.'],
    Prop,
    4,
    hidden,
  ),
  item(
    'GActivity',
    ['协会活跃', 'Guild Activity'],
    ['完成协会任务获得。', 'Earned with guild tasks.'],
    Prop,
    4,
    hidden,
  ),
  item(
    'jjcCoin',
    ['竞技币', 'Arena Coins'],
    ['在竞技商店使用。', 'Spent in the arena shop.'],
    Prop,
    4,
    hidden,
  ),
];

/**
 * Unlike the currencies, these do show in the bag. All are props except the secret scroll, which
 * has its own kind.
 */
const materials = [
  item(
    '60001',
    ['洗练石', 'Refining Stone'],
    ['把宝石洗成同部位的另一种。', 'Turns a gem into another one for the same slot.'],
    Prop,
    4,
  ),
  item(
    'EqptShard',
    ['装备碎片', 'Gear Shard'],
    [
      '分解装备获得，用于装备升品和洗练。',
      'From dismantled gear. Raises the quality of other gear and refines it.',
    ],
    Prop,
    4,
  ),
  item('wallup', ['城墙石', 'Wall Stone'], ['用来加固城墙。', 'Levels up the wall.'], Prop, 3),
  item(
    'wallskillup',
    ['城墙符文', 'Wall Rune'],
    ['城墙和城墙皮肤升星时使用。', 'Adds stars to the wall and its skins.'],
    Prop,
    5,
  ),
  item(
    '200001',
    ['秘卷', 'Secret Scroll'],
    ['记载着失传的秘术。', 'Holds a spell that was lost for ages.'],
    SecretScroll,
    5,
  ),
  item('FZSP1', ['法阵碎片', 'Circle Shard'], ['提升符文法阵的等级。', 'Levels up your circle.'], Prop, 4),
  item(
    'FZTP1',
    ['法阵核心', 'Circle Core'],
    ['让符文法阵突破。', 'Raises the level limit of your circle.'],
    Prop,
    5,
  ),
  item(
    'SkillChestKey',
    ['宝箱钥匙', 'Chest Key'],
    ['在战斗中刷新宝箱里的卡牌。', 'Refreshes the cards of a chest in battle.'],
    Prop,
    4,
  ),
  item('RaidTicket1', ['组队券', 'Raid Ticket'], ['发起联合守卫需要。', 'Opens a team raid.'], Prop, 4),
  item('jjcticket', ['竞技券', 'Arena Ticket'], ['挑战其他玩家需要。', 'For a duel in the arena.'], Prop, 4),
];

/** Keys of the shop's treasure boxes, and event currencies. */
const keys = [
  item('Gbox1', ['宝石钥匙', 'Gem Key'], ['开启普通宝石宝箱。', 'Opens a common gem chest.'], Prop, 4),
  item(
    'Gbox2',
    ['璀璨宝石钥匙', 'Radiant Gem Key'],
    ['开启璀璨宝石宝箱。', 'Opens a radiant gem chest.'],
    Prop,
    5,
  ),
  item('Ebox1', ['装备钥匙', 'Gear Key'], ['开启普通装备宝箱。', 'Opens a common gear chest.'], Prop, 4),
  item(
    'Ebox2',
    ['璀璨装备钥匙', 'Radiant Gear Key'],
    ['开启璀璨装备宝箱。', 'Opens a radiant gear chest.'],
    Prop,
    5,
  ),
  item('Hbox1', ['英雄招募令', 'Hero Call'], ['招募一位英雄。', 'Calls a hero.'], Prop, 4),
  item(
    'Hbox2',
    ['高级招募令', 'Great Hero Call'],
    ['招募一位更强的英雄。', 'Calls a stronger hero.'],
    Prop,
    5,
  ),
  item(
    'Event_SR_draw',
    ['研究券', 'Research Ticket'],
    ['转动技能研究的星盘。', 'One spin of the Spell Research wheel.'],
    Prop,
    4,
  ),
  item(
    'afmask',
    ['小丑面具', 'Jester Mask'],
    ['在暗月马戏团翻开一张牌。', 'Turns over a card at the Darkmoon Faire.'],
    Prop,
    4,
  ),
  item(
    'MagicWand',
    ['魔术棒', 'Magic Wand'],
    ['暗月马戏团商店的货币。', 'Spent in the Darkmoon shop.'],
    Prop,
    4,
  ),
  item(
    'xingyun_1',
    ['幸运钥匙', 'Lucky Key'],
    ['在幸运宝藏中抽奖。', 'One draw at the Lucky Treasure.'],
    Prop,
    4,
  ),
  item(
    'crystal',
    ['幸运水晶', 'Lucky Crystal'],
    ['在幸运宝藏的兑换商店使用。', 'Spent in the Lucky Treasure shop.'],
    Prop,
    6,
  ),
  item(
    'wishtree',
    ['许愿券', 'Wish Ticket'],
    ['在许愿树下许一个愿。', 'One wish at the Wishing Tree.'],
    Prop,
    4,
  ),
  item(
    '666666',
    ['代金券', 'Gift Card'],
    ['可购买商城中的任何礼包。', 'Pays for packs, cards and passes.'],
    Prop,
    5,
  ),
  item(
    'Star_Diamond',
    ['星钻', 'Star Diamond'],
    ['活动的积分，在兑换商店使用。', 'Earned in events. Spent in the exchange shop.'],
    Prop,
    5,
  ),
];

/** Display-only items that represent points or a bundle of items in rewards. */
const signs = [
  item(
    'weeklygift',
    ['每周礼包', 'Weekly Pack'],
    ['内含5个卷轴、5张图纸和5000金币。', 'Holds 5 scrolls, 5 blueprints and 5,000 coins.'],
    Prop,
    4,
    hidden,
  ),
  item(
    'SkinBox2',
    ['皮肤自选', 'Outfit of Choice'],
    ['任选一款皮肤。', 'An outfit of your choice.'],
    Prop,
    6,
    hidden,
  ),
  item(
    'DailyActivity',
    ['日活跃度', 'Daily Points'],
    ['完成日常任务获得。', 'Earned with daily tasks.'],
    Prop,
    3,
    hidden,
  ),
  item(
    'WeeklyActivity',
    ['周活跃度', 'Weekly Points'],
    ['完成周常任务获得。', 'Earned with weekly tasks.'],
    Prop,
    4,
    hidden,
  ),
];

/** Display-only items that name the shop's chests. */
const chests = (
  [
    ['box1', '普通宝石宝箱', 'Common Gem Chest'],
    ['box2', '璀璨宝石宝箱', 'Radiant Gem Chest'],
    ['b30001', '普通装备宝箱', 'Common Gear Chest'],
    ['b30002', '璀璨装备宝箱', 'Radiant Gear Chest'],
    ['b50001', '普通宝石宝箱', 'Common Gem Chest'],
    ['b50002', '璀璨宝石宝箱', 'Radiant Gem Chest'],
    ['b70001', '普通英雄宝箱', 'Common Hero Chest'],
    ['b70002', '璀璨英雄宝箱', 'Radiant Hero Chest'],
  ] as const
).map(([id, cn, en], i) =>
  item(id, [cn, en], ['在商城中开启。', 'Opened in the shop.'], Prop, i % 2 ? 5 : 3, hidden),
);

/**
 * The place of a skill in `skillIds` fixes both numbers: the first scroll gets id 90001 and kind
 * 8101, the second 90002 and 8102. Putting a skill in the middle would shift the ids of all
 * scrolls after it. Kinds have room for 20 skills, since the next one would get 8121, the kind of
 * the secret scroll.
 */
const scrolls = skillIds.map((skill, i) => {
  const { cn, en } = skillName(skill);
  return item(
    scrollOf(skill),
    [`${cn}卷轴`, `Scroll of ${en}`],
    [`提升${cn}的等级。`, `Levels up ${en}.`],
    Scroll + i,
    4,
  );
});

/**
 * Id and kind both follow the slot number: slot 3 would give 40003 and kind 8133. Id 40000 belongs
 * to the box with a random blueprint, so no slot may be numbered 0.
 */
const drawings = slots.map((slot) => {
  // Each slot needs an entry in `slotNames`. Without one, taking it apart throws while the module
  // loads.
  const { cn, en } = slotNames[slot]!;
  return item(
    String(40000 + slot),
    [`${cn}图纸`, `${en} Blueprint`],
    [`强化${cn}部位。`, `Enhances your ${en.toLowerCase()}.`],
    Drawing + slot,
    3,
  );
});

/** Gems of one quality, a few kinds for every slot. */
const gemsOf = (quality: number): Stack[] =>
  slots.flatMap((slot) =>
    gems
      .filter(({ fits, values }) => fits.includes(slot) && values[quality - 1] !== undefined)
      .slice(0, 6)
      .map(({ id }) => ({ id: `${id}_${slot}_${quality}`, count: 1, rtype: 2 })),
  );

/**
 * The quality does two jobs: it grades the box and selects its gems. The box 500000 has quality 4,
 * so it holds gems whose fourth value is defined, up to six kinds for each slot, with ids that end
 * in _4. A kind that fits several slots can appear once for each of them.
 */
const gemBoxes = (
  [
    ['50000', 1, '随机宝石', 'Random Gem'],
    ['500000', 4, '随机史诗宝石', 'Random Epic Gem'],
    ['5000000', 5, '随机传说宝石', 'Random Legendary Gem'],
    ['50000000', 6, '随机绝世宝石', 'Random Unparalleled Gem'],
    ['5000000000', 7, '随机神话宝石', 'Random Mythical Gem'],
  ] as const
).map(([id, quality, cn, en]) =>
  item(id, [cn, en], ['打开后随机获得一颗宝石。', 'Holds one random gem.'], Box, quality, {
    opens: BoxOpens.random,
    content: gemsOf(quality),
  }),
);

/** Equipment of one quality for every slot. */
const gearBoxes = (
  [
    ['EquipBox3', 3, '随机精良装备', 'Random Superior Gear'],
    ['EquipBox4', 4, '随机史诗装备', 'Random Epic Gear'],
    ['EquipBox5', 5, '随机传说装备', 'Random Legendary Gear'],
    ['EquipBox6', 6, '随机绝世装备', 'Random Unparalleled Gear'],
  ] as const
).map(([id, quality, cn, en]) =>
  item(id, [cn, en], ['打开后随机获得一件装备。', 'Holds one random piece of gear.'], Box, quality, {
    opens: BoxOpens.random,
    content: slots.map((slot) => ({ id: String(equipmentId(2, quality, slot)), count: 1, rtype: 1 })),
  }),
);

/**
 * Gives every id the same count. It sets no `rtype`, so use it for plain items and not for gems or
 * gear.
 */
const each = (ids: readonly string[], count = 1): Stack[] => ids.map((id) => ({ id, count }));

/**
 * The amounts are written twice, as a count in the content and as words in the description. Change
 * both together: the box of chosen blueprints promises ten and lists each blueprint with a count
 * of 10. The supply box differs from the others, since its one entry names a package and not an
 * item.
 */
const boxes = [
  item(
    '40000',
    ['随机图纸', 'Random Blueprint'],
    ['打开后随机获得一张图纸。', 'Holds one random blueprint.'],
    Box,
    3,
    {
      opens: BoxOpens.random,
      content: each(drawings.map(({ id }) => id)),
    },
  ),
  item(
    '90000',
    ['随机卷轴', 'Random Scroll'],
    ['打开后随机获得一张技能卷轴。', 'Holds one random scroll.'],
    Box,
    4,
    {
      opens: BoxOpens.random,
      content: each(scrolls.map(({ id }) => id)),
    },
  ),
  item(
    'DrawingChoice',
    ['图纸自选箱', 'Blueprints of Choice'],
    ['任选一种图纸，获得10张。', 'Ten blueprints of one kind.'],
    Box,
    4,
    {
      opens: BoxOpens.chosen,
      content: each(
        drawings.map(({ id }) => id),
        10,
      ),
    },
  ),
  item(
    'ScrollChoice',
    ['卷轴自选箱', 'Scrolls of Choice'],
    ['任选一种卷轴，获得10张。', 'Ten scrolls of one kind.'],
    Box,
    5,
    {
      opens: BoxOpens.chosen,
      content: each(
        scrolls.map(({ id }) => id),
        10,
      ),
    },
  ),
  item(
    'RuneChoice',
    ['符文自选箱', 'Runes of Choice'],
    ['任选一种符文，获得5份。', 'Five copies of one rune.'],
    Box,
    6,
    {
      opens: BoxOpens.chosen,
      content: each(
        runes.map(({ id }) => id),
        5,
      ),
    },
  ),
  item(
    'CoreChoice',
    ['核心自选箱', 'Cores of Choice'],
    ['任选一种雕纹的史诗核心，获得5颗。', 'Five epic cores of one glyph.'],
    Box,
    4,
    {
      opens: BoxOpens.chosen,
      content: each(
        glyphSkills.map((_, i) => glyphCore(i + 1, 4)),
        5,
      ),
    },
  ),
  item(
    '60002',
    ['洗练石袋', 'Bag of Refining Stones'],
    ['内含3颗洗练石。', 'Holds three refining stones.'],
    Box,
    5,
    {
      opens: BoxOpens.all,
      content: each(['60001'], 3),
    },
  ),
  item(
    'SupplyBox',
    ['补给箱', 'Supply Box'],
    ['打开后获得全部物资。', 'Holds a bit of everything.'],
    Box,
    4,
    {
      opens: BoxOpens.all,
      content: [{ id: 'supply', count: 1, rtype: 4 }],
    },
  ),
];

/**
 * Each wall skill yields two neighbouring items of the same quality, first its card and then its
 * piece. Their ids come from `cardOf` and `pieceOf`, so that they stay in step with the code that
 * handles wall skills.
 */
const wallItems = wallSkills.flatMap(({ id, name: { cn, en }, quality }) => [
  item(cardOf(id), [cn, en], [`城墙技能：${cn}。`, `The wall skill ${en}.`], Kind.WallSkillCard, quality),
  item(
    pieceOf(id),
    [`${cn}碎片`, `${en} Piece`],
    [`激活和升级${cn}。`, `Unlocks and levels up ${en}.`],
    Prop,
    quality,
    {
      fragment: true,
    },
  ),
]);

/**
 * Reads the table of wall skins directly, so its cells are converted here: the id to a string and
 * the quality to a number.
 */
const wallSkinItems = wallSkins.rows.map(({ wallItem, name, quality }) => {
  // The cast is for the compiler only. Nothing tests at run time that the cell holds both
  // languages.
  const { cn, en } = name as Text;
  return item(
    String(wallItem),
    [cn, en],
    ['解锁城墙皮肤。', 'Unlocks a skin for the wall.'],
    Prop,
    Number(quality),
    { rare: true },
  );
});

/**
 * The item takes the id of the outfit itself, so owning copies and activating the outfit refer to
 * the same key. Outfit sk1003 has quality 6 and is rare, sk1001 has 5 and is not.
 */
const skinItems = skins.map(({ id, name: { cn, en }, quality }) =>
  item(
    id,
    [cn, en],
    ['集齐60份可激活或升星。', '60 of these unlock the outfit or add a star.'],
    Skin,
    quality,
    { rare: quality > 5 },
  ),
);

/**
 * Runes have no quality of their own, so all their items get 6 and count as rare.
 */
const runeItems = runes.map(({ id, name: { cn, en } }) =>
  item(id, [cn, en], ['集齐60份可激活或升星。', '60 of these activate the rune or add a star.'], Rune, 6, {
    rare: true,
  }),
);

/** Each glyph is upgraded with its own cores. */
const glyphItems = glyphSkills.flatMap((skill, i) =>
  coreQualities.map((quality) => {
    // A glyph is numbered by its place in `glyphSkills`, counted from 1. The box of chosen cores
    // numbers them the same way, and the two have to agree, or the box would hand out cores of
    // another glyph.
    const { cn, en } = skillName(skill);
    return item(
      glyphCore(i + 1, quality),
      [`${cn}核心`, `${en} Core`],
      [`解锁和升级${cn}雕纹。`, `Unlocks and levels up the ${en} glyph.`],
      Core,
      quality,
    );
  }),
);

/**
 * The order carries meaning: the position plus 1 is the hero type that goes into the item ids.
 * Archers are 1, assassins 2, priests 3 and warriors 4, so swapping two rows would swap the names
 * of their items.
 */
const heroTypeNames = [
  ['弓手', 'Archer'],
  ['刺客', 'Assassin'],
  ['牧师', 'Priest'],
  ['战士', 'Warrior'],
];

/**
 * For each hero type there is one primer, then one spirit for each entry of `UNIVERSAL_BASES`. The
 * base is used twice, as a part of the id and as the quality of the spirit.
 */
const heroItems = heroTypeNames.flatMap(([cn, en], i) => [
  item(
    experienceBook(i + 1),
    [`${cn}经验书`, `${en}'s Primer`],
    [`提升${cn}的等级。`, 'Levels up a hero.'],
    Prop,
    3,
    hidden,
  ),
  ...UNIVERSAL_BASES.map((base) =>
    item(
      universalItem(base, i + 1),
      [`${cn}之魂`, `${en}'s Spirit`],
      [`突破时代替一位${cn}。`, 'Stands in for a hero in a breakthrough.'],
      Prop,
      base,
      hidden,
    ),
  ),
]);

/**
 * Groups appear in this order for whoever walks the list. A new id written by hand must stay clear
 * of the derived ones, such as those from 40000 plus a slot or from 90001 upwards.
 */
export const items: readonly Item[] = [
  ...currencies,
  ...materials,
  ...drawings,
  ...scrolls,
  ...boxes,
  ...gemBoxes,
  ...gearBoxes,
  ...keys,
  ...signs,
  ...chests,
  ...wallItems,
  ...wallSkinItems,
  ...skinItems,
  ...runeItems,
  ...glyphItems,
  ...heroItems,
];
