/*
 * Lists given rewards as a scrolling grid of cells, with a title and an optional notice, help icon
 * and button. The getters turn the opening parameters into plain values and arrays, with defaults
 * for what was left out. `start` plays a sound and calls `show`, which empties the container, adds
 * items, portraits and gear in that order, and sizes the scroll view to the sum of their counts.
 * With the `yrj` flag the same grid lists draw tiers, marks the reached ones and scrolls towards
 * the last of them.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { Mask } from '#engine/widgets/Mask';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { AS_REWARD, PlayerHeadMCmpt } from '#game/city/cells/PlayerHeadMCmpt';
import { gemModelOf } from '#game/city/rewards/rewardCells';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { features } from '#main/core/features';
import { lang } from '#main/lang/Language';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { Item } from '#main/player/items/Item';
import type { EquipmentReward, GemReward, Listed } from '#main/player/RewardReply';
import type { HeroRecord, RewardFields } from '#main/player/records';
import { darkmoonTotalConfig } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Adds only the type. `drawCount` needs an implementation registered under this name at run time.
 */
declare module '#main/core/features' {
  interface Features {
    /** Whether the player has claimed this guaranteed reward of the Darkmoon Faire. */
    darkmoon: { hasClaimed(tierId: string): boolean };
  }
}

interface ItemEntry {
  id: string;
  count: number;
  quality?: string | number;
  /** In the Darkmoon Faire: the caption, and the draws that earn the entry. */
  yrj?: string;
  extractNum?: number;
}

/** Unlike a reply's `items`, these are the amounts to show. */
export interface RewardPopParams {
  items?: readonly ItemEntry[];
  equipmentList?: Listed<EquipmentReward>;
  gemList?: Listed<GemReward>;
  /** Only the heroes in it are shown, not the slots. */
  heroList?: RewardFields['heroList'];
  frameList?: Listed<string | number>;
  /** Counted for the list's size, but not shown. */
  skins?: readonly unknown[];
  title?: string;
  /** 1 shows the items' names. */
  type?: number;
  notic?: string;
  is_next?: boolean;
  btnHide?: boolean;
  showHelp?: boolean;
  /** Lists the tiers of the Darkmoon Faire. */
  yrj?: boolean;
}

/**
 * The pitch of the grid, in the units of the scroll view's node. `rows` caps the visible height,
 * not the number of cells; further rows are reached by scrolling.
 */
export const POP_GRID = {
  columns: 4,
  cellWidth: 162.5,
  rowHeight: 206,
  rows: 3,
  top: 12,
  cellScale: 0.8,
} as const;
const SINGLE_ROW_HEIGHT = 150;
/** Makes up for the cells' scale. */
const CAPTION = { fontSize: 35, lineHeight: 36, width: 200, height: 76, y: -120 } as const;
const WITH_NAMES = 1;

/** A panel that lists given rewards, such as a preview. */
export class RewardPopCmpt extends UICmpt {
  declare _params: RewardPopParams;
  titleStr: Label;
  list: ScrollView;
  /** The cells' container. */
  list1: Node;
  itemPrefab: Prefab;
  heroHeadPrefab: Prefab;
  headMPrefab: Prefab;
  helpIcon: Node;
  btnNode: Node;
  noticlabel: Label;
  btnlabel: Label;

  get itemList(): readonly ItemEntry[] {
    return this._params.items ?? [];
  }

  get equipmentList(): EquipmentReward[] {
    return Object.values(this._params.equipmentList ?? {});
  }

  get gemList(): GemReward[] {
    return Object.values(this._params.gemList ?? {});
  }

  get heroList(): HeroRecord[] {
    // Slots carry no `uid`, so this test leaves just the heroes.
    return Object.values(this._params.heroList ?? {}).filter((hero) => 'uid' in hero);
  }

  get frameList(): (string | number)[] {
    return Object.values(this._params.frameList ?? {});
  }

  get skins(): readonly unknown[] {
    return this._params.skins ?? [];
  }

  get titleLable(): string {
    // An empty title also falls back to the default text, since `||` is used here rather than
    // `??`.
    return this._params.title || lang.format('hdjl');
  }

  get typechapter(): number | undefined {
    return this._params.type;
  }

  get notic(): string {
    return this._params.notic ?? '';
  }

  get is_next(): boolean {
    return !!this._params.is_next;
  }

  get yrj(): boolean {
    return !!this._params.yrj;
  }

  get btnHide(): boolean {
    return !!this._params.btnHide;
  }

  get showHelp(): boolean {
    return !!this._params.showHelp;
  }

  /** Returns the draws of the last tier in the unbroken run of claimed ones. */
  get drawCount(): number {
    // The tier before the first unclaimed one ends the run. With tiers at 10, 20 and 30 draws and
    // the first two claimed, `open` is 2 and the result is 20. If all are claimed, the last tier
    // counts; if the first is unclaimed, the index is -1 and the result is 0.
    const tiers = darkmoonTotalConfig.GetArrConfig();
    const open = tiers.findIndex(({ _id }) => !features.darkmoon.hasClaimed(_id));
    return tiers[(open < 0 ? tiers.length : open) - 1]?.extractNum ?? 0;
  }

  override start(): void {
    playEffect(EmSoundConfig.S24);
    this.show();
  }

