/*
 * Lets the player fill the places with cores of one quality and sends their ids to be combined.
 * showBag makes a cell for the owned cores, a selected cell calls choose, and onTapRemove undoes a
 * choice. The chosen array is the shared state, and updateTop draws the places, the glow and the
 * button from it. Choosing moves a count from the cell to a place, so the two together still add
 * up to what was owned.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { owned } from '#game/city/items/purse';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { showItemIcon } from '#game/hero/growthViews';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { punch } from '#main/core/view/punch';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { CORE_TYPE, CORES_PER_SYNTHESIS } from '#main/net/contracts/lineup';
import { itemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

interface Choice {
  id: string;
  quality: number;
  cell: ItemCmpt;
}

const TOP_QUALITY = 7;
const DEFAULT_QUALITY = 5;
/** The kind of item cell that shows only the count it is given. */
const PLAIN_CELL = 6;
/** Empty cells fill the list up to this many. */
const LEAST_CELLS = 15;

/** Combines five cores of one quality into a better core. */
export class LineupSyntheticCmpt extends UICmpt {
  list: Node;
  /** The five places, each with a child "icon". */
  chooseNodes: Node[];
  emptyItemPrefab: Prefab;
  /** Glows while all places are taken. */
  readyGlow: Node;
  combineButton: Node;

  /**
   * The index is the place and null marks a free one. The same Choice object can stand in several
   * places when several cores of one kind are used.
   */
  private readonly chosen: (Choice | null)[] = Array(CORES_PER_SYNTHESIS).fill(null);

  override start(): void {
    this.listen(gameEvents, 'newDay', this.startOver);
    this.startOver();
  }

  showBag(): void {
    PoolSystem.Inst.getPrefab('MorvBundle', UIe.Prefab.item, (error, prefab) => {
      if (!prefab) return console.error(error);
      if (!this.isValid) return;
      // Clearing here, and not before the request, keeps two overlapping calls from filling the
      // list twice.
      this.list.destroyAllChildren();
      for (const { _id, type, quality = DEFAULT_QUALITY } of itemConfigs.GetArrConfig()) {
        const count = owned(_id);
        if (type === CORE_TYPE && quality !== TOP_QUALITY && count > 0)
          this.addCore(prefab, String(_id), quality, count);
      }
      while (this.list.children.length < LEAST_CELLS) this.list.addChild(this.emptyItemPrefab.create());
    });
  }

  choose(core: Choice): void {
    // The first free place is taken, so a gap left by onTapRemove is filled before later places.
    // With no place free, the player is told so even if the quality differs as well.
    const place = this.chosen.indexOf(null);
    if (place < 0) Core.gui.toast(textByIndex(Caption.slotsFull));
    else if (this.chosen.some((other) => other && other.quality !== core.quality))
      Core.gui.toast(textByIndex(Caption.sameQualityOnly));
    else {
      this.chosen[place] = core;
      changeCount(core, -1);
      this.updateTop(place);
      punch(this.chooseNodes[place], 1.25);
    }
  }

  onTapRemove(_event: unknown, data: string): void {
    const place = Number(data);
    const core = this.chosen[place];
    if (!core) return;
    this.chosen[place] = null;
    // The choice remembers its cell, so the count returns to the one it came from.
    changeCount(core, 1);
    this.updateTop(place);
  }

  onTap(): void {
    // Free places add nothing to the list, so four chosen cores give four ids and the next line
    // stops the request.
    const ids = this.chosen.flatMap((core) => core?.id ?? []);
    if (ids.length !== CORES_PER_SYNTHESIS) return;
    LineupMgr.Instance.sendSnythetic(ids, () => this.isValid && this.startOver());
  }

  /** Shows one place, or all of them. */
  updateTop(place?: number): void {
    // The test is for undefined because 0 is a valid place.
    for (const each of place === undefined ? this.chosen.keys() : [place]) {
      const icon = this.chooseNodes[each].getChildByName('icon')!;
      const core = this.chosen[each];
      icon.active = !!core;
      if (core) showItemIcon(icon.getComponent(Sprite)!, core.id);
    }
    this.readyGlow.active = !this.chosen.includes(null);
    Utils.setGray(this.combineButton, !this.readyGlow.active);
  }

  removeAll(): void {
    // Counts are not given back to the cells here, which is why startOver builds the bag anew
    // straight afterwards.
    this.chosen.fill(null);
    this.updateTop();
  }

  private startOver(): void {
    this.removeAll();
    this.showBag();
  }

  private addCore(prefab: Prefab, id: string, quality: number, count: number): void {
    const node = prefab.create();
    const cell = node.getComponent(ItemCmpt)!;
    const core = { id, quality, cell };
    node.name = id;
    cell.getNum = count;
    cell.showInfo = false;
    cell.isShowP_e = false;
    cell.type = PLAIN_CELL;
    cell.selectEvent = true;
    cell.initParams([id, () => this.choose(core), this]);
    this.list.addChild(node);
  }
}

function changeCount({ cell }: Choice, by: number): void {
  cell.getNum += by;
  // A cell at 0 is hidden and not destroyed, because a removed core must be able to bring it back.
  // With a count of 2, two choices hide the cell and one removal shows it again with 1.
  cell.node.active = cell.getNum > 0;
  if (cell.node.active) cell.start();
}
