/*
 * Keeps one view model per item id of the legacy bag and answers queries by id, by id range and by
 * whether gems can be merged. Records come from SPlayer at game start and later from pushes, and
 * both ways end in createModel, which picks the model class by id. Models read their records
 * directly, so no counts are copied here. A gem model subscribes to Morv.hero when it is created,
 * so HeroSystem.initInGameStart has to run before initInGameStart if gems are to follow scheme
 * changes.
 */
import { Core } from '#main/core/Core';
import { mergeableGems } from '#main/player/equipment/mergePlans';
import { EGameItem } from '#main/player/items/EGameItem';
import { Morv } from '#main/player/Morv';
import { BackpackDataModel } from '#main/player/older/BackpackDataModel';
import { CurrencyModel } from '#main/player/older/CurrencyModel';
import { GemstoneModel } from '#main/player/older/GemstoneModel';
import { ItemHelper2 } from '#main/player/older/ItemHelper2';
import { SBackpackData } from '#main/player/older/records/SBackpackData';
import { SPlayer } from '#main/player/SPlayer';
import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

/**
 * The legacy protocol's bag, populated by its pushes. In the current game it holds only an empty secret
 * scroll.
 */
export class BackpackSystem {
  private readonly currency = new CurrencyModel();
  private readonly models = new Map<number, BackpackDataModel>();
  secretScroll: BackpackDataModel | undefined;

  constructor() {
    Morv.backpackSystem = this;
    Morv.currency = this.currency;
    Core.message.on('Protocol_11000', this.onItemsChanged, this);
    Core.message.on('Protocol_10920', this.onItemTold, this);
    Core.message.on('Protocol_11014', this.onGemLocked, this);
  }

  initInGameStart(): void {
    this.currency.initialize();
    for (const data of SPlayer.Inst.backpack.items.values()) this.createModel(data);
    // The scroll gets a model even when the bag has none, so secretScroll is set once the game has
    // started.
    this.secretScroll =
      this.models.get(EGameItem.SecretScroll) ??
      this.createModel(new SBackpackData().parsingData([EGameItem.SecretScroll]));
  }

  createModel(data: SBackpackData): BackpackDataModel {
    const model = ItemHelper2.isGemstone(data.id) ? new GemstoneModel(data) : new BackpackDataModel(data);
    this.models.set(data.id, model);
    return model;
  }

  getGemstoneById(id: number): GemstoneModel | undefined {
    const model = this.models.get(id);
    return model instanceof GemstoneModel ? model : undefined;
  }

  getBackpackDataByType(type: EGameItem, withEmpty = false): BackpackDataModel[] {
    const { min, max } = ItemHelper2.itemTypeInterval(type);
    // The range is half-open: gems run from 50000 to 59999. A gem's count leaves out the copy
    // inlaid in the current scheme, so a single inlaid gem is dropped unless withEmpty is set.
    return Array.from(this.models.values()).filter(
      ({ id, count }) => id >= min && id < max && (withEmpty || count >= 1),
    );
  }

  getGemstonesList(withEmpty = false): GemstoneModel[] {
    // The cast holds because createModel tests the same id range when it picks GemstoneModel.
    return this.getBackpackDataByType(EGameItem.GemStoneItem, withEmpty) as GemstoneModel[];
  }

  /** Equipment is not stored in the bag. */
  getEquipmentList(): never[] {
    return [];
  }

  getResourceByIdType(id: number, type: EGameItem): ItemNumStruct | undefined {
    // For coins the id is only passed on to the result, and the amount comes from the currency.
    if (type === EGameItem.Coin) return new ItemNumStruct(String(id), type, this.currency.coin);
    if (type !== EGameItem.VariousProps) return undefined;
    return new ItemNumStruct(String(id), type, this.models.get(id)?.count ?? 0);
  }

  private onItemsChanged(_event: string, data: { itemUpdate: boolean; newItems: SBackpackData[] }): void {
    if (data.itemUpdate) for (const item of data.newItems) this.addNew(item);
  }

  private onItemTold(_event: string, data: { item: SBackpackData }): void {
    this.addNew(data.item);
  }

  private addNew(item: SBackpackData): void {
    // A known id is skipped: its model keeps the record it was built from, and no event is sent.
    if (!this.models.has(item.id)) Core.message.dispatchEvent('BackpackAddNewItem', this.createModel(item));
  }

  private onGemLocked(_event: string, data: { gemstoneId: number }): void {
    this.getGemstoneById(data.gemstoneId)?.updateLockStateByServer();
  }

  doDestroy(): void {
    Core.message.off('Protocol_11000', this.onItemsChanged, this);
    Core.message.off('Protocol_10920', this.onItemTold, this);
    Core.message.off('Protocol_11014', this.onGemLocked, this);
  }

  /** Returns the gems that can be merged with others. */
  getGemstonesOfMergeable(): GemstoneModel[] {
    // Here count is one below realCount for a gem inlaid in the current scheme, while isInlayOther
    // looks at all three schemes.
    const stacks = this.getGemstonesList().map((gem) => ({
      gem,
      uid: String(gem.id),
      equipPos: gem.equipPos,
      quality: gem.quality,
      count: gem.count,
      realCount: gem.rawCount,
      isLock: gem.isLock,
      isInlayOther: () => gem.isInlay(),
    }));
    return mergeableGems(stacks).map(({ gem }) => gem);
  }
}
