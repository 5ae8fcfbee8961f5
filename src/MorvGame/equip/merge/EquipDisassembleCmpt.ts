/*
 * Lets the player choose pieces to dismantle, by limits on grade and quality or by single taps,
 * and shows the shards they would give. The map of selected pieces is the shared state: applying a
 * filter rebuilds it, taps adjust it, the yield is summed from it and the request sends its keys.
 * Showing the panel reads the saved limits, rebuilds the drop-downs and applies the filter, which
 * in turn saves the limits and refills the list. Rows and pieces report choices as events.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { dismantling } from '#game/city/common/equipBadges';
import { showGains } from '#game/city/rewards/showGains';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import {
  dismantlable,
  gradeText,
  isPreselected,
  type Preselection,
  qualityCaption,
  qualityText,
  savedPreselection,
  savePreselection,
  shardYield,
} from '#game/equip/merge/dismantling';
import { EquipFilterItemCmpt } from '#game/equip/merge/EquipFilterItemCmpt';
import { EDismantleFilter } from '#game/equip/merge/events';
import { BagGrid } from '#game/equip/page/BagGrid';
import { isRepeatedTap } from '#game/equip/upgrade/isRepeatedTap';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { HttpFunction } from '#main/net/http/HttpFunction';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { Constants } from '#main/tables/settings/Constants';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

const { Grade, Quality } = EDismantleFilter;

/** Turns one copy of each selected piece into shards. */
export class EquipDisassembleCmpt extends UICmpt {
  /** The drop-downs, and the containers of their rows. */
  gradeListNode: Node;
  qualityListNode: Node;
  gradeContent: Node;
  qualityContent: Node;
  filterItem: Prefab;
  curSelectGrade: Label;
  curSelectQuality: Label;
  /** The list of pieces. */
  equips: Node;
  /** The yield. */
  item: ItemCmpt;

  private grid: BagGrid<EquipBackpack>;
  /**
   * A start value that show replaces before it is used. Each limit is also the index of the chosen
   * row in its drop-down.
   */
  private limits: Preselection = { grade: 0, quality: 0 };
  /** By uid. Cells are recycled, so their marks only mirror this. */
  private readonly selected = new Map<string, EquipBackpack>();

  override start(): void {
    // The grid must exist before the first show at the end of this method, which fills it.
    this.grid = new BagGrid(this.equips, 'Common/EquipItem', (cell, piece) => this.showPiece(cell, piece));
    this.listen(Dispatcher, EventNames.EQUIP_SELECTDECOMPOSE, this.onTapEquipItem);
    // The arrow passes on the choice alone, so `toggle` keeps its default and the drop-down flips
    // after a tap on a row.
    this.listen(Dispatcher, EventNames.EQUIP_SELECTFILTER, (choice) => this.onSelectFilter(choice));
    this.listen(Core.message, 'equipment_list', this.show);
    // Set before the event goes out, so that whatever reads the flag in response finds it changed.
    dismantling.wasOpened = true;
    Core.message.dispatchEvent('EquipRootBtn');
    this.show();
  }

  /** Lists the pieces and applies the saved filter. */
  show(): void {
    // Read again on each show. As applyFilter saves the limits whenever they are applied, the
    // player's choice survives a dismantling or a new fetch of the list.
    this.limits = savedPreselection();
    this.updateEquips(() => {
      // Both drop-downs need their rows before applyFilter, which marks the chosen one in each.
      this.updateGradeList();
      this.updateQualityList();
      this.applyFilter();
    });
  }

  /** Calls `done` if the player's pieces are known. Otherwise fetches them, which shows the panel again. */
  updateEquips(done: () => void): void {
    // Tests whether the collection exists, not whether it holds anything: a player without pieces
    // goes straight on instead of fetching again.
    if (Morv.hEquipSystem.getAllEquips()) {
      done();
      return;
    }
    // `done` isn't called on this path; the show that follows the fetch passes its own.
    HttpFunction.getEquipList((equipment) => {
      SPlayer.Inst.hEquipments.initEquipmentList(equipment);
      Morv.hEquipSystem.initAllEquipData();
    });
  }

  updateEquipList(): void {
    const pieces = dismantlable(this.pieces);
    // Starts the selection over, so choices made by tapping are lost when the filter is applied.
    // It is rebuilt before the grid is shown, since showPiece reads it to mark the cells.
    this.selected.clear();
    // With limits of grade 3 and quality 0, a piece of grade 2 is selected whatever its quality,
    // and one of grade 4 is not.
    for (const piece of pieces) if (isPreselected(piece, this.limits)) this.selected.set(piece.uid, piece);
    this.grid.show(pieces);
    this.updateItem();
  }

