/*
 * Builds the roster of monsters from a few tables written by hand. Commoners are the base: called
 * helpers, elites and warded variants are copies of them with changed fields, and whatever rises
 * again gets a twin made from those. Bosses come from their own table and receive shared traits on
 * top. All of it runs once at load, from top to bottom, so each step may use only what stands
 * above it. Derived ids follow from simple sums, which lets other modules work out the id of a
 * variant without searching for it.
 */
import { curve, type Text, text } from '#bundles/excel/table';
import { castOf, chapterOf, chapters } from '#bundles/excel/world/campaign';
import type { EmEnemyDebuff } from '#main/tables/monsters/EmEnemyDebuff';
import { MonsterType } from '#main/tables/monsters/MonsterType';

/** The fighting style that the monster guide shows. */
export const Style = { Fly: 1, Remote: 2, Tank: 3, Fast: 4, Normal: 5 } as const;

/** A monster affix and its parameters. Percentages are fractions of 1; times are in seconds. */
export interface Affix {
  /**
   * Selects the ability, and with it the meaning of the other fields. The same field can be a
   * limit for one ability and an amount for another, so copy an existing entry of the same id when
   * adding one.
   */
  id: EmEnemyDebuff;
  ballistic_type?: number;
  /**
   * How many monsters a split leaves behind: 2 for the Water Elemental, 4 for the Lord of the
   * Deep.
   */
  count?: number;
  /**
   * The id of the debuff that the affix is about, as in those that make a monster immune to one.
   */
  debuff?: number;
  /**
   * A share of full health whose role depends on the ability. For the storm of a boss, 0.5 is the
   * health at which it begins, but for the Bone Lord it is the health with which it rises again.
   */
  hp?: number;
  hp1?: number;
  hp2?: number;
  /**
   * The id of the monster that is called or left behind. It has to be in the roster, so a new
   * helper needs an entry of its own first.
   */
  monster?: number;
  number?: number;
  range?: number;
  rate?: number;
  /**
   * The school of magic that the affix is about. Going by the descriptions here, 1 is arcane, 2
   * fire, 4 lightning, 5 wind and 6 physical.
   */
  series?: number;
  /**
   * One skill id, or a list when several are affected alike: the Night Witch absorbs two kinds of
   * shots, while the Venomstripe slips out of one spell.
   */
  skill?: string | readonly string[];
  speed?: number;
  time?: number;
  time1?: number;
  time2?: number;
  /**
   * An amount whose unit depends on the ability. With id 2009 it counts the hits that a shield
   * blocks, with 2010 the strikes of one attack, and with 2012 it is the share of harm taken off,
   * so 0.5 halves it.
   */
  value?: number;
}

/** A monster definition. Its look on every map and its combat stats are derived from it. */
export interface Monster {
  /**
   * Must be unique in the roster. Common kinds use 101 to 120, bosses 201 to 214, elites 215 to
   * 234, helpers 220 plus their kind, warded variants a thousand for each chapter plus their kind,
   * and twins 500 more than what they copy.
   */
  id: number;
  /**
   * Derived monsters keep the image of their kind, so an image doesn't identify a monster.
   */
  image: string;
  name: Text;
  /** Flavour text. */
  lore: Text;
  /** Description of its ability. */
  skill: Text;
  /**
   * A value of `MonsterType`. The tables of commoners and rulers leave it out, and it is added
   * when they are turned into monsters.
   */
  rank: number;
  /**
   * One of the values of `Style`.
   */
  style: number;
  /**
   * Base health, from which variants are reckoned: elites multiply it, helpers double it and
   * warded ones halve it.
   */
  hp: number;
  /** How much harder a crowd of it is to stop than its health tells, measured in battles. */
  threat?: number;
  attack: number;
  /** Seconds between attacks. */
  every?: number;
  /**
   * How fast it comes down towards the wall: `fighting` passes it on as the vertical speed.
   */
  speed: number;
  /** Walks diagonally. */
  slant?: boolean;
  /** Attack range of a ranged monster. */
  reach?: number;
  /**
   * Counts as 0 when left out, like `defense` and `reach`.
   */
  evasion?: number;
  defense?: number;
  /**
   * Scale of the figure, 1 when left out. Elites multiply it by 1.15, so an Elder Giant ends up at
   * 1.2 × 1.15 = 1.38.
   */
  size?: number;
  deadAnim?: number;
  /**
   * Variants keep the affixes of their kind in front and add their own behind. Nothing merges two
   * entries with the same id: a monster that already has a shield and receives another carries
   * both.
   */
  affixes?: readonly Affix[];
  /** Its share of a wave, whose monsters all have to fall for the next hand of cards: 1 unless it comes on top. */
  exp?: number;
  /** A variant, or only spawned by others, so the monster guide and the other modes omit it. */
  hidden?: boolean;
}

const { Fly, Remote, Tank, Fast, Normal } = Style;

/**
 * Other code recognises monsters without a power by comparing with this very object. Use the
 * constant for them, since a new text with the same words would not be equal.
 */
const NO_POWER = text('没有特殊能力。', 'Has no special power.');

