/*
 * Defines the affixes that can strengthen a battle's monsters, and sorts out which monsters are
 * ordinary and which are bosses. An affix is written once, with its fixed parameters, and `grades`
 * makes three copies that differ in a single one. Wards and immunities share so much that they are
 * generated, the wards from the names of the damage kinds. Names and descriptions come in Chinese
 * and English, with placeholders named after the parameters they show.
 */
import { type Text, text } from '#bundles/excel/table';
import { type Affix, monsters } from '#bundles/excel/world/monsters';
import { harmNames } from '#bundles/excel/world/series';
import { MonsterType } from '#main/tables/monsters/MonsterType';

/** An affix that strengthens all monsters of a battle, in three grades. */
export interface AffixRule {
  name: Text;
  /** Placeholders in braces take the affix's parameters; one followed by "%" is shown as a percentage. */
  about: Text;
  icon: string;
  /**
   * In the order in which the parameter grows; the tuple type demands exactly three.
   */
  grades: readonly [Affix, Affix, Affix];
}

/** The same affix with one parameter that grows by grade. */
function grades(affix: Affix, parameter: keyof Affix, ...values: [number, number, number]) {
  const [first, second, third] = values;
  // Copies the affix, so the grades do not share an object, and the graded parameter overrides one
  // already in it. `grades({ id: 3001 }, 'hp', 0.1, 0.2, 0.3)` starts with { id: 3001, hp: 0.1 }.
  const at = (value: number): Affix => ({ ...affix, [parameter]: value });
  // `as const` keeps the result a tuple of three. A plain array would not fit `AffixRule`.
  return [at(first), at(second), at(third)] as const;
}

/**
 * Matched to `harmNames` by position, so both must keep the same order and length.
 */
const wardIcons = ['arcaneWard', 'fireWard', 'iceWard', 'lightningWard', 'windWard', 'physicalWard'];

/**
 * Series count from 1 and the index from 0, hence `i + 1`. The values are fractions: 0.15 reads as
 * 15% in the description.
 */
const wards = harmNames.map(
  ({ cn, en }, i): AffixRule => ({
    name: text(`${cn}抗性`, `${en} Ward`),
    about: text(`受到的${cn}伤害降低{value}%`, `Takes {value}% less ${en.toLowerCase()} damage`),
    icon: wardIcons[i]!,
    grades: grades({ id: 2012, series: i + 1 }, 'value', 0.15, 0.3, 0.45),
  }),
);

/**
 * The debuff codes are those that the battle rules inflict, such as 410 for freezing and 405 for
 * paralysis, so an immunity must name the same code as the effect it stops.
 */
const steadfast = (cn: string, en: string, debuff: number, icon: string): AffixRule => ({
  name: text(`无惧${cn}`, `Unshaken by ${en}`),
  about: text(`有{rate}%概率免疫${cn}`, `{rate}% chance to shrug off ${en.toLowerCase()}`),
  icon,
  grades: grades({ id: 2005, debuff }, 'rate', 0.3, 0.6, 0.9),
});

/**
 * Some descriptions spell out a fixed parameter instead of using a placeholder: the 5 layers of
 * Hardening are its `number`, the 4 seconds of Forced March its `time1`, and the half of
 * Bloodthirsty its `value`. Change both together. The first two grades of Flurry are equal, at 2
 * strikes.
 */
