// The player's record as the client holds it, next to the one that a fresh login brings.

import { GameTime } from '#main/core/time/GameTime';
import { HEquipments } from '#main/player/equipment/HEquipments';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { HGemstones } from '#main/player/gems/HGemstones';
import { HSkin } from '#main/player/hero/HSkin';
import { HItems } from '#main/player/items/HItems';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { HMails } from '#main/player/mail/HMails';
import { HGlobal } from '#main/player/progress/HGlobal';
import { HPhantom } from '#main/player/progress/HPhantom';
import { HPVE } from '#main/player/progress/HPVE';
import { HWall } from '#main/player/progress/HWall';
import type { CharacterReply, EquipmentListPart, GemListPart, MailRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { HSkills } from '#main/player/skills/HSkills';

/**
 * Just the holders that `shown` reads, so that it accepts both the client's `SPlayer` and the
 * loose set of holders that `freshRecord` puts together.
 */
type Holders = Pick<
  SPlayer,
  | 'hItems'
  | 'hEquipments'
  | 'hGemstones'
  | 'hPve'
  | 'hSkills'
  | 'hSkin'
  | 'hWall'
  | 'hGlobal'
  | 'hPhantom'
  | 'hMails'
>;

/** Queries the server without touching the client's record. */
export type Read = <R>(cmd: string, data?: object) => Promise<R>;

/** Returns the first difference between the client's record and that of a fresh login, or undefined. */
export async function differenceFromLogin(read: Read): Promise<string | undefined> {
  // The records come first in the list, so a difference in the data is reported before one in the
  // values derived from it.
  for (const { held, fresh } of await compareWithLogin(read)) {
    const difference = firstDifference(held, fresh);
    if (difference) return difference;
  }
  return undefined;
}

/** Returns what the client holds and what screens derive from it, each next to its state after a fresh login. */
export async function compareWithLogin(read: Read): Promise<{ held: object; fresh: object }[]> {
  // The client's record is read before the wait for the server. `read` must leave that record
  // alone, or the two sides would no longer be independent.
  const records = { held: heldRecord(), fresh: await freshRecord(read) };
  // Must be taken before the rebuild below, since it reads the same models that the rebuild
  // refreshes.
  const held = onScreens();
  // Rebuilds the models from the client's own record, not from the server's answer. The second
  // pair therefore shows whether models updated step by step equal models built from scratch. The
  // rebuilt models stay in place afterwards.
  Morv.hEquipSystem.initAllEquipData();
  Morv.hEquipSystem.initInGameStart();
  Morv.gemSystem.init();
  return [records, { held, fresh: onScreens() }];
}

export function heldRecord(): object {
  // The bag is read from `ItemManager`, which is filled apart from `hItems`. Items with a count of
  // 0 are dropped, as `shown` does for its own lists.
  const bag = ItemManager.Instance.GetAll().filter(({ count }) => count > 0);
  return { ...shown(SPlayer.Inst), bag: Object.fromEntries(bag.map(({ id, count }) => [id, count])) };
}

export async function freshRecord(read: Read): Promise<object> {
  // Three queries are needed, since the full lists of pieces and gems come apart from the
  // character. The answers go into new holders, so nothing is written to `SPlayer.Inst`.
  const { character } = await read<CharacterReply>('global_get_character', { isLogin: true });
  const { equipment } = await read<{ equipment: EquipmentListPart }>('equipment_list');
  const { gem } = await read<{ gem: GemListPart }>('gem_list');
  const holders = {
    hItems: new HItems(character.items),
    hEquipments: new HEquipments(character.equipment),
    hGemstones: new HGemstones(character.gem),
    hPve: new HPVE(character.pve),
    hSkills: new HSkills(character.skills),
    hSkin: new HSkin(character.skin),
    hWall: new HWall(character.wall),
    hGlobal: new HGlobal(character.global),
    hPhantom: new HPhantom(),
    hMails: new HMails(),
  };
  // The holders made from the character get their lists here, before `shown` reads them.
  holders.hEquipments.initEquipmentList(equipment);
  holders.hGemstones.initGemList(gem);
  holders.hPhantom.count = character.tasks.phatom.count;
  holders.hMails.updateData((await read<{ mails: MailRecord[] }>('mail_get_mails')).mails);
  const seen = shown(holders);
  // There is no second `ItemManager` to ask, so the item counts themselves serve as the expected
  // bag. The client's bag must thus agree with the server's items, not just with its own.
  return { ...seen, bag: seen.items };
}

/** Everything in the holders that a player could see. */
function shown(holders: Holders) {
  const { hItems, hEquipments, hGemstones, hPve, hSkills, hSkin, hWall, hPhantom, hMails } = holders;
  // `recovery_time` and `CornucopiaPicked` are taken out and not compared. `shopNewExchange` is
  // taken out too, but returns below as `exchanged`, without the `time` of its entries.
  const { recovery_time: _, CornucopiaPicked, shopNewExchange, ...global } = holders.hGlobal;
  // Only the names of the places count, sorted because the order in which a piece was put on must
  // not matter. A missing list gives an empty array.
  const places = (planList: object | undefined) => Object.keys(planList ?? {}).sort();
  // Fields set to undefined count as absent in both `toEqual` and `firstDifference`. That is how
  // `useSkillMap` and expired mails drop out of the comparison. A mail whose `expire` is 0 is
  // always kept.
  return {
    items: byKey(heldOf(hItems.items), ({ count }) => count.value),
    slots: byKey(hEquipments.equipments, ({ level }) => level.value),
    plan: hEquipments._planId,
    pieces: byKey(
      heldOf(hEquipments.equipmentList),
      ({ id, count, isLock, planList, attributes, specialAttribute }) => ({
        id,
        count: count.value,
        isLock: isLock.value,
        places: places(planList),
        attributes: Object.fromEntries(attributes),
        specialAttribute,
      }),
    ),
    worn: byKey(hEquipments.equipmentPlan!, (slots) => byKey(slots, (piece) => piece?.uid)),
    gems: byKey(heldOf(hGemstones.gemList), ({ id, count, isLock, planList }) => ({
      id,
      count: count.value,
      isLock: isLock.value,
      places: places(planList),
    })),
    sockets: byKey(hGemstones.gemPlan, (slots) =>
      byKey(slots, (sockets) => byKey(sockets, ({ uid }) => uid)),
    ),
    global,
    exchanged: byKey(Object.entries(shopNewExchange ?? {}), ({ time: _, ...seen }) => seen),
    levels: byKey(hPve.levels, (level) => ({ ...level })),
    skills: byKey(hSkills.skills, ({ level }) => level.value),
    skins: Object.fromEntries(hSkin.getSkinMap()),
    skinSkills: [hSkin.planId, hSkin.useSkillData],
    wall: { ...hWall, useSkillMap: undefined },
    phantomAttempts: hPhantom.count,
    // An expired mail leaves the list with the next look into the mailbox.
    mails: byKey(hMails.mails, (mail) => (mail.expire > 0 && mail.expire <= GameTime.Now ? undefined : mail)),
  };
}

/** The values that screens and formulas derive from the record. */
function onScreens(): object {
  const { hEquipSystem, gemSystem } = Morv;
  // Joins the three values into one string, so a difference in any of them shows up as a single
  // changed entry.
  const inBag = ({ count, isUse, isLock }: { count: number; isUse: boolean; isLock: unknown }) =>
    [count, isUse, isLock].join();
  // Models with no copies left may linger until the next rebuild, which leaves them out, so they
  // are ignored on both sides.
  const held = <T extends { realCount: number }>(models: Iterable<[string, T]>) =>
    [...models].filter(([, { realCount }]) => realCount > 0);
  return {
    pieces: byKey(held(hEquipSystem.getAllEquips()!), (piece) => [inBag(piece), piece.totalAttackCE]),
    worn: [1, 2, 3].map((plan) => byKey(hEquipSystem.getEquipBySchemeIndex(plan) ?? [], ({ uid }) => uid)),
    gems: byKey(held(gemSystem.gemstoneMap), inBag),
    attack: LogicFormula.calculateTotalAttack(),
    power: LogicFormula.calculateTotalCE(),
  };
}

/** Empty stacks may stay in the client's lists, so they are filtered out. */
function heldOf<K, T extends { count: { value: number } }>(stacks: Iterable<[K, T]>): [K, T][] {
  return [...stacks].filter(([, { count }]) => count.value > 0);
}

/**
 * Turns a Map or a list of pairs into a plain object. Keys become strings, so 1 and '1' are the
 * same key and the later entry wins. The order of the entries stops mattering for the comparison.
 */
function byKey<T, S>(entries: Iterable<[string | number, T]>, show: (value: T) => S): Record<string, S> {
  return Object.fromEntries(Array.from(entries, ([key, value]) => [key, show(value)]));
}

/** An absent field equals an undefined one. */
function firstDifference(held: unknown, fresh: unknown, path = ''): string | undefined {
  // Settles equal primitives, shared references and two absent fields. NaN equals itself here.
  if (Object.is(held, fresh)) return undefined;
  // Reached when at least one side is a primitive, null or absent. With `{ bag: { 5: 2 } }` held
  // and `{ bag: { 5: 3 } }` fresh, the path has grown to `/bag/5` and the text is "/bag/5 is 2,
  // not 3".
  if (!isRecord(held) || !isRecord(fresh))
    return `${path} is ${JSON.stringify(held)}, not ${JSON.stringify(fresh)}`;
  const [a, b] = [fieldsOf(held), fieldsOf(fresh)];
  // Goes through the keys of both sides, so a field that only the fresh record has is found too.
  // The side that lacks it gives undefined.
  for (const key of new Set([...a.keys(), ...b.keys()])) {
    const difference = firstDifference(a.get(key), b.get(key), `${path}/${key}`);
    if (difference) return difference;
  }
  return undefined;
}

/**
 * The second test excludes null, whose `typeof` is also 'object'. Arrays and Maps pass.
 */
const isRecord = (value: unknown): value is object => typeof value === 'object' && !!value;

/**
 * `Object.entries` finds nothing in a Map, so a Map is used as it is.
 */
const fieldsOf = (record: object): ReadonlyMap<unknown, unknown> =>
  record instanceof Map ? record : new Map(Object.entries(record));