/**
 * Shared by the witch that calls the bat and by the entry that defines it, so that the two can't
 * drift apart.
 */
const CALLED_BAT = 302;

/**
 * Ids 101 to 120 are the kinds that chapters and captains refer to. The last two entries are
 * hidden: droplets exist only through a split and count for nothing towards the next hand of
 * cards, while the Goblin Raider sets no `exp` and so counts in full.
 */
const commoners: readonly Omit<Monster, 'rank'>[] = [
  {
    id: 101,
    image: 'm_shambling-zombie',
    name: text('腐尸', 'Zombie'),
    lore: text('从旧战场爬出的士兵，忘了自己早已倒下。', 'A soldier who fell in an old war and forgot.'),
    skill: text('残血时停下脚步，恢复血量。', 'Stops to mend itself when badly hurt.'),
    style: Normal,
    hp: 95,
    threat: 0.9,
    attack: 22,
    speed: 60,
    affixes: [{ id: 2002, hp1: 0.4, hp2: 0.5, time1: 3, time2: 1 }],
  },
  {
    id: 102,
    image: 'm_slime',
    name: text('水元素', 'Water Elemental'),
    lore: text('涨潮时上岸，退潮时忘了回家。', 'Came ashore with the tide and missed the way back.'),
    skill: text('死亡后分裂成两个小水团。', 'Splits into two droplets when it dies.'),
    style: Normal,
    hp: 90,
    threat: 1.2,
    attack: 18,
    speed: 70,
    affixes: [{ id: 2001, count: 2, monster: 301 }],
  },
  {
    id: 103,
    image: 'm_rock-golem',
    name: text('山岭巨人', 'Mountain Giant'),
    lore: text('一步一个坑，村里的路都是它踩出来的。', 'Every road in the valley began as its footprints.'),
    skill: text('皮糙肉厚，不会被击退。', 'Thick-skinned and never knocked back.'),
    style: Tank,
    hp: 260,
    threat: 1,
    attack: 45,
    every: 3,
    speed: 42,
    defense: 10,
    size: 1.2,
    deadAnim: 2,
    affixes: [{ id: 2006, debuff: 402 }],
  },
  {
    id: 104,
    image: 'm_boar',
    name: text('冲锋野猪', 'Charging Boar'),
    lore: text('它不是愤怒，只是刹不住。', "It isn't angry. It just can't stop."),
    skill: text('登场时加速冲锋。', 'Charges at full speed when it appears.'),
    style: Fast,
    hp: 60,
    attack: 16,
    speed: 85,
    affixes: [{ id: 3004, speed: 0.6, time: 3 }],
  },
  {
    id: 105,
    image: 'm_werewolf',
    name: text('豺狼人', 'Gnoll'),
    lore: text('成群出没，从不单挑。', 'Never seen alone, never fights fair.'),
    skill: text('每次出手连续攻击两下。', 'Strikes twice each time it attacks.'),
    style: Normal,
    hp: 130,
    threat: 1.1,
    attack: 20,
    speed: 78,
    affixes: [{ id: 2010, value: 2 }],
  },
  {
    id: 106,
    image: 'm_goblin',
    name: text('哥布林', 'Goblin'),
    lore: text('听说城里有宝箱，就带着全家来了。', 'Heard of treasure in town and brought the family.'),
    skill: NO_POWER,
    style: Normal,
    hp: 50,
    attack: 12,
    speed: 66,
  },
  {
    id: 107,
    image: 'm_skeleton',
    name: text('骷髅兵', 'Skeleton'),
    lore: text('散架了？捡起来还能用。', 'Fell apart? Nothing a little patience can’t fix.'),
    skill: text('第一次被击倒后会重新站起来。', 'Rises again the first time it falls.'),
    style: Normal,
    hp: 52,
    attack: 15,
    speed: 62,
    affixes: [{ id: 3002, value: 1, hp: 0.4 }],
  },
  {
    id: 108,
    image: 'm_bat',
    name: text('嗜血蝙蝠', 'Blood Bat'),
    lore: text('白天倒挂在城门上，晚上再来敲门。', 'Sleeps under the gate by day, knocks on it by night.'),
    skill: text('飞行，地面技能打不到它。', 'Flies over spells that run along the ground.'),
    style: Fly,
    hp: 55,
    attack: 14,
    speed: 88,
  },
  {
    id: 109,
    image: 'm_spider-alt',
    name: text('织网蛛', 'Webspinner'),
    lore: text('八条腿，从不走直线。', 'Eight legs and not one straight step.'),
    skill: text('斜向爬行，有时闪开攻击。', 'Scuttles sideways and dodges now and then.'),
    style: Fast,
    hp: 75,
    attack: 15,
    speed: 92,
    slant: true,
    evasion: 15,
  },
  {
    id: 110,
    image: 'm_imp',
    name: text('小恶魔', 'Imp'),
    lore: text('火球扔得不准，胜在数量多。', 'A poor shot with an endless supply.'),
    skill: text('在远处向城墙投掷火球。', 'Hurls fireballs at the wall from afar.'),
    style: Remote,
    hp: 58,
    threat: 1.1,
    attack: 14,
    every: 3,
    speed: 64,
    reach: 480,
  },
  {
    id: 111,
    image: 'm_orc-head',
    name: text('兽人盾卫', 'Orc Shieldbearer'),
    lore: text('盾牌是从上一座城的城门上拆的。', 'The shield was the last town’s gate.'),
    skill: text('护盾能挡下两次攻击。', 'Its shield blocks two hits.'),
    style: Tank,
    hp: 150,
    attack: 28,
    speed: 55,
    affixes: [{ id: 2009, value: 2 }],
  },
  {
    id: 112,
    image: 'm_harpy',
    name: text('鹰身女妖', 'Harpy'),
    lore: text('歌声难听，但没人敢说。', 'Nobody dares to tell her about the singing.'),
    skill: text('飞行，受伤后加速。', 'Flies, and faster once wounded.'),
    style: Fly,
    hp: 105,
    threat: 1.45,
    attack: 22,
    speed: 84,
    affixes: [{ id: 2015, hp: 0.6, value: 0.5, time: 4 }],
  },
  {
    id: 113,
    image: 'm_scorpion',
    name: text('甲壳蝎', 'Shell Scorpion'),
    lore: text('沙漠里的石头，有一半会走路。', 'Half the stones in the desert walk.'),
    skill: text('甲壳坚硬，大幅减少物理伤害。', 'Its shell shrugs off most physical harm.'),
    style: Tank,
    hp: 170,
    threat: 1.2,
    attack: 26,
    speed: 60,
    defense: 8,
    affixes: [{ id: 2012, series: 6, value: 0.5 }],
  },
  {
    id: 114,
    image: 'm_ghost',
    name: text('幽魂', 'Wraith'),
    lore: text('看得见，摸不着，躲不掉。', 'Seen by all, touched by few.'),
    skill: text('身形飘忽，经常避开攻击。', 'So thin that many attacks pass through.'),
    style: Normal,
    hp: 85,
    threat: 0.85,
    attack: 20,
    speed: 72,
    evasion: 30,
  },
  {
    id: 115,
    image: 'm_spotted-mushroom',
    name: text('孢子菇', 'Sporeling'),
    lore: text('千万别煮。它会生气。', "Please don't cook it. It takes offence."),
    skill: text('死亡时孢子治疗附近的同伴。', 'Its spores heal those nearby when it dies.'),
    style: Normal,
    hp: 100,
    threat: 0.9,
    attack: 16,
    speed: 58,
    affixes: [{ id: 3010, rate: 1, range: 220, value: 2 }],
  },
  {
    id: 116,
    image: 'm_ice-golem',
    name: text('寒冰傀儡', 'Ice Golem'),
    lore: text('心是冷的，其他地方也是。', 'Cold-hearted, and cold everywhere else.'),
    skill: text('不会被冰冻，惧怕火焰。', "Can't be frozen, but dreads fire."),
    style: Tank,
    hp: 230,
    threat: 0.8,
    attack: 38,
    every: 3,
    speed: 48,
    size: 1.15,
    deadAnim: 3,
    affixes: [
      { id: 2006, debuff: 410 },
      { id: 1001, series: 2, value: 0.5 },
    ],
  },
  {
    id: 117,
    image: 'm_witch-flight',
    name: text('沼泽女巫', 'Swamp Witch'),
    lore: text('扫帚超速，已被扣留三次。', 'The broom has been impounded three times.'),
    skill: text('在远处施法，并不断召唤蝙蝠。', 'Curses from afar and keeps calling bats.'),
    style: Remote,
    hp: 120,
    threat: 1.4,
    attack: 20,
    every: 3,
    speed: 50,
    reach: 540,
    affixes: [{ id: 2020, time: 20, value: 1, monster: CALLED_BAT }],
  },
  {
    id: 118,
    image: 'm_lizardman',
    name: text('蜥蜴斥候', 'Lizard Scout'),
    lore: text('尾巴断了会再长，面子不会。', 'A lost tail grows back. Lost pride does not.'),
    skill: text('每跑一段路就突然加速。', 'Breaks into a sprint every few steps.'),
    style: Fast,
    hp: 110,
    threat: 1.3,
    attack: 20,
    speed: 82,
    affixes: [{ id: 2003, range: 260, rate: 0.7, speed: 0.8, time: 1.5 }],
  },
  {
    id: 119,
    image: 'm_scarab-beetle',
    name: text('爆裂甲虫', 'Blast Beetle'),
    lore: text('生命短暂，但很响亮。', 'A short life, but a loud one.'),
    skill: text('碰到城墙就自爆，造成巨大伤害。', 'Blows itself up at the wall.'),
    style: Fast,
    hp: 80,
    threat: 1.5,
    attack: 60,
    speed: 90,
    affixes: [{ id: 2029 }],
  },
  {
    id: 120,
    image: 'm_gargoyle',
    name: text('石像鬼', 'Gargoyle'),
    lore: text('教堂的屋顶少了一尊雕像。', 'Somewhere a cathedral misses a statue.'),
    skill: text('飞行，每次受伤都让它更坚硬。', 'Flies, and hardens with every hit it takes.'),
    style: Fly,
    hp: 160,
    threat: 1.4,
    attack: 32,
    speed: 70,
    affixes: [{ id: 3009, value: 0.08, number: 5, time: 3 }],
  },
  {
    id: 301,
    image: 'm_mituan',
    name: text('小水团', 'Droplet'),
    lore: text('还小，但脾气已经不小。', 'Small in everything but temper.'),
    skill: text('由水元素分裂而来。', 'What is left of a water elemental.'),
    style: Fast,
    hp: 30,
    attack: 8,
    speed: 86,
    size: 0.8,
    exp: 0,
    hidden: true,
  },
  {
    id: 401,
    image: 'm_goblin',
    name: text('哥布林散兵', 'Goblin Raider'),
    lore: text('哪个协会最热闹，他就往哪里跑。', 'Goes wherever a guild makes the most noise.'),
    skill: NO_POWER,
    style: Normal,
    hp: 50,
    attack: 12,
    speed: 66,
    hidden: true,
  },
];