  show(): void {
    this.helpIcon.active = this.showHelp;
    this.btnNode.active = !this.btnHide;
    if (this.is_next) this.btnlabel.string = lang.format('jrNewLevel');
    this.noticlabel.node.active = !!this.notic;
    this.noticlabel.string = this.notic;
    this.titleStr.string = this.titleLable;
    this.list1.destroyAllChildren();
    // The items must come first: their number is also the index from which `addGear` places its
    // cells.
    const items = this.addItems();
    // Operands are evaluated from left to right, so portraits are added before gear is requested.
    // Skins add to the sum without adding a cell.
    this.fit(items + this.addPortraits() + this.addGear(items) + this.skins.length);
  }

  onTap(): void {
    // The panel closes before the callback runs, so the callback finds it already dismissed.
    this.doClose();
    this.fun?.call(this.target);
  }

  onHelp(): void {
    openPanel(UIe.Prefab.rule, 'Patrol1');
  }

  /** These three return the number of cells that they add. */
  private addItems(): number {
    const { itemList, yrj } = this;
    const draws = yrj ? this.drawCount : 0;
    let reachedRow = 0;
    for (const [i, entry] of itemList.entries()) {
      // An entry without `extractNum` compares with infinity and is therefore never marked as
      // reached.
      const isReached = yrj && draws >= (entry.extractNum ?? Number.POSITIVE_INFINITY);
      // A mask is shown even when its count is 0.
      const count = entry.id === Item.masks ? entry.count || 1 : entry.count;
      if (count <= 0) continue;
      this.addItem({ ...entry, count }, isReached);
      if (isReached) reachedRow = Math.floor(i / POP_GRID.columns);
    }
    // Leaves one row visible above the last reached one. If that is entry 9, its row is 2 and the
    // offset is 206; for rows 0 and 1 the list stays at the top.
    const y = Math.max(0, POP_GRID.rowHeight * (reachedRow - 1));
    // Delayed because `fit` sets the height of the scroll view only later in the same `show` call.
    if (yrj) this.scheduleOnce(() => this.list.scrollToOffset({ y }), 0.1);
    return this.list1.children.length;
  }

  private addItem({ id, count, quality, yrj: caption = '' }: ItemEntry, isReached: boolean): void {
    const { typechapter, yrj } = this;
    const cell = this.itemPrefab.create().getComponent(ItemCmpt)!;
    cell.getNum = count;
    // Tiers need the caption as well, whatever `type` says.
    cell.ischapter = typechapter === WITH_NAMES || yrj;
    if (yrj) cell.tyoenode!.string = caption;
    else cell.getname1(id);
    cell.select!.active = isReached;
    for (const label of [cell.itemName, cell.tyoenode]) if (label) enlarge(label);
    // Entries that state a quality get an icon a tenth smaller in both directions.
    if (quality) cell.icon!.node.setSize(cell.icon!.node.width * 0.9, cell.icon!.node.height * 0.9);
    cell.initParams(id);
    cell.node.setScale(POP_GRID.cellScale);
    this.list1.addChild(cell.node);
  }

  private addPortraits(): number {
    const { frameList: frames, heroList: heroes } = this;
    // Frames and heroes use different prefabs and scales but share the container, and both count
    // as one cell each in `fit`.
    for (const id of frames) {
      const cell = this.headMPrefab.create().getComponent(PlayerHeadMCmpt)!;
      cell.initParams(id);
      cell.type = AS_REWARD;
      cell.node.setScale(0.9);
      this.list1.addChild(cell.node);
    }
    for (const hero of heroes) {
      const cell = this.heroHeadPrefab.create();
      cell.getComponent(UICmpt)!.initParams(hero);
      cell.setScale(POP_GRID.cellScale);
      this.list1.addChild(cell);
    }
    return frames.length + heroes.length;
  }

  /** Equipment and gems follow the items, whenever their layouts load. */
  private addGear(firstIndex: number): number {
    const { equipmentList: pieces, gemList: gems } = this;
    let index = firstIndex;
    for (const { id, uid = '', attributes, count } of pieces) {
      // The reply's fields are wrapped in a backpack model because the shared equipment cell is
      // built from one. A piece without an `id` is looked up by its `uid`.
      const piece = new EquipBackpack().initData(
        new HEquipmentSingleData({ id: id ?? uid, attributes, count }),
      );
      RES.getEquipPrefab(
        piece,
        this.list1,
        index++,
        EShowEquipType.DisplayFund,
        null,
        null,
        POP_GRID.cellScale,
      );
    }
    for (const gem of gems) {
      RES.getGemPrefab(
        gemModelOf(gem),
        this.list1,
        index++,
        EViewType.Display,
        null,
        null,
        POP_GRID.cellScale,
      );
    }
    // Counts what was requested, not what has loaded, so `fit` can size the list at once.
    return pieces.length + gems.length;
  }

  private fit(count: number): void {
    const { columns, cellWidth, rowHeight, rows, top } = POP_GRID;
    // More than one row keeps the layout's width and grows in height up to three rows: 7 cells
    // need 2 rows, so 2 * 206 + 12 = 424, and from 9 cells on it stays at 630.
    if (count > columns) {
      this.list.node.height = Math.min(rows, Math.ceil(count / columns)) * rowHeight + top;
      return;
    }
    // A single row shrinks to its cells, so 2 cells give a width of 325. Nothing has to scroll
    // then, and the mask is turned off so that it can't clip them.
    this.list.node.setSize(cellWidth * count, SINGLE_ROW_HEIGHT);
    this.list.node.getComponentInChildren(Mask)!.enabled = false;
  }
}

/**
 * The cell is scaled to 0.8 afterwards, so the font size of 35 appears as 28.
 */
function enlarge(caption: Label): void {
  const { fontSize, lineHeight, width, height, y } = CAPTION;
  Object.assign(caption, { fontSize, lineHeight });
  caption.node.setSize(width, height);
  caption.node.y = y;
}
