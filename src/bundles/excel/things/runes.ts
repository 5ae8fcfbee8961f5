/*
 * Lists the runes, with their texts in both languages and their numbers for each star. A small
 * factory turns the number of a rune into its id, and the catalogue of items reuses that id for
 * the copies that a player collects. Descriptions are templates, and each entry of `stars` holds
 * the two numbers that fill them, X before the slash and Y after it.
 */
import { type Text, text } from '#bundles/excel/table';

/** A rune of the circle. The battle looks up its effect by id, which is also the item id of its copies. */
export interface Rune {
  /**
   * FW followed by 1000 plus the number of the rune: the tenth is FW1010. The pattern that finds
   * the origins of rune items expects exactly four digits.
   */
  id: string;
  name: Text;
  /** The look that it gives the circle. */
  look: Text;
  /**
   * The effect as a template. Both languages are filled from the same numbers, so they must use
   * the same placeholders.
   */
  about: Text;
  /** {X} and {Y} at stars 1 to 5. A text that says {X‰} shows these thousandths as a percentage. */
  stars: readonly string[];
}

/**
 * The number is passed in and not taken from the position, so the list can be reordered without
 * changing an id.
 */
const rune = (
  n: number,
  name: [string, string],
  look: [string, string],
  about: [string, string],
  stars: readonly string[],
): Rune => ({
  id: `FW${1000 + n}`,
  name: text(...name),
  look: text(...look),
  about: text(...about),
  stars,
});

/**
 * Mind the unit of each text. Echo has 20 at its first star and says {X‰}, so it shows 2%, while
 * Unbound has 10 and writes {X}%, which is 10% as it stands. A Y of 0 fills the place in rows
 * whose text has no {Y}.
 */
export const runes: readonly Rune[] = [
  rune(
    1,
    ['回响', 'Echo'],
    ['回响之阵', 'Circle of Echoes'],
    ['施放技能时有{X‰}的概率再施放一次', '{X‰} of casts are repeated for free'],
    ['20/0', '30/0', '45/0', '60/0', '80/0'],
  ),
  rune(
    2,
    ['铁壁', 'Iron Wall'],
    ['铁壁之阵', 'Circle of Iron'],
    [
      '抵挡前{X}次攻击，并反击攻击力{Y‰}的伤害',
      'Blocks the first {X} hits and strikes back with {Y‰} of your attack',
    ],
    ['3/1000', '4/1500', '6/2000', '8/2500', '12/3000'],
  ),
  rune(
    3,
    ['专精', 'Focus'],
    ['专精之阵', 'Circle of Focus'],
    [
      '学会4个技能后，有{X‰}的概率不再出现新技能',
      'With 4 spells learned, {X‰} of card draws offer only upgrades',
    ],
    ['300/0', '450/0', '600/0', '800/0', '1000/0'],
  ),
  rune(
    4,
    ['洞穿', 'Breach'],
    ['洞穿之阵', 'Circle of Breach'],
    ['有{X‰}的概率无视怪物的减伤', '{X‰} of hits ignore damage reduction'],
    ['80/0', '120/0', '170/0', '230/0', '300/0'],
  ),
  rune(
    5,
    ['破禁', 'Unbound'],
    ['破禁之阵', 'Circle of the Unbound'],
    ['{X}%概率让免疫负面状态的怪物受到影响', 'A {X}% chance to weaken monsters that are immune to it'],
    ['10/0', '15/0', '20/0', '28/0', '40/0'],
  ),
  rune(
    6,
    ['终结', 'Finisher'],
    ['终结之阵', 'Circle of Endings'],
    [
      '命中时有{X}%概率直接击杀普通怪物，对精英概率为其{Y}分之一',
      'A {X}% chance to slay an ordinary monster at once, {Y} times less for elites',
    ],
    ['0.1/10', '0.15/10', '0.2/9', '0.3/8', '0.4/8'],
  ),
  rune(
    7,
    ['放逐', 'Exile'],
    ['放逐之阵', 'Circle of Exile'],
    ['命中时有{X‰}的概率把怪物送回出生点', '{X‰} of hits send the monster back to the start'],
    ['1/10', '2/10', '3/10', '4/10', '6/10'],
  ),
  rune(
    8,
    ['先知', 'Prophet'],
    ['先知之阵', 'Circle of Prophecy'],
    ['{X}%概率在开局时多选1张技能卡', 'A {X}% chance to pick one more card before the battle'],
    ['20/0', '35/0', '50/0', '75/0', '100/0'],
  ),
  rune(
    9,
    ['轮转', 'Turning'],
    ['轮转之阵', 'Circle of Turning'],
    ['每局可免费刷新技能卡{X}次', 'Free refreshes of the cards in each battle: {X}'],
    ['1/0', '1/0', '2/0', '2/0', '3/0'],
  ),
  rune(
    10,
    ['碎魂', 'Soulbreaker'],
    ['碎魂之阵', 'Circle of Souls'],
    [
      '暴击时附加怪物最大血量{X}%的伤害，不超过攻击力的{Y}%',
      'Crits also deal {X}% of max health, up to {Y}% of your ATK',
    ],
    ['1/50', '1/80', '2/100', '2/150', '3/200'],
  ),
];