/**
 * Kinds 101 to 120 give 321 to 340, which stays clear of the droplet at 301, the called bat at 302
 * and the raider at 401. The sum works for every kind, but a monster exists just for those in the
 * list of helpers below, so extend that list before a boss calls a new one.
 */
const helperOf = (kind: number): number => 220 + kind;

/** A kind as others call it. So many come that hands of cards would come too fast if these counted. */
function called(kind: number, id: number, toughness = 1) {
  // The kind must be among the commoners. Otherwise nothing is found, and reading its health
  // throws at load.
  const usual = commoners.find((commoner) => commoner.id === kind)!;
  // The new fields have to follow the spread, or those of the usual kind would win. A helper
  // goblin gets 2 × 50 = 100 health under id 326, while the called bat keeps its 55. With an `exp`
  // of 0, a called skeleton also gets no twin further down.
  return { ...usual, id, hp: toughness * usual.hp, exp: 0, hidden: true };
}

/** All spells aim at a boss, so its helpers have to be tough to be seen at all. */
const helpers = [102, 105, 106, 107, 108, 109, 114].map((kind) => called(kind, helperOf(kind), 2));

/**
 * The pool from which elites, warded variants and twins are drawn. Helpers have ids of their own
 * in it, so a search for kind 106 finds the usual goblin and not the tougher one.
 */
