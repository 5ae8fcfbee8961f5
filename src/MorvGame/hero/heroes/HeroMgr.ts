/*
 * Answers questions about the player's heroes from two maps, the slots by type and the reserve by
 * uid, and changes both when the server replies to a command. Fielding a hero moves its record
 * from the reserve to a slot, and removal moves it back. Comparisons use a quality's rank, its
 * position in `HERO_QUALITIES`, or its base. Commands sent through `send` apply the reply, then
 * announce `HERO_MODIFIED`, then call back, so listeners and callers see the new state. The
 * reserve is replaced when `hero_list` replies, so answers that depend on it can change then.
 */
import type { AnimationClip, SpriteFrame } from '#engine/assets';
import { owned } from '#game/city/items/purse';
import { openAwardDialog } from '#game/city/rewards/openAwardDialog';
import { DEFAULT_HEAD, heads, loadClip } from '#game/hero/heroes/heroArt';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { lang } from '#main/lang/Language';
import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import {
  baseOf,
  experienceBook,
  HERO_QUALITIES,
  HERO_TYPES,
  SAME_HERO,
  UNIVERSAL_BASES,
  universalItem,
} from '#main/player/hero/heroLadder';
import { inRecord } from '#main/player/inRecord';
import type { ItemGain } from '#main/player/items/HItems';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { HeroPart, HeroRecord, HeroSlotRecord, ItemList } from '#main/player/records';
import {
  heroAttributeConfig,
  heroSkillConfig,
  heroUpgradeConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';

/**
 * Types, ids and qualities arrive as numbers or as strings, so compare them with `same` and not
 * with `===`.
 */
type Id = number | string;
type Replied<C extends CommandName> = (reply: ReplyOf<C>) => void;

/** A fielded hero, with the level that its stats use. */
export type Fielded = Partial<Pick<HeroRecord, 'id' | 'quality' | 'level'>>;

/** A held universal hero item, which stands in for one material hero. */
export interface UniversalEntry {
  id: string;
  itemId: string;
  count: number;
  quality: string;
  type: string;
  item: true;
}

/**
 * Applies when the system table has no seat row for a type.
 */
const DEFAULT_SEAT_LEVEL = 26;
const FIRST_HERO = '71002';
/** From base quality 2, this warrior raises the attack of every fielded hero. */
const WAR_CRY = { type: 4, heroId: '74002', leastBase: 2, skill: '4_6' };
/** The mode of `getKTP` that spares universal items and materials from this rank up. */
const SPARING = { mode: 1, rank: 4 };

/**
 * Object keys are strings, so a lookup with 4 or '4' finds the same entry. A key outside the list
 * gives undefined, which callers must handle.
 */
const keyed = <K extends Id, V>(keys: readonly K[], value: (key: K, index: number) => V) =>
  Object.fromEntries(keys.map((key, i) => [key, value(key, i)])) as Readonly<Record<Id, V | undefined>>;

/**
 * A missing value matches nothing, not even another missing value, so two absent ids don't count
 * as the same hero.
 */
const same = (a: Id | undefined, b: Id | undefined): boolean => a !== undefined && String(a) === String(b);

/**
 * An emptied slot keeps a `heroInfo` object without a uid, so the uid decides whether the slot is
 * filled.
 */
const heroIn = (slot: HeroSlotRecord | undefined): HeroRecord | null =>
  slot?.heroInfo?.uid ? (slot.heroInfo as HeroRecord) : null;

const inHeroes = inRecord(({ hero }) => hero);

/** Holds the player's heroes: one slot for each type, and the reserve. The flag `other` selects `typeList2`. */
export class HeroMgr extends ModuleBase {
  @inHeroes('typeList', {}) typeList: HeroPart['typeList'];
  /** A second set of fielded heroes, in the order of the types. */
  typeList2: Fielded[] = [];
  /** The reserve, by uid. */
  @inHeroes('heroList', {}) heroList: HeroPart['heroList'];
  /**
   * Loaded clips, keyed by the hero id joined to the folder name.
   */
  readonly animtMap = new Map<string, AnimationClip>();
  readonly head_arr = heads;
  /** Universal items by base quality, then by type. */
  readonly hero_gl_item = keyed(UNIVERSAL_BASES, (base) =>
    keyed(HERO_TYPES, (type) => universalItem(base, type)),
  );
  /** The rank and the base of each quality. */
  readonly qz = keyed(HERO_QUALITIES, (_, i) => i + 1);
  readonly bgqz = keyed(HERO_QUALITIES, baseOf);
  /**
   * Set only by a successful `hero_list` reply; until then each call sends a request.
   */
  isGetHeroList = false;
  readonly itemIdArr = keyed(HERO_TYPES, experienceBook);
  /** The uid of a new hero that waits for the first-hero popup. */
  openShowGetHero = '';

  static get Instance(): HeroMgr {
    return ModuleBase.instanceOf(HeroMgr);
  }

  /** All that it holds is in the player's record. */
  Init(): void {}

  // Slots and reserve

  GetAll(): HeroRecord[] {
    return Object.values(this.heroList).filter((hero) => hero?.id);
  }

  getFightTypeList(): HeroSlotRecord[] {
    return Object.values(this.typeList).filter(heroIn);
  }

  getFightHeroInfo(type: Id): HeroRecord | null {
    return heroIn(this.typeList[type]);
  }

  isFight(type: Id, uid: string | undefined): boolean {
    return !!uid && this.getFightHeroInfo(type)?.uid === uid;
  }

  addHero(hero: HeroRecord): void {
    this.heroList[hero.uid] = hero;
  }

  // Qualities

  getQualityV(quality: Id | undefined): number {
    // An unknown or missing quality counts as rank 1, so it outranks nothing.
    return this.qz[quality ?? ''] ?? 1;
  }

  getBgQualityV(quality: Id | undefined): number {
    return this.bgqz[quality ?? ''] ?? 1;
  }

  // Seats and stats

  heroSeatISUnlock(type: Id): boolean {
    // One passed seat level is enough if a type has several rows.
    return seatsOf(type).some(({ level }) => hasPassed(level));
  }

  // What the player can do now

  /** Whether the hero can break through. */
  getKTP(hero: Partial<Pick<HeroRecord, 'uid' | 'id' | 'quality'>> & { type?: Id }, mode = 0): boolean {
    const { type = '', quality = '' } = hero;
    // A quality without a break cost can't be raised.
    const cost = heroAttributeConfig.GetConfig(quality)?.breakCost;
    if (!cost) return false;
    const needsCopies = Number(cost.type) === SAME_HERO;
    const isSparing = mode === SPARING.mode;
    // The hero can't consume itself, but the fielded hero of its type does count as a material for
    // a reserve hero.
    const materials = this.allOfType(type).filter(
      (each) =>
        each.uid !== hero.uid &&
        same(each.quality, cost.quality) &&
        (!needsCopies || same(each.id, hero.id)) &&
        !(isSparing && this.getQualityV(each.quality) >= SPARING.rank),
    );
    // Universal items can't replace a copy of the same hero, and the sparing mode leaves them out.
    // For a cost of 2 with one fitting hero and one item, mode 0 gives 1 + 1 and passes, while
    // mode 1 gives 1 and fails.
    const items = needsCopies || isSparing ? 0 : this.getbagGLitemCount(this.getBgQualityV(quality), type);
    return materials.length + items >= cost.count;
  }

  /** Whether a reserve hero is the better choice for its slot. */
  getIsQZhight(hero: HeroRecord): boolean {
    if (!this.heroSeatISUnlock(hero.type)) return false;
    const fielded = this.getFightHeroInfo(hero.type);
    // An equal rank doesn't beat the fielded hero. For an empty slot the best of the reserve
    // qualifies, and heroes that tie for the best all do.
    return fielded ? this.outranks(hero, fielded) : this.getTypeQZhight(hero);
  }

  /** Whether no reserve hero of the same type outranks this one. */
  getTypeQZhight(hero: HeroRecord): boolean {
    return !this.GetAll().some((each) => same(each.type, hero.type) && this.outranks(each, hero));
  }

  getIsAllQZhight(): boolean {
    return this.GetAll().some((hero) => this.getIsQZhight(hero));
  }

  getIsAllKTP(mode = 0): boolean {
    return [...this.allFielded(), ...this.GetAll()].some((hero) => this.getKTP(hero, mode));
  }

  /** Uses the heroes held now, and requests the full list if it hasn't been fetched yet. */
  getShowRed(): boolean {
    // The request isn't awaited: the result below uses the present reserve, and `HERO_MODIFIED`
    // tells listeners to ask again once the list has come.
    this.hero_list();
    return this.getIsAllKTP() || this.getIsAllQZhight();
  }

  // Items

  getGLitem(type: Id, base: Id): string | undefined {
    return this.hero_gl_item[base]?.[type];
  }

  getbagGLitemCount(base: Id, type: Id): number {
    return held(this.getGLitem(type, base));
  }

  // Art

  getHead(id: Id): string {
    return this.head_arr[id] ?? DEFAULT_HEAD;
  }

  // Commands

  /** Fetches the reserve once per session. Later calls call back at once, without a reply. */
  hero_list(callback?: (reply?: ReplyOf<'hero_list'>) => void): void {
    // The callback still runs here, so callers needn't know whether the list was fetched before.
    if (this.isGetHeroList) {
      callback?.();
      return;
    }
    // Not `postOnce`: every caller that waits for the list gets the one reply.
    NetworkClient.DoGamePostAsync('hero_list', {}, (reply) => {
      // A failed reply leaves the flag unset, so a later call tries again. The callback doesn't
      // run in that case.
      if (reply.r !== 0) return;
      this.isGetHeroList = true;
      this.heroList = reply.hero.heroList;
      Dispatcher.dispatch(EventNames.HERO_MODIFIED);
      callback?.(reply);
    });
  }

  /**
   * Entries of the second set carry their own level. Those of the first are the bare hero records,
   * without the slot's level, which `fieldedIn` adds.
   */
  private allFielded(other = false): Fielded[] {
    return other
      ? this.typeList2.filter((hero) => hero?.id)
      : this.getFightTypeList().map((slot) => slot.heroInfo);
  }

  /** The fielded hero of a type, then its reserve. */
  private allOfType(type: Id): HeroRecord[] {
    const fielded = this.getFightHeroInfo(type);
    const reserve = this.GetAll().filter((hero) => same(hero.type, type));
    return fielded ? [fielded, ...reserve] : reserve;
  }

  private outranks(hero: HeroRecord, rival: HeroRecord): boolean {
    return this.getQualityV(hero.quality) > this.getQualityV(rival.quality);
  }

  // Nothing calls the members below

  getTypeList(): HeroPart['typeList'] {
    return this.typeList;
  }

  getFightSolt(type: Id): HeroSlotRecord | undefined;
  getFightSolt(type: Id, other: boolean): HeroSlotRecord | Fielded | undefined;
  getFightSolt(type: Id, other = false): HeroSlotRecord | Fielded | undefined {
    // The second set is an array from 0 while types count from 1, so type 4 is at index 3.
    return other ? this.typeList2[Number(type) - 1] : this.typeList[type];
  }

  getheroInfo(type: Id, uid: string): HeroRecord | undefined {
    const fielded = this.getFightHeroInfo(type);
    // Falls back to the reserve by uid alone; the type matters only for the fielded hero.
    return fielded?.uid === uid ? fielded : this.heroList[uid];
  }

  getFightHeroById(id: Id, other = false): Fielded | undefined {
    return this.allFielded(other).find((hero) => same(hero.id, id));
  }

  heroUnLock(type: Id, id: Id): boolean {
    return [this.getFightHeroInfo(type), ...this.GetAll()].some((hero) => same(hero?.id, id));
  }

  updateLevel(slot: HeroSlotRecord): void {
    this.typeList[slot.type] = slot;
  }

  setFightHeroInfo(type: Id, hero: HeroRecord): void {
    const slot = this.typeList[type];
    const previous = heroIn(slot);
    if (previous) {
      this.addHero(previous);
      // The level belongs to the slot and passes to the new hero, so a swap caps it at that hero's
      // limit: a slot at level 50 drops to 40 if the limit is 40. Without a row for the quality
      // the level stays.
      slot.level = Math.min(
        slot.level,
        heroAttributeConfig.GetConfig(hero.quality)?.levelLimit ?? slot.level,
      );
    }
    slot.heroInfo = hero;
    delete this.heroList[hero.uid];
  }

  setHeroRemoval(type: Id): void {
    const hero = this.getFightHeroInfo(type);
    if (hero) this.addHero(hero);
    this.typeList[type].heroInfo = {};
  }

  /** Applies a breakthrough and removes the heroes that it consumed. */
  setHeroTPInfo(hero: HeroRecord, ...materials: (Pick<HeroRecord, 'uid'> | null | undefined)[]): void {
    // A fielded hero's record is replaced whole, while a reserve hero only takes over the new
    // quality.
    if (this.isFight(hero.type, hero.uid)) this.typeList[hero.type].heroInfo = hero;
    else if (this.heroList[hero.uid]) this.heroList[hero.uid].quality = hero.quality;
    // Callers may pass null for a material that wasn't used.
    for (const material of materials) if (material) delete this.heroList[material.uid];
  }

  /** Returns the quality one rank lower. */
  getQualityUp(quality: Id): string {
    // Ranks start at 1 and indexes at 0, so rank 3 reads index 1, which is rank 2. Below the
    // lowest rank the result stays '1'.
    return HERO_QUALITIES[this.getQualityV(quality) - 2] ?? '1';
  }

  getQualityNext(quality: Id): string {
    // A rank is also the index of the next quality: rank 3 reads index 3, which is rank 4. The
    // highest quality and an unknown one both give '6'.
    return HERO_QUALITIES[this.qz[quality] ?? -1] ?? '6';
  }

  getFightTypeHightQuality(): number {
    // The leading 1 keeps the result at the lowest rank when no hero is fielded; `Math.max` of
    // nothing would be -Infinity.
    return Math.max(1, ...this.allFielded().map(({ quality }) => this.getQualityV(quality)));
  }

  getFightTypeQualityCount(leastBase: number, other = false): number {
    return this.allFielded(other).filter(({ quality }) => this.getBgQualityV(quality) >= leastBase).length;
  }

  /** Returns the highest quality in which the player owns this hero. */
  getZHightQZ(type: Id, id: Id): string {
    return this.allOfType(type)
      .filter((hero) => same(hero.id, id))
      .reduce(
        (best, { quality }) => (this.getQualityV(quality) > this.getQualityV(best) ? quality : best),
        '1',
      );
  }

  getHeroUnlockLevel(type: Id): number {
    // Takes the first seat row of the type, whereas `heroSeatISUnlock` accepts any of them.
    return Number(seatsOf(type)[0]?.level ?? DEFAULT_SEAT_LEVEL);
  }

  getAttack(type: Id, other = false): number {
    const hero = this.fieldedIn(type, other);
    const attack = hero?.id ? statOf(hero, 'attack') : 0;
    const warrior = this.fieldedIn(WAR_CRY.type, other);
    const cries = same(warrior?.id, WAR_CRY.heroId) && baseOf(String(warrior?.quality)) >= WAR_CRY.leastBase;
    const bonus = cries ? (heroSkillConfig.GetConfig(WAR_CRY.skill)?.parameter1 ?? 0) : 0;
    // The skill's parameter is in thousandths: an attack of 500 with a parameter of 100 gives 500
    // * 1.1 = 550. The bonus applies to each hero's attack, the warrior's own included.
    return attack * (1 + bonus / 1000);
  }

  getHp(type: Id, other = false): number {
    const hero = this.fieldedIn(type, other);
    return hero ? statOf(hero, 'hp') : 0;
  }

  getAllAttack(): number {
    return Object.keys(this.typeList).reduce((sum, type) => sum + this.getAttack(type), 0);
  }

  /** Whether the slot can level up. */
  isKUpgrade(slot: HeroSlotRecord): boolean {
    const hero = heroIn(slot);
    const cost = heroUpgradeConfig.GetConfig(slot.level);
    if (!hero || !cost) return false;
    // A quality without a row has limit 0, so its slot can't level up.
    if (slot.level >= (heroAttributeConfig.GetConfig(hero.quality)?.levelLimit ?? 0)) return false;
    return held(Item.coins) >= cost.coinCost && held(this.getItem(hero.type)) >= cost.itemCost;
  }

  /** Returns the experience book of a type. */
  getItem(type: Id): string | undefined {
    return this.itemIdArr[type];
  }

  isGL(base: Id, itemId: Id): boolean {
    return HERO_TYPES.some((type) => same(this.getGLitem(type, base), itemId));
  }

  getbagGLitem(): UniversalEntry[] {
    // Builds an entry for each pair of base and type first; those with a count of 0 are dropped
    // below.
    const entries = UNIVERSAL_BASES.flatMap((base) =>
      HERO_TYPES.map((type): UniversalEntry => {
        const id = universalItem(base, type);
        return { id, itemId: id, count: held(id), quality: String(base), type: String(type), item: true };
      }),
    );
    return entries.filter(({ count }) => count > 0);
  }

  getUrl(id: Id): string {
    return `formalUI/hero/avater/hero_${id}`;
  }

  getImg(id: Id): Promise<SpriteFrame | undefined> {
    return RES.loadImgAsync(`${this.getUrl(id)}/run/0`);
  }

  getHeroID(head: string): string | null {
    return Object.keys(this.head_arr).find((id) => this.head_arr[id] === head) ?? null;
  }

  async getAnim(id: Id, name: string, mirrored = false): Promise<AnimationClip | undefined> {
    const folder = mirrored ? `${name}_f` : name;
    // Mirrored clips lie in a folder of their own, so the key needs the folder: id 71002 with a
    // mirrored 'run' is '71002run_f'. A clip that fails to load isn't stored, so the next call
    // tries again.
    const clip = this.animtMap.get(id + folder) ?? (await loadClip(`${this.getUrl(id)}/${folder}`, name));
    if (clip) this.animtMap.set(id + folder, clip);
    return clip;
  }

  getAnimIdle(id: Id, mirrored = false): Promise<AnimationClip | undefined> {
    return this.getAnim(id, 'idle', mirrored);
  }

  getAnimRun(id: Id, mirrored = false): Promise<AnimationClip | undefined> {
    return this.getAnim(id, 'run', mirrored);
  }

  getAnimHit(id: Id, mirrored = false): Promise<AnimationClip | undefined> {
    return this.getAnim(id, 'hit', mirrored);
  }

  /** Celebrates the awaited hero if it is the player's first. */
  showGetHero(): void {
    const [hero, ...others] = Object.values(this.heroList);
    // The popup needs exactly one hero in the reserve, and it must be the awaited one.
    if (others.length > 0 || hero?.uid !== this.openShowGetHero || !same(hero.id, FIRST_HERO)) return;
    openPanel(UIe.Prefab.heroGet, hero);
    this.openShowGetHero = '';
  }

  hero_upgrade(type: Id, isQuick = false, callback?: Replied<'hero_upgrade'>): void {
    send('hero_upgrade', { type, isQuick }, callback, ({ items, typeInfo }) => {
      ItemManager.Instance.UpdateItems(items);
      // Read before `updateLevel` replaces the slot, or the success panel would get the new level
      // as the old one.
      const old_level = this.typeList[type]?.level;
      this.updateLevel(typeInfo);
      openPanel(UIe.Prefab.heroUpSuccess, { heroInfo: typeInfo, old_level });
    });
  }

  hero_played(hero: HeroRecord, callback?: Replied<'hero_played'>): void {
    send('hero_played', { type: hero.type, uid: hero.uid }, callback, ({ items }) => {
      // The refund follows the move; `send` announces the change only after both.
      this.setFightHeroInfo(hero.type, hero);
      showRefund(items);
    });
  }

  hero_removal(type: Id, callback?: Replied<'hero_removal'>): void {
    send('hero_removal', { type }, callback, () => this.setHeroRemoval(type));
  }

  hero_break_quality(
    body: DataOf<'hero_break_quality'>,
    first?: HeroRecord | null,
    second?: HeroRecord | null,
    callback?: Replied<'hero_break_quality'>,
  ): void {
    send('hero_break_quality', body, callback, ({ items, heroInfo }) => {
      if (items) ItemManager.Instance.UpdateItems(items);
      openPanel(UIe.Prefab.heroTpSuccess, heroInfo);
      this.setHeroTPInfo(heroInfo, first, second);
    });
  }

  hero_quick_break_quality(callback?: (newHeroes: HeroRecord[]) => void): void {
    postOnce('hero_quick_break_quality', {}, ({ heroList }) => {
      // Compares with the old reserve, so this must run before the next line replaces it. Heroes
      // whose uid was already there aren't reported, even if their quality rose.
      const newHeroes = Object.values(heroList).filter(({ uid }) => !this.heroList[uid]);
      this.heroList = heroList;
      Dispatcher.dispatch(EventNames.HERO_MODIFIED);
      callback?.(newHeroes);
    });
  }

  /** `type` and `level`, the slot's level after the reset, are given for a fielded hero only. */
  hero_reset_quality(
    type: Id | null | undefined,
    uid: string,
    level: number,
    callback?: Replied<'hero_reset_quality'>,
  ): void {
    send('hero_reset_quality', { type, uid }, callback, ({ items, heroInfo }) => {
      // Merges into the slot, so its other fields survive; a hero without a type goes to the
      // reserve.
      if (heroInfo && type) Object.assign(this.typeList[type], { heroInfo, level });
      else if (heroInfo) this.addHero(heroInfo);
      const quality = heroInfo?.quality ?? '4';
      // Universal items of this base get the quality added for the award dialog; other gains pass
      // through unchanged.
      showRefund(items, (gain) => (this.isGL(quality, gain.id) ? { ...gain, quality } : gain));
    });
  }

  hero_reset_level(type: Id, callback?: Replied<'hero_reset_level'>): void {
    send('hero_reset_level', { type }, callback, ({ items, typeList }) => {
      // The reply carries all slots, so the whole map is replaced and slot objects held from
      // before go stale.
      this.typeList = typeList;
      showRefund(items);
    });
  }

  private fieldedIn(type: Id, other: boolean): Fielded | undefined {
    if (other) return this.typeList2[Number(type) - 1];
    const hero = this.getFightHeroInfo(type);
    // Copies the hero so that the slot's level can stand in for its own without changing the
    // stored record.
    return hero ? { ...hero, level: this.typeList[type].level } : undefined;
  }
}

/**
 * A type without an item gives undefined, which counts as none held.
 */
const held = (itemId: string | undefined): number => (itemId ? owned(itemId) : 0);

const seatsOf = (type: Id) => (systemConfigs.Hero_seat_levels ?? []).filter((seat) => same(seat.type, type));

/**
 * Level 1 has the basic value: with a basic of 100 and 10 added per level, level 5 gives 100 + 4 *
 * 10 = 140. An unknown quality gives 0.
 */
function statOf({ quality = '', level = 1 }: Fielded, stat: 'attack' | 'hp'): number {
  const row = heroAttributeConfig.GetConfig(quality);
  return row ? row[`${stat}Basic`] + (Number(level) - 1) * row[`${stat}Add`] : 0;
}

function send<C extends CommandName>(
  cmd: C,
  data: DataOf<C>,
  callback: Replied<C> | undefined,
  apply: Replied<C>,
): void {
  // Keep this order: listeners and the callback read the manager, so the reply must be applied
  // before either runs.
  postOnce(cmd, data, (reply) => {
    apply(reply);
    Dispatcher.dispatch(EventNames.HERO_MODIFIED);
    callback?.(reply);
  });
}

function showRefund(items: ItemList | undefined, present = (gain: ItemGain) => gain): void {
  // The items are booked here as well as shown, so a caller mustn't pass the same list to
  // `UpdateItems` itself. Without items no dialog opens.
  const gains = items && ItemManager.Instance.UpdateItems(items);
  if (gains) openAwardDialog({ gains: gains.map(present) }, { note: lang.format('resetRweard') });
}