export const affixRules: readonly AffixRule[] = [
  {
    name: text('强壮', 'Hardy'),
    about: text('血量提高{hp}%', 'Health +{hp}%'),
    icon: 'hardy',
    grades: grades({ id: 3001 }, 'hp', 0.1, 0.2, 0.3),
  },
  {
    name: text('迅捷', 'Swift'),
    about: text('移动速度提高{speed}%', 'Moves {speed}% faster'),
    icon: 'swift',
    grades: grades({ id: 3012 }, 'speed', 0.15, 0.25, 0.35),
  },
  {
    name: text('护盾', 'Shielded'),
    about: text('护盾抵挡{value}次攻击', 'Carries a {value}-hit shield'),
    icon: 'shielded',
    grades: grades({ id: 2009 }, 'value', 1, 2, 3),
  },
  {
    name: text('连击', 'Flurry'),
    about: text('每次出手连续攻击{value}下', 'Strikes {value} times each time it attacks'),
    icon: 'flurry',
    grades: grades({ id: 2010 }, 'value', 2, 2, 3),
  },
  ...wards,
  steadfast('冰冻', 'Freezing', 410, 'freezeProof'),
  steadfast('麻痹', 'Paralysis', 405, 'paralysisProof'),
  steadfast('眩晕', 'Stuns', 407, 'stunProof'),
  steadfast('减速', 'Slows', 406, 'slowProof'),
  {
    name: text('灵巧', 'Nimble'),
    about: text('闪避率提高{value}%', 'Dodges {value}% more attacks'),
    icon: 'nimble',
    grades: grades({ id: 3003 }, 'value', 0.08, 0.14, 0.2),
  },
  {
    name: text('嗜血', 'Bloodthirsty'),
    about: text('受伤时有{rate}%概率恢复一半伤害', '{rate}% chance to heal half of a wound at once'),
    icon: 'bloodthirsty',
    grades: grades({ id: 3007, value: 0.5 }, 'rate', 0.1, 0.2, 0.3),
  },
  {
    name: text('硬化', 'Hardening'),
    about: text(
      '每受一击，后续伤害减少{value}%，最多叠加5层',
      'Each hit cuts further damage by {value}%, up to 5 times',
    ),
    icon: 'hardening',
    grades: grades({ id: 3009, number: 5, time: 3 }, 'value', 0.04, 0.07, 0.1),
  },
  {
    name: text('庇护', 'Last Gift'),
    about: text('死亡时为附近同伴加上{value}层护盾', 'On death, gives nearby monsters a {value}-hit shield'),
    icon: 'lastGift',
    grades: grades({ id: 3005, rate: 1, range: 200 }, 'value', 1, 2, 3),
  },
  {
    name: text('回馈', 'Life Bond'),
    about: text('死亡时有{rate}%概率治疗附近的同伴', '{rate}% chance to heal those nearby when it dies'),
    icon: 'lifeBond',
    grades: grades({ id: 3010, range: 200, value: 3 }, 'rate', 0.4, 0.7, 1),
  },
  {
    name: text('狂攻', 'Relentless'),
    about: text('连续攻击{value}次后才停手', 'Attacks {value} times before it rests'),
    icon: 'relentless',
    grades: grades({ id: 2024 }, 'value', 2, 3, 4),
  },
  {
    name: text('冲刺', 'Dash'),
    about: text('行进中有{rate}%概率突然加速', '{rate}% chance to break into a run on the way'),
    icon: 'dash',
    grades: grades({ id: 2003, range: 300, speed: 0.6, time: 1.5 }, 'rate', 0.3, 0.5, 0.7),
  },
  {
    name: text('奔袭', 'Forced March'),
    about: text('每隔4秒加速{value}%', 'Speeds up by {value}% every 4 seconds'),
    icon: 'forcedMarch',
    grades: grades({ id: 2019, time1: 4, time2: 1.5 }, 'value', 0.3, 0.5, 0.7),
  },
  {
    name: text('应激护盾', 'Reflex Shield'),
    about: text('受伤时有{rate}%概率生成护盾', '{rate}% chance that a wound raises a shield'),
    icon: 'reflexShield',
    grades: grades({ id: 2027, value: 1 }, 'rate', 0.1, 0.18, 0.26),
  },
  {
    name: text('分裂', 'Splitting'),
    about: text('死亡后分裂成{count}个小水团', 'Splits into droplets (×{count}) when it dies'),
    icon: 'splitting',
    grades: grades({ id: 2001, monster: 301 }, 'count', 1, 2, 3),
  },
];

/** Monsters that appear in every mode: no bosses, captains or summoned ones. */
export const commoners = monsters.filter(({ rank, hidden }) => rank === MonsterType.Ordinary && !hidden);

/**
 * Unlike `commoners`, this keeps hidden monsters too.
 */
export const bossKinds = monsters.filter(({ rank }) => rank === MonsterType.Boss);

/** The Shadow Hydra, which ends every fifth layer of the abyss. */
export const abyssLord = 214;