const ordinary = [...commoners, called(108, CALLED_BAT), ...helpers].map(
  (kind): Monster => ({ ...kind, rank: MonsterType.Ordinary }),
);

/**
 * What sets an elite apart from the kind that it leads. Everything not named here, such as image,
 * lore, style and range, is taken over from that kind.
 */
interface Captain {
  /** The kind that it leads. */
  of: number;
  /**
   * Becomes the name of the elite.
   */
  title: Text;
  /**
   * Is put behind the description of its kind, so it has to make sense as a sentence of its own,
   * in both languages.
   */
  skill: Text;
  /** The ability that it has on top of its kind's. */
  affix: Affix;
  /** It has the health of this many of its kind: 8 by default, with which some outlive their army by half a minute. */
  worth?: number;
}

/**
 * The position decides the id: the first captain is 215, the last 234. A new one belongs at the
 * end, since an insertion would renumber all that follow. The Orc Overseer and the Cursed
 * Gargoyle, who both deal in shields, have a lower `worth`: the Overseer gets 5 × 150 = 750 health
 * where the default would give 1200.
 */
const captains: readonly Captain[] = [
  {
    of: 101,
    title: text('腐尸巨怪', 'Rotting Hulk'),
    skill: text('每次受击都有机会立即回血。', 'May heal from any hit it survives.'),
    affix: { id: 3007, rate: 0.3, value: 0.5 },
  },
  {
    of: 102,
    title: text('潮涌元素', 'Surge Elemental'),
    skill: text('免疫灼烧。', "Can't be set on fire."),
    affix: { id: 2006, debuff: 401 },
  },
  {
    of: 103,
    title: text('山岭巨人长老', 'Elder Giant'),
    skill: text('每次重击都会降低城墙的血量上限。', 'Every blow wears the wall down for good.'),
    affix: { id: 2032, value: 0.3 },
  },
  {
    of: 104,
    title: text('铁鬃野猪', 'Ironmane Boar'),
    skill: text('护盾能挡下一次攻击。', 'Its shield blocks one hit.'),
    affix: { id: 2009, value: 1 },
  },
  {
    of: 105,
    title: text('豺狼人队长', 'Gnoll Captain'),
    skill: text('血量越低跑得越快。', 'Runs faster when wounded.'),
    affix: { id: 2015, hp: 0.5, value: 0.6, time: 6 },
  },
  {
    of: 106,
    title: text('哥布林队长', 'Goblin Captain'),
    skill: text('第一次受击时呼叫两名哥布林。', 'Calls two goblins when first hit.'),
    affix: { id: 2026, value: 2, monster: 106 },
  },
  {
    of: 107,
    title: text('骷髅骑士', 'Skeleton Knight'),
    skill: text('奥术伤害减半。', 'Takes half harm from arcane spells.'),
    affix: { id: 2012, series: 1, value: 0.5 },
  },
  {
    of: 108,
    title: text('血翼蝠', 'Bloodwing'),
    skill: text('攻击后立刻再次攻击。', 'Attacks again at once.'),
    affix: { id: 2024, value: 2 },
  },
  {
    of: 109,
    title: text('毒纹蛛', 'Venomstripe'),
    skill: text('容易躲开闪电链。', 'Often slips out of chain lightning.'),
    affix: { id: 2016, skill: '141', value: 0.6 },
  },
  {
    of: 110,
    title: text('炎魔学徒', 'Fire Adept'),
    skill: text('免疫火系伤害。', 'Fire does it no harm.'),
    affix: { id: 2007, series: 2 },
  },
  {
    of: 111,
    title: text('兽人督军', 'Orc Overseer'),
    skill: text('死亡时为附近同伴加上护盾。', 'Shields those nearby when it dies.'),
    affix: { id: 3005, rate: 1, range: 260, value: 1 },
    worth: 5,
  },
  {
    of: 112,
    title: text('风暴女妖', 'Storm Harpy'),
    skill: text('风系伤害减半。', 'Takes half harm from wind.'),
    affix: { id: 2012, series: 5, value: 0.5 },
  },
  {
    of: 113,
    title: text('黑晶蝎', 'Obsidian Scorpion'),
    skill: text('挡住穿透的飞弹。', 'Stops missiles that would pierce.'),
    affix: { id: 2011 },
  },
  {
    of: 114,
    title: text('怨灵', 'Vengeful Wraith'),
    skill: text('残血时短暂免疫一切伤害。', 'Untouchable for a moment when nearly gone.'),
    affix: { id: 2014, hp: 0.3, time: 3 },
  },
  {
    of: 115,
    title: text('巨伞菇', 'Great Sporecap'),
    skill: text('受伤后持续恢复血量。', 'Keeps healing once wounded.'),
    affix: { id: 2025, hp: 0.03, time1: 4, time2: 1 },
  },
  {
    of: 116,
    title: text('永冻傀儡', 'Permafrost Golem'),
    skill: text('残血时裹进坚冰，无法被伤害。', 'Seals itself in ice when badly hurt.'),
    affix: { id: 3008, value: 0.4, time: 3 },
  },
  {
    of: 117,
    title: text('黑袍女巫', 'Night Witch'),
    skill: text(
      '奥术飞弹与脉冲激光到它身上便被吸尽。',
      'Arcane missiles and pulse lasers end where they hit it.',
    ),
    affix: { id: 2021, skill: ['101', '127'] },
  },
  {
    of: 118,
    title: text('蜥蜴先锋', 'Lizard Vanguard'),
    skill: text('控制效果在它身上消失得更快。', 'Shakes off stuns twice as fast.'),
    affix: { id: 1002, debuff: 407, value: -0.5 },
  },
  {
    of: 119,
    title: text('熔岩甲虫', 'Magma Beetle'),
    skill: text('奔跑中每隔几秒加速。', 'Speeds up every few seconds.'),
    affix: { id: 2019, time1: 3, time2: 1.5, value: 0.8 },
  },
  {
    of: 120,
    title: text('魔化石像鬼', 'Cursed Gargoyle'),
    skill: text('有机会在受击时生成护盾。', 'Hits may raise a shield around it.'),
    affix: { id: 2027, rate: 0.25, value: 1 },
    worth: 5,
  },
];

