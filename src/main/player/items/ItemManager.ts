/*
 * Keeps its own entry for each item and title id, apart from the stacks in HItems. Init fills the
 * items from the player record; after that, each ItemManagerUpdateItemsCopy message overwrites the
 * counts it lists and reports the differences to analytics. UpdateItems leaves these counts alone:
 * it announces a change and hands out the gains that HItems collected, so HItems must have
 * processed the response first. The bag queries join the entries with their item table rows at the
 * time of the call.
 */
import type { GameEvents, Listener } from '#engine/EventBus';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { Utils } from '#main/core/util/Utils';
import { BoxOpens } from '#main/player/items/BoxOpens';
import { HItem } from '#main/player/items/HItem';
import type { ItemGain } from '#main/player/items/HItems';
import { ItemCountData } from '#main/player/items/ItemCountData';
import type { ItemList } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { itemConfigs, systemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

type Id = string | number;
type Stack = { id: Id; count: number };

/** The boxes that players open themselves. */
const BAG_BOXES: readonly number[] = [BoxOpens.all, BoxOpens.chosen, BoxOpens.random];

/** Item queries for the UI: counts, the bag, its badge, and titles. Ids are compared as strings. */
export class ItemManager extends ModuleBase {
  /** Resources that regenerate automatically and aren't reported. */
  static readonly s_Id_Recovery_maps: readonly string[] = [
    'DE',
    'FE',
    'FL',
    'CE',
    'PT',
    'AW',
    'mini1_B',
    'navigation_stamina',
    'mausoleum_stamina',
  ];

  static get Instance(): ItemManager {
    return ModuleBase.instanceOf(ItemManager);
  }

  static IsItemByRecovery(id: string): boolean {
    return ItemManager.s_Id_Recovery_maps.includes(id);
  }

  /**
   * Lookups hand out the stored entries themselves, so a change to a returned entry changes the
   * count held here.
   */
  private items = new Map<string, ItemCountData>();
  private titles = new Map<string, ItemCountData>();
  private temporary = new Map<string, ItemCountData>();

  constructor() {
    super();
    Core.message.on('ItemManagerUpdateItemsCopy', this.onItems, this);
  }

  // Counts

  /** Loads the items from a new player record. */
  Init(): void {
    // Needed because `put` keeps an existing entry: without clearing, a second Init would leave
    // the old counts in place.
    this.items.clear();
    this.titles.clear();
    for (const record of Object.values(SPlayer.Inst.playerInfo?.items ?? {})) {
      // Normalises the count in the player record itself, before it is copied: "12" becomes 12,
      // and a missing or non-numeric count becomes 0.
      record.count = Number(record.count) || 0;
      this.Add(new ItemCountData().Inject(record));
    }
  }

  get itemList(): ItemCountData[] {
    return Array.from(this.items.values());
  }

  /**
   * Has no effect if the id already has an entry; the counts aren't added up.
   */
  Add(entry: ItemCountData): void {
    put(this.items, entry);
  }

  Get(id: Id): ItemCountData | undefined {
    return this.items.get(String(id));
  }

  /** Creates an entry with count 0 if the player doesn't own the item. */
  GetItem(id: Id): ItemCountData {
    return this.Get(id) ?? put(this.items, counted(id, 0));
  }

  GetItemCount(id: Id): number {
    return this.Get(id)?.count ?? 0;
  }

  GetItemCountString(id: Id): string {
    return Utils.propertyNumberToString(this.GetItemCount(id));
  }

  /**
   * Titles are kept; Init clears those.
   */
  Clear(): void {
    this.items.clear();
    this.temporary.clear();
  }

  // Server responses

  /**
   * Emits ITEM_MODIFIED and returns the gains from the last response, for display as rewards. The player
   * record already has the new counts.
   */
  UpdateItems(
    items?: unknown,
    _a?: unknown,
    _b?: unknown,
    _c?: unknown,
    keep = true,
  ): ItemGain[] | undefined {
    // Sent before the check for gains, so listeners also hear of responses that only spend items.
    Dispatcher.dispatch(EventNames.ITEM_MODIFIED, items);
    const { hItems } = SPlayer.Inst;
    if (!hItems?.cacheRewards.length) return undefined;
    // A copy, because other screens append to `cacheRewards` and would otherwise change the
    // caller's list.
    const gains = [...hItems.cacheRewards];
    if (!keep) hItems.cacheRewards = [];
    return gains;
  }

  /** Applies new counts and reports what changed. */
  UpdateItemsCopy(
    items: ItemList | undefined,
    _a?: unknown,
    withRecovery = false,
    onlyTabled = true,
  ): number[] | undefined {
    if (!items) return undefined;
    // The difference must be taken before the entry is overwritten. With 5 held, a new total of 8
    // gives 3 and a total of 2 gives -3. An id seen for the first time starts from 0, so its whole
    // count is the difference.
    const changes = Object.values(items).map((record) => {
      const entry = this.GetItem(record.id);
      const count = HItem.countOf(record);
      const delta = count - entry.count;
      entry.count = count;
      return { id: String(record.id), delta };
    });
    // Limits what is reported and returned; by now every count in the list has been applied.
    const counted = changes.filter(
      ({ id }) =>
        (!onlyTabled || itemConfigs.GetConfig(id)) && (withRecovery || !ItemManager.IsItemByRecovery(id)),
    );
    if (!counted.length) return undefined;
    for (const { id, delta } of counted) TDTrackMgr.trackItemDelta(id, delta, '其他');
    // In the order of the records, but without their ids. Skipped records leave no gap, so
    // positions may not match the input.
    return counted.map(({ delta }) => delta);
  }

  /**
   * Uses the defaults, so regenerating resources and ids without a table row are updated but not
   * reported.
   */
  private onItems(_event: string, data: { items: ItemList }): void {
    this.UpdateItemsCopy(data.items);
  }

  /**
   * No-ops: equipment and gems are stored in the player record. Features still call these after a response.
   */
  UpdateEquips(_equips?: unknown): void {}
  UpdateGems(_gems?: unknown): void {}

  // Bag

  GetItemType(id: Id): number | undefined {
    return itemConfigs.GetConfig(id)?.type;
  }

  GetItemItemType(id: Id): number | undefined {
    return itemConfigs.GetConfig(id)?.itemType;
  }

  /** Returns true if tapping the item opens its "use" dialog. */
  GetItemShowItemBoxUse(id: Id): boolean {
    return Object.values<unknown>(BoxOpens).includes(this.GetItemItemType(id));
  }

  /** Sorted by the types in "Bag_Sort_First", then by descending quality, then by descending id. */
  GetItemsInBag(): ItemCountData[] {
    const first = systemConfigs.Bag_Sort_First ?? [];
    // Drops entries that have no table row or are hidden by it. The count plays no part.
    const shown = this.itemList.flatMap((entry) => {
      const row = itemConfigs.GetConfig(entry.id);
      return row && isShown(row) ? [{ entry, row, isFirst: first.includes(row.itemType) }] : [];
    });
    // A difference of 0 falls through to the next criterion. Ids are compared as text, so of "9"
    // and "10" the "9" comes first.
    shown.sort(
      (a, b) =>
        Number(b.isFirst) - Number(a.isFirst) ||
        Number(b.row.quality) - Number(a.row.quality) ||
        String(b.row._id).localeCompare(String(a.row._id)),
    );
    return shown.map(({ entry }) => entry);
  }

  /**
   * One matching entry is enough. Boxes that give everything count only if the bag shows them,
   * whereas choice and random boxes count even when hidden. An entry with count 0 is rejected
   * before its table row is looked up.
   */
  GetBagRedPoint(): boolean {
    return this.itemList.some(({ id, count }) => {
      const row = count > 0 && itemConfigs.GetConfig(id);
      if (!row) return false;
      const kind = Number(row.itemType);
      return BAG_BOXES.includes(kind) && (kind !== BoxOpens.all || isShown(row));
    });
  }

  // Nothing calls the members below

  get titleList(): ItemCountData[] {
    return Array.from(this.titles.values());
  }

  get tempItemList(): ItemCountData[] {
    return Array.from(this.temporary.values());
  }

  GetAll(): ItemCountData[] {
    return this.itemList;
  }

  /**
   * An id without an entry fails even when `count` is 0.
   */
  CheckItem(id: Id, count: number): boolean {
    const entry = this.Get(id);
    return !!entry && entry.count >= count;
  }

  /**
   * Each stack is compared with the full held count, so amounts for a repeated id aren't added up.
   * An empty list passes.
   */
  CheckItems(list: readonly Stack[]): boolean {
    return list.every(({ id, count }) => this.CheckItem(id, count));
  }

  /**
   * Changes the entry here, not the stack in HItems. If too few are held, nothing is subtracted
   * and no event is sent.
   */
  UseItem(id: Id, count: number): boolean {
    const entry = this.Get(id);
    if (!entry || entry.count < count) return false;
    entry.count -= count;
    Dispatcher.dispatch(EventNames.ITEM_MODIFIED, entry);
    return true;
  }

  /** Only checks that the player has all the items; nothing is consumed. */
  UseItems(list: readonly Stack[]): boolean {
    return this.CheckItems(list);
  }

  /**
   * Creates a missing entry first. Unlike UseItem, it sends no event.
   */
  AddItem(id: Id, count: number): void {
    this.GetItem(id).count += count;
  }

  AddItems(list: readonly Stack[]): void {
    for (const { id, count } of list) this.AddItem(id, count);
  }

  /**
   * Takes entries whose count is exactly 0 and skips unknown ids. The entry is shared with
   * `items`, so its count here follows later updates.
   */
  AddToTemp(list: readonly { id: Id }[]): void {
    for (const { id } of list) {
      const entry = this.Get(id);
      if (entry?.count === 0 && !this.temporary.has(entry.id)) put(this.temporary, entry);
    }
  }

  ClearTemp(): void {
    this.temporary.clear();
  }

  /** The bag has no badge for merging. */
  GetBagCompoundHonDianTips(_id?: Id): boolean {
    return false;
  }

  hechengRedTips(): boolean {
    return false;
  }

  /**
   * Also true for an id without a table row, as its kind becomes NaN, which matches no box.
   */
  GetItemNeedShowInfo(id: Id): boolean {
    return !BAG_BOXES.includes(Number(this.GetItemItemType(id)));
  }

  Addtitle(entry: ItemCountData): void {
    put(this.titles, entry);
  }

  GetTitle(id: Id): ItemCountData | undefined {
    return this.titles.get(String(id));
  }

  /**
   * Asking about an unknown title stores it with count 0, which is why GetTitleList filters by
   * count.
   */
  GetTitleCount(id: Id): number {
    return (this.GetTitle(id) ?? put(this.titles, counted(id, 0))).count;
  }

  GetTitleList(): string[] {
    return this.titleList.filter(({ count }) => count > 0).map(({ id }) => id);
  }

  /**
   * Replaces the whole set, so titles missing from `ids` are no longer owned. A repeated id still
   * counts once.
   */
  UpdateTitles(ids: readonly Id[]): void {
    this.titles.clear();
    for (const id of ids) put(this.titles, counted(id, 1));
  }

  /** State 1 means the player owns the title. */
  UpdateTitle(id: Id, state: number): void {
    if (!id) return;
    const title = this.GetTitle(id);
    // A lost title keeps its entry with count 0. An unknown one gets an entry only when it is
    // gained, but the event is sent in both cases.
    if (title) title.count = state === 1 ? 1 : 0;
    else if (state === 1) put(this.titles, counted(id, 1));
    Dispatcher.dispatch(EventNames.TITLE_MODIFIED);
  }

  AddEventListener<K extends keyof GameEvents>(
    name: K,
    handler: Listener<GameEvents[K]>,
    owner: unknown,
  ): void {
    Dispatcher.addEventListener(name, handler, owner);
  }

  RemoveEventListener<K extends keyof GameEvents>(
    name: K,
    handler: Listener<GameEvents[K]>,
    owner: unknown,
  ): void {
    Dispatcher.removeEventListener(name, handler, owner);
  }
}

function counted(id: Id, count: number): ItemCountData {
  return new ItemCountData().Inject({ id: String(id), count });
}

/** The first entry for an id wins. */
function put(entries: Map<string, ItemCountData>, entry: ItemCountData): ItemCountData {
  // Returns the entry it was given, even when an older one stays in the map. Callers that need the
  // stored entry must look it up first, as GetItem does.
  const key = String(entry.id);
  if (!entries.has(key)) entries.set(key, entry);
  return entry;
}

/**
 * A missing or empty `itemShow` counts as 0, so a row is shown unless it says otherwise.
 */
function isShown(row: ConfigRow<'Item'>): boolean {
  return Number(row.itemShow || 0) === 0;
}
