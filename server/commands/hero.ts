/*
 * Manages a player's heroes and the slots they fight in, one slot for each hero type. A hero is
 * either fielded, and then stored inside its slot, or in reserve, and then stored in the hero list
 * under its uid; commands move it between the two. Levels belong to the slot and quality to the
 * hero, whose quality limits how high the slot may go. Upgrades spend coins and books,
 * breakthroughs spend reserve heroes or universal items, and the resets give back what was spent.
 */
import { heroContracts } from '#main/net/contracts/hero';
import {
  baseOf,
  experienceBook,
  HERO_QUALITIES,
  HERO_TYPES,
  SAME_HERO,
  starsOf,
  UNIVERSAL_BASES,
  universalItem,
} from '#main/player/hero/heroLadder';
import { Item } from '#main/player/items/Item';
import type { HeroRecord, HeroSlotRecord } from '#main/player/records';
import { type Call, implement, openFrom, type World } from '#server/commands/command';
import { family } from '#server/family';
import { gainHero } from '#server/player/heroes';
import { countOf, pay, setCount } from '#server/player/items';
import { keyed } from '#server/player/keyed';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';

/** A quick breakthrough consumes only heroes below this base quality. */
const QUICK_BELOW = 4;

/**
 * An empty slot holds an object without a uid, so the uid decides whether a hero is there.
 */
const fieldedIn = ({ heroInfo }: HeroSlotRecord) => (heroInfo.uid ? (heroInfo as HeroRecord) : undefined);

/** Returns the player's heroes, after unlocking the seats that the campaign has earned. */
function heroesOf({ player: { character }, tables }: Call) {
  // Unlocking is worked out again on each call from the highest campaign level reached, so the
  // stored flag is just a result and shouldn't be set elsewhere.
  const seats = (tables.settingValue('Hero_seat_levels') ?? []) as { type: number; level: number }[];
  for (const slot of Object.values(character.hero.typeList)) {
    slot.unlock = seats.some(({ type, level }) => type === slot.type && level <= character.global.max_level);
  }
  return character.hero;
}

function filledSlot(call: Call, type: number): { slot: HeroSlotRecord; hero: HeroRecord } {
  const slot = heroesOf(call).typeList[type];
  const hero = fieldedIn(slot);
  demand(hero, ReplyCode.NotOwned, `No hero is fielded in slot ${type}`);
  return { slot, hero };
}

/** Returns a hero, with its slot if it is fielded. */
function ownedHero(call: Call, uid: string): { slot?: HeroSlotRecord; hero: HeroRecord } {
  const { typeList, heroList } = heroesOf(call);
  // The slots are searched first, because a fielded hero isn't in the reserve list.
  const slot = Object.values(typeList).find(({ heroInfo }) => heroInfo.uid === uid);
  const hero = slot ? fieldedIn(slot) : heroList[uid];
  demand(hero, ReplyCode.NotOwned, `There is no hero ${uid}`);
  return { slot, hero };
}

const levelLimit = ({ tables }: World, { quality }: HeroRecord): number =>
  tables.number('HeroAttribute', quality, 'levelLimit');

/**
 * This is the price of going from the given level to the next one, so upgrading and refunding must
 * both use the lower of the two levels.
 */
const levelCost = ({ tables }: World, type: number, level: number): Stack[] => [
  { id: Item.coins, count: tables.number('HeroUpgrade', level, 'coinCost') },
  { id: experienceBook(type), count: tables.number('HeroUpgrade', level, 'itemCost') },
];

/** Not `grant`: tasks must not count returned items as gains. */
function refund({ player }: Call, stacks: readonly Stack[]): void {
  for (const { id, count } of stacks) setCount(player, id, countOf(player, id) + count);
}

/** Lowers a slot to at most this level, and refunds the levels above it. */
function capLevel(call: Call, slot: HeroSlotRecord, level: number): void {
  // The level drops before its cost is read, which matches what the upgrade paid. Going from 12 to
  // 10 refunds the costs of levels 11 and 10.
  while (slot.level > level) refund(call, levelCost(call, slot.type, --slot.level));
}

/** Returns the cost of a hero's next breakthrough; undefined at the highest quality. */
function breakCostOf({ tables }: World, hero: HeroRecord) {
  const cost = tables.row('HeroAttribute', hero.quality)?.breakCost;
  if (!cost) return undefined;
  const needsCopies = numberOf(cost.type) === SAME_HERO;
  // A material must be another hero of the same type and of the quality that the table asks for.
  // Where the cost calls for copies, it must also be the same hero.
  const accepts = (each: HeroRecord) =>
    each.uid !== hero.uid &&
    each.type === hero.type &&
    each.quality === String(cost.quality) &&
    (!needsCopies || each.id === hero.id);
  // Universal items can't stand in for copies, and they exist just for certain base qualities.
  const takesItems = !needsCopies && UNIVERSAL_BASES.some((base) => base === baseOf(hero.quality));
  return { count: numberOf(cost.count), accepts, takesItems };
}

/**
 * There is no entry after the last quality, so callers first make sure that the hero still has a
 * breakthrough cost.
 */
const nextQuality = ({ quality }: HeroRecord): string => HERO_QUALITIES[HERO_QUALITIES.indexOf(quality) + 1];