/**
 * Goblin Captain as an example: he is the sixth in the list, so his id is 215 + 5 = 220. He has 8
 * × 50 = 400 health, an attack of 12 × 1.8 = 21.6, rounded to 22, and a speed of 66 × 0.85 = 56.1,
 * rounded to 56. As goblins have no power, his description is just his own sentence, where the
 * Elder Giant's would start with that of the giants.
 */
const elites = captains.map(({ of, title, skill, affix, worth = 8 }, i): Monster => {
  // Each captain has to name an existing kind, or the module fails to load.
  const kind = ordinary.find(({ id }) => id === of)!;
  // The fields of the kind come first and are then replaced one by one. The map from kinds to
  // captains at the end uses the same 215 plus position, so change the two together.
  return {
    ...kind,
    id: 215 + i,
    name: title,
    skill: kind.skill === NO_POWER ? skill : text(kind.skill.cn + skill.cn, `${kind.skill.en} ${skill.en}`),
    rank: MonsterType.Elite,
    hp: kind.hp * worth,
    attack: Math.round(kind.attack * 1.8),
    speed: Math.round(kind.speed * 0.85),
    size: (kind.size ?? 1) * 1.15,
    deadAnim: 2,
    affixes: [...(kind.affixes ?? []), affix],
  };
});

/** The hits that the ward of each kind swallows in the first chapters, however hard they are. */
const wards: Readonly<Record<number, number>> = {
  101: 26,
  102: 13,
  103: 45,
  105: 16,
  106: 7,
  107: 20,
  108: 6,
  109: 14,
  112: 9,
  113: 18,
  114: 9,
  115: 16,
  116: 21,
  118: 12,
  119: 10,
  120: 10,
};