  updateGradeList(): void {
    const spare = this.pieces.filter((piece) => !piece.isLock && piece.count > 0);
    // The highest grade among these sets the last row: grades 2 and 5 give the rows 0 to 5. The
    // extra 0 keeps Math.max from returning -Infinity when there are no pieces, which leaves just
    // the row without a limit.
    this.fillDropDown(this.gradeContent, Grade, Math.max(0, ...spare.map(({ grade }) => grade)), gradeText);
  }

  updateQualityList(): void {
    this.fillDropDown(this.qualityContent, Quality, Constants.MaxEquipQuality, qualityText);
  }

  updateItem(): void {
    this.item.type = 1;
    this.item.showReward(Item.shards, shardYield(this.selected.values()));
  }

  onTapGrade(): void {
    this.gradeListNode.active = !this.gradeListNode.active;
  }

  onTapQuality(): void {
    this.qualityListNode.active = !this.qualityListNode.active;
  }

  /** `toggle` also flips the filter's drop-down. */
  onSelectFilter(
    { type, selectIndex }: { type: EDismantleFilter; selectIndex: number },
    toggle = true,
  ): void {
    if (type === Grade) this.onTapGradeListItem(selectIndex, toggle);
    else this.onTapQualityListItem(selectIndex, toggle);
  }

  onTapGradeListItem(grade: number, toggle = true): void {
    this.limits.grade = grade;
    // A row can be tapped only while its drop-down is open, so flipping it closes it.
    if (toggle) this.onTapGrade();
    this.applyFilter();
  }

  onTapQualityListItem(quality: number, toggle = true): void {
    this.limits.quality = quality;
    if (toggle) this.onTapQuality();
    this.applyFilter();
  }

  onTapEquipItem({ _isSelect, _equip }: { _isSelect: boolean; _equip: EquipBackpack }): void {
    // Follows the flag in the event instead of flipping the entry, so the same event twice changes
    // nothing more. Only the yield is redrawn here, as the list itself stays the same.
    if (_isSelect) this.selected.set(_equip.uid, _equip);
    else this.selected.delete(_equip.uid);
    this.updateItem();
  }

  onTapDecompose(): void {
    // Copied before the request, because the selection may change until the reply comes and the
    // record has to be updated with the uids that were sent.
    const uids = [...this.selected.keys()];
    if (!uids.length) {
      TipsMgr.show('noEquipDecompose');
      return;
    }
    if (isRepeatedTap('dismantle')) return;
    HttpFunction.reqDisassembleEquip(uids, (reply) => {
      // The record is updated and the gains are shown even if the panel has been closed meanwhile;
      // only the refresh at the end depends on it.
      SPlayer.Inst.hEquipments.mergerResult2(uids);
      showGains(reply);
      Core.message.dispatchEvent('EquipRootBtn');
      this.decomposeCallback();
    });
  }

  decomposeCallback(): void {
    if (this.isValid) this.show();
  }

  private get pieces(): EquipBackpack[] {
    // A new array on each read, and an empty one while the pieces are unknown.
    return [...(Morv.hEquipSystem.getAllEquips()?.values() ?? [])];
  }

  private applyFilter(): void {
    const { grade, quality } = this.limits;
    this.curSelectGrade.string = gradeText(grade);
    this.curSelectQuality.string = qualityCaption(quality);
    markRow(this.gradeContent, grade);
    markRow(this.qualityContent, quality);
    savePreselection(this.limits);
    // Has to come before the scroll, which searches the grid's models for the first selected
    // piece.
    this.updateEquipList();
    // The best pieces come first, so the preselected ones may be far down.
    this.grid.scrollTo(this.grid.models.findIndex(({ uid }) => this.selected.has(uid)));
  }

  private fillDropDown(
    content: Node,
    type: EDismantleFilter,
    last: number,
    textOf: (index: number) => string,
  ): void {
    // markRow finds rows by their position among the children, so the container is emptied first
    // and the rows go in by rising index.
    content.destroyAllChildren();
    // `last` is included because row 0 means no limit: a `last` of 3 makes four rows.
    for (let index = 0; index <= last; index++) {
      const row = this.filterItem.create();
      row.getComponent(EquipFilterItemCmpt)!.initParams({ str: textOf(index), type, index });
      content.addChild(row);
    }
  }

  private showPiece(cell: Node, piece: EquipBackpack): void {
    // A recycled cell already has the component and must not get a second one.
    const view = cell.getComponent(EquipItemView2) ?? cell.addComponent(EquipItemView2);
    view.ctrl.setViewType(EShowEquipType.Disassemble);
    view.ctrl.setModel(piece);
    view.setSelected(this.selected.has(piece.uid));
  }
}

/**
 * Switches the mark of each row on or off, so the previous choice is cleared too. If `chosen` lies
 * beyond the last row, none is marked.
 */
function markRow(content: Node, chosen: number): void {
  for (const [index, row] of content.children.entries())
    row.getChildByName('select')!.active = index === chosen;
}