export const heroCommands = implement(heroContracts, {
  hero_list: (_, call) => ({ hero: heroesOf(call) }),

  hero_upgrade: ({ type, isQuick }, call) => {
    const { slot, hero } = filledSlot(call, type);
    const isBelowLimit = () => slot.level < levelLimit(call, hero);
    const cost = () => levelCost(call, type, slot.level);
    const canAfford = () => cost().every(({ id, count }) => countOf(call.player, id) >= count);
    demand(isBelowLimit(), ReplyCode.AtHighest, 'The hero is at its level limit');
    // Runs at least once. A quick upgrade goes on until the level limit is reached or the next
    // level is too expensive, and reads the cost anew each time because it depends on the level.
    do {
      pay(call, cost());
      slot.level++;
    } while (isQuick && isBelowLimit() && canAfford());
    return { typeInfo: slot };
  },

  hero_played: ({ type, uid }, call) => {
    const { typeList, heroList } = heroesOf(call);
    const slot = typeList[type];
    const hero = heroList[uid];
    demand(slot.unlock, ReplyCode.Locked, `Seat ${type} is not open`);
    // Looks in the reserve alone, so a hero who is already fielded is refused here.
    demand(hero?.type === type, ReplyCode.NotOwned, `There is no reserve hero ${uid} of type ${type}`);
    const previous = fieldedIn(slot);
    if (previous) {
      // The previous hero returns to the reserve before the slot is overwritten, or it would be
      // lost.
      heroList[previous.uid] = previous;
      capLevel(call, slot, levelLimit(call, hero));
    }
    slot.heroInfo = hero;
    // Completes the move: a hero left in the list would exist twice and could be consumed as
    // material while it is fielded.
    delete heroList[uid];
  },

  hero_removal: ({ type }, call) => {
    const { slot, hero } = filledSlot(call, type);
    heroesOf(call).heroList[hero.uid] = hero;
    slot.heroInfo = {};
  },

  hero_break_quality: ({ uid, materials }, call) => {
    const { hero } = ownedHero(call, uid);
    // Materials are taken from this reserve list, which keeps fielded heroes from being consumed.
    const { heroList } = heroesOf(call);
    const cost = breakCostOf(call, hero);
    demand(cost, ReplyCode.AtHighest, 'The hero has the highest quality');
    // If the cost is 2 heroes and 1 is given, 1 is missing and a universal item may cover it.
    // Giving 3 makes this negative, which is refused.
    const missing = cost.count - materials.length;
    demand(
      missing === 0 || (missing > 0 && cost.takesItems),
      ReplyCode.NotEnough,
      `It takes ${cost.count} heroes`,
    );
    for (const material of materials) {
      const isValid = heroList[material] && cost.accepts(heroList[material]);
      demand(isValid, ReplyCode.NotPossible, `Hero ${material} is no material for this breakthrough`);
      // Deleting inside the loop makes a uid that is listed twice fail on its second turn.
      delete heroList[material];
    }
    // Has to come before the quality changes, since the item is chosen by the quality that the
    // hero is leaving. The count is 0 when heroes covered the whole cost.
    pay(call, [{ id: universalItem(baseOf(hero.quality), hero.type), count: missing }]);
    hero.quality = nextQuality(hero);
    return { heroInfo: hero };
  },

  // Each result gets a new uid, by which clients recognise it.
  hero_quick_break_quality: (_, call) => {
    const { heroList } = heroesOf(call);
    // Goes up the ladder and gathers a new pool for each quality, so heroes made in one round can
    // be used in a later one.
    for (const quality of HERO_QUALITIES.filter((each) => baseOf(each) < QUICK_BELOW)) {
      const pool = Object.values(heroList).filter((hero) => hero.quality === quality);
      for (const hero of pool) {
        // The pool is a snapshot, so a hero in it may already have been consumed as material for
        // an earlier one.
        const cost = heroList[hero.uid] && breakCostOf(call, hero);
        if (!cost) continue;
        const materials = pool
          .filter((each) => heroList[each.uid] && cost.accepts(each))
          .slice(0, cost.count);
        // An incomplete set is left untouched, as the quick way doesn't fill gaps with universal
        // items.
        if (materials.length < cost.count) continue;
        // The hero goes along with its materials and a new one takes its place. At a cost of 2,
        // three heroes become one.
        for (const { uid } of [hero, ...materials]) delete heroList[uid];
        gainHero(call.player, call, hero.id, nextQuality(hero));
      }
    }
    return { heroList };
  },

  // The heroes that the stars consumed come back as universal items.
  hero_reset_quality: ({ uid }, call) => {
    const { slot, hero } = ownedHero(call, uid);
    demand(starsOf(hero.quality) > 0, ReplyCode.NotPossible, 'The hero has no stars');
    while (starsOf(hero.quality) > 0) {
      // The quality is lowered first, so that the cost read next is that of the step being undone.
      hero.quality = HERO_QUALITIES[HERO_QUALITIES.indexOf(hero.quality) - 1];
      const count = breakCostOf(call, hero)?.count ?? 0;
      refund(call, [{ id: universalItem(baseOf(hero.quality), hero.type), count }]);
    }
    // The lower quality may allow fewer levels, so the slot is cut back and the difference
    // refunded. A reserve hero has no level to adjust.
    if (slot) capLevel(call, slot, levelLimit(call, hero));
    return { heroInfo: hero };
  },

  hero_reset_level: ({ type }, call) => {
    const { slot } = filledSlot(call, type);
    demand(slot.level > 1, ReplyCode.NotPossible, 'The hero is at level 1');
    // Refunds each level above the first, while the hero stays in its slot.
    capLevel(call, slot, 1);
    return { typeList: heroesOf(call).typeList };
  },
});

/**
 * A new player gets one slot per hero type at level 1. All start locked, until heroesOf compares
 * them with the campaign level.
 */
export default family({
  commands: openFrom('Hero_Unlock', heroCommands, 'hero_list'),
  blank: {
    heroesGained: 0,
    character: {
      hero: {
        typeList: keyed(HERO_TYPES, (type) => ({ type, level: 1, unlock: false, heroInfo: {} })),
        heroList: {},
      },
    },
  },
});