/** By chapter, as battles showed: heroes hit more often in later ones, but other kinds come there too. */
const wardGrowth = [1, 1, 2.3, 1.9, 3, 4, 2.7, 3, 4.5];

/**
 * Ask this before building a warded variant: it tells whether the table of wards has an entry for
 * the kind, which the code below takes for granted. Boars, imps, shieldbearers and witches have
 * none.
 */
export const canBeWarded = (kind: number): boolean => kind in wards;

/** The warded variant of an ordinary kind at a level. Each chapter has its own. */
export const wardedOf = (kind: number, level: number): number => 1000 * chapterOf(level).id + kind;

/**
 * Warded monsters are frail, but ask for many hits instead of hard ones. So they trouble whoever picked no spell for a
 * crowd, whatever the hero wears.
 */
const warded = chapters.flatMap(({ id: chapter, first, last }) => {
  // Gathers the kinds from the casts of the chapter's levels, where the set removes repeats. A
  // variant is made only for these, so an ambush may send a warded kind only in a chapter whose
  // casts include it. `wardedOf` returns an id in any case, whether or not a monster has it.
  const kinds = new Set(curve(first, last, castOf).flat());
  // Casts name plain kinds, so helpers, droplets and raiders drop out at this step.
  return ordinary
    .filter(({ id }) => kinds.has(id) && canBeWarded(id))
    .map((kind): Monster => {
      // A kind without a power contributes nothing to the text, so that a shielded goblin isn't
      // said to have no special power. The space left in front of the English sentence is trimmed
      // below.
      const { cn, en } = kind.skill === NO_POWER ? text('', '') : kind.skill;
      // Growth is listed by chapter, counted from 1, hence the index one lower. A Wraith has 9
      // hits, which chapter 9 multiplies by 4.5 to 40.5, rounded to 41. A new chapter needs
      // another entry in that list, or the result is not a number.
      const hits = Math.round(wards[kind.id]! * wardGrowth[chapter - 1]!);
      // The text is built from the same number that goes into the affix, so the description stays
      // true when the tables change.
      const shield =
        hits === 1
          ? text('护盾能挡下1次攻击。', 'Blocks one hit.')
          : text(
              `护盾能挡下${hits}次攻击，小而多的攻击破得最快。`,
              `Blocks ${hits} hits; many small ones break it fastest.`,
            );
      // A Zombie of the second chapter becomes 2101, with half of its 95 health, rounded to 48,
      // and a ward of 26 hits. Its own affix stays, so it still mends itself. Any level of the
      // chapter would give the same id, and the first one is simply at hand.
      return {
        ...kind,
        id: wardedOf(kind.id, first),
        name: text(`护盾${kind.name.cn}`, `Shielded ${kind.name.en}`),
        skill: text(`${cn}${shield.cn}`, `${en} ${shield.en}`.trim()),
        hp: Math.round(kind.hp / 2),
        affixes: [...(kind.affixes ?? []), { id: 2009, value: hits }],
        hidden: true,
      };
    });
});

/**
 * The affix of skeletons, by which those that need a twin are found. Twins matter for the count:
 * of ten skeletons five are twins, and the other five count twice each, which again makes ten. The
 * Skeleton with id 107 has the twin 607, and its warded form 1107 has 1607. The Bone Lord has the
 * affix as well, but bosses are not searched.
 */
const RISES_AGAIN = 3002;

/**
 * What rises again falls twice, and each fall counts towards the next hand of cards. So it has a twin that never counts,
 * and half of those that come are twins.
 */
const twins = [...ordinary, ...warded]
  .filter(({ exp, affixes = [] }) => exp !== 0 && affixes.some(({ id }) => id === RISES_AGAIN))
  .map((kind) => ({ of: kind.id, twin: { ...kind, id: kind.id + 500, exp: 0, hidden: true } }));

/** Ids of the twins, by the kind that each looks like. */
export const twinOf: ReadonlyMap<number, number> = new Map(twins.map(({ of, twin }) => [of, twin.id]));

/** For bosses that heal or harden: whoever can hold them away from the wall would fight them for ever. */
const immovable: readonly Affix[] = [
  { id: 2006, debuff: 402 },
  { id: 2006, debuff: 414 },
];

/** Calls helpers at the first hit, since the boss may not live for long, and more from time to time as it walks. */
const keepsCalling = (kind: number): readonly Affix[] => [
  { id: 2026, value: 3, monster: helperOf(kind) },
  { id: 2020, time: 10, value: 2, monster: helperOf(kind) },
];

/** What all bosses have in common. */
const boss = { rank: MonsterType.Boss, every: 3, size: 1.6, deadAnim: 3 } as const;

/**
 * Just what differs from boss to boss. The type forbids the fields of `boss`, so rank, attack
 * interval, size and death animation can be changed only for all of them at once. The campaign
 * picks bosses by these ids, in an order of its own. Each description must end as a full sentence,
 * since another one follows it.
 */
const rulers: readonly Omit<Monster, keyof typeof boss>[] = [
  {
    id: 201,
    image: 'm_frankenstein-creature',
    name: text('憎恶', 'Abomination'),
    lore: text('由一整支军队缝合而成。', 'Stitched together from a whole army.'),
    skill: text(
      '残血时大量恢复血量，重击会降低城墙的血量上限。',
      'Heals when badly hurt; its blows wear the wall down.',
    ),
    style: Tank,
    hp: 2400,
    attack: 120,
    speed: 40,
    affixes: [
      { id: 2002, hp1: 0.35, hp2: 0.3, time1: 4, time2: 1 },
      { id: 2032, value: 0.2 },
    ],
  },
  {
    id: 202,
    image: 'm_giant-squid',
    name: text('深潮之主', 'Lord of the Deep'),
    lore: text('沉船湾的每一艘沉船，它都记得名字。', 'It remembers the name of every wreck in the bay.'),
    skill: text('不断召唤水元素，死亡后分裂。', 'Keeps calling water elementals and splits when it dies.'),
    style: Normal,
    hp: 2200,
    attack: 100,
    speed: 42,
    affixes: [...keepsCalling(102), { id: 2001, count: 4, monster: 301 }],
  },
  {
    id: 203,
    image: 'm_golem-head',
    name: text('山岭之王', 'Mountain King'),
    lore: text('它坐下的地方，后来叫做高原。', 'Where it once sat, there is now a plateau.'),
    skill: text('无法被击退或牵引，受到的伤害越多越坚硬。', "Can't be moved, and hardens with every hit."),
    style: Tank,
    hp: 3200,
    attack: 160,
    speed: 32,
    defense: 10,
    affixes: [...immovable, { id: 3009, value: 0.035, number: 8, time: 3 }],
  },
  {
    id: 204,
    image: 'm_boar-tusks',
    name: text('野猪王', 'Boar King'),
    lore: text('撞塌过三座城门，自己一点没事。', 'Three gates flattened, not a scratch on the tusks.'),
    skill: text('一路冲锋，每隔几秒再次加速。', 'Charges, and charges again every few seconds.'),
    style: Fast,
    hp: 1500,
    attack: 90,
    speed: 56,
    affixes: [
      { id: 3004, speed: 0.6, time: 3 },
      { id: 2019, time1: 5, time2: 2, value: 0.7 },
    ],
  },
  {
    id: 205,
    image: 'm_wolf-howl',
    name: text('豺狼人酋长', 'Gnoll Chieftain'),
    lore: text('一声长嚎，整个山谷都饿了。', 'One howl, and the whole valley is hungry.'),
    skill: text('连续攻击三下，并召来族人。', 'Strikes three times and calls its pack.'),
    style: Normal,
    hp: 2300,
    attack: 60,
    speed: 52,
    affixes: [{ id: 2010, value: 3 }, ...keepsCalling(105)],
  },
  {
    id: 206,
    image: 'm_ogre',
    name: text('哥布林大王', 'Goblin King'),
    lore: text('王冠是借的，脾气是真的。', 'The crown is borrowed. The temper is real.'),
    skill: text('受伤后呼叫手下。', 'Calls its crew once wounded.'),
    style: Normal,
    hp: 900,
    attack: 60,
    speed: 46,
    affixes: [{ id: 2026, value: 3, monster: helperOf(106) }],
  },
  {
    id: 207,
    image: 'm_crowned-skull',
    // It rises again with half its health.
    threat: 1.5,
    name: text('骸骨领主', 'Bone Lord'),
    lore: text('死过两次，第三次还在排队。', 'Died twice and still waits for the third.'),
    skill: text('倒下后会重生一次，并不断唤起骷髅。', 'Rises again once, and keeps raising skeletons.'),
    style: Normal,
    hp: 1500,
    attack: 85,
    speed: 42,
    affixes: [{ id: 3002, value: 1, hp: 0.5 }, ...keepsCalling(107)],
  },
  {
    id: 208,
    image: 'm_vampire-dracula',
    name: text('血翼伯爵', 'Count Bloodwing'),
    lore: text('只在受到邀请时进门，所以他来拆门。', "Can't enter uninvited, so the door has to go."),
    skill: text('飞越炸弹，受伤时吸血，并召来蝙蝠。', 'Flies over bombs, drains life and calls bats.'),
    style: Fly,
    hp: 1800,
    attack: 95,
    speed: 52,
    affixes: [{ id: 3007, rate: 0.25, value: 0.6 }, ...keepsCalling(108)],
  },
  {
    id: 209,
    image: 'm_hanging-spider',
    name: text('蛛后', 'Spider Queen'),
    lore: text(
      '她的孩子多得叫不出名字，都叫“饿”。',
      'Too many children to name. They all answer to “hungry”.',
    ),
    skill: text('动作敏捷，不断产下织网蛛。', 'Nimble, and forever hatching webspinners.'),
    style: Fast,
    hp: 1900,
    attack: 80,
    speed: 50,
    slant: true,
    evasion: 15,
    affixes: keepsCalling(109),
  },
  {
    id: 210,
    image: 'm_minotaur',
    name: text('炎角魔', 'Flamehorn'),
    lore: text('走过的地方，第二年才长草。', 'Where it walks, grass takes a year off.'),
    skill: text('几乎不怕火。', 'Hardly feels fire.'),
    style: Tank,
    hp: 2800,
    attack: 140,
    speed: 42,
    affixes: [{ id: 2012, series: 2, value: 0.8 }],
  },
  {
    id: 211,
    image: 'm_troll',
    name: text('兽人战酋', 'Orc Warchief'),
    lore: text('打仗前先比嗓门，从没输过。', 'Every war starts with shouting. Never lost one.'),
    skill: text('护盾能挡下八次攻击，免疫眩晕。', "Its shield blocks eight hits, and it can't be stunned."),
    style: Tank,
    hp: 2600,
    attack: 130,
    speed: 40,
    affixes: [
      { id: 2009, value: 8 },
      { id: 2006, debuff: 407 },
    ],
  },
  {
    id: 212,
    image: 'm_wyvern',
    name: text('霜翼飞龙', 'Frost Wyvern'),
    lore: text('打个喷嚏，山谷就入冬。', 'When it sneezes, the valley has winter.'),
    skill: text('飞行，在远处喷吐寒冰，不会被冰冻。', "Flies, breathes frost from afar and can't be frozen."),
    style: Fly,
    hp: 2500,
    attack: 110,
    speed: 44,
    reach: 500,
    affixes: [
      { id: 2006, debuff: 410 },
      { id: 2012, series: 3, value: 0.6 },
    ],
  },
  {
    id: 213,
    image: 'm_cyclops',
    name: text('雷霆独眼', 'Thunder Cyclops'),
    lore: text('只有一只眼，但从不看走眼。', 'One eye, and it misses nothing.'),
    skill: text('几乎不怕雷电。', 'Hardly feels lightning.'),
    style: Tank,
    hp: 3000,
    attack: 150,
    speed: 38,
    affixes: [{ id: 2012, series: 4, value: 0.8 }],
  },
  {
    id: 214,
    image: 'm_hydra',
    name: text('黯影九头蛇', 'Shadow Hydra'),
    lore: text('九个头，意见从来不统一，除了你这座城。', 'Nine heads that agree on nothing but your town.'),
    skill: text(
      '无法被击退或牵引，持续恢复血量，连续攻击，并召唤幽魂。',
      "Can't be moved; heals, strikes thrice and calls wraiths.",
    ),
    style: Tank,
    hp: 3600,
    attack: 110,
    speed: 36,
    affixes: [
      ...immovable,
      { id: 2030, hp: 0.5, value: 0.004, time: 1 },
      { id: 2024, value: 3 },
      ...keepsCalling(114),
    ],
  },
];

/**
 * Half beaten, a boss storms the wall, and no spell hurts or slows it. So it comes close to even the strongest
 * defence.
 */
const storm: readonly Affix[] = [
  { id: 2014, hp: 0.5, time: 6 },
  { id: 2015, hp: 0.5, value: 1, time: 6 },
];

/**
 * The shared traits come after the ruler's own fields, and the storm after its own affixes. The
 * Goblin King, who has one affix, ends up with three: he calls his crew when first hit, and at
 * half health he can't be hurt and runs faster, both for 6 seconds.
 */
const bosses = rulers.map(
  (ruler): Monster => ({
    ...ruler,
    ...boss,
    skill: text(
      `${ruler.skill.cn}半血时冲锋，技能无效。`,
      `${ruler.skill.en} At half health it charges, spellproof.`,
    ),
    affixes: [...(ruler.affixes ?? []), ...storm],
  }),
);

/** The treasure chest that walks among the monsters. */
const chest: Monster = {
  id: 501,
  image: 'm_mimic-chest',
  name: text('宝箱怪', 'Treasure Mimic'),
  lore: text('里面有好东西，它自己也知道。', 'Full of good things, and well aware of it.'),
  skill: text('在它逃走前击败它，就能获得卡牌。', 'Beat it before it gets away, and its cards are yours.'),
  rank: MonsterType.Chest,
  style: Normal,
  hp: 700,
  attack: 0,
  speed: 60,
};

/**
 * The complete roster, including everything hidden, so a screen that lists monsters has to filter
 * by `hidden` itself. Lookups by id take the first match, and a duplicate id would hide the later
 * monster.
 */
export const monsters: readonly Monster[] = [
  ...ordinary,
  ...bosses,
  ...elites,
  chest,
  ...warded,
  ...twins.map(({ twin }) => twin),
];

/** Ids of the captains, by the kind they lead. */
export const captainOf: ReadonlyMap<number, number> = new Map(captains.map(({ of }, i) => [of, 215 + i]));

/** A monster's combat stats, in the columns that its tables share. */
export const fighting = ({ attack, every = 2, reach = 0, speed, evasion = 0, defense = 0 }: Monster) => ({
  attack,
  attackSpeed: every,
  attackDistance: reach,
  moveSpeedY: speed,
  evasion,
  defense,
});

/**
 * The id must be in the roster, otherwise this throws. Take care with computed ids: `wardedOf`
 * turns a boar at level 2 into 1104, which no monster has, because boars have no ward.
 */
export const monsterName = (id: number): Text => monsters.find((monster) => monster.id === id)!.name;
