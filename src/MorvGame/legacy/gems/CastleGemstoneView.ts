/*
 * Shows the gem workshop and turns its taps and messages into calls to the controller. The
 * controller holds the choice and the filter, and answers by calling `showBag` and `showChoice`.
 * The chance of success takes another path: the controller announces the number of chosen gems as
 * a message, and the view asks it for the matching rate. The grid and the places are built on
 * load, before anything can be drawn into them.
 */
import type { Node } from '#engine/Node';
import { showPicture } from '#game/city/cells/cellParts';
import { openRuleTips } from '#game/city/tips/older/openRuleTips';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { showGem } from '#game/equip/gems/gemLooks';
import { BagGrid } from '#game/equip/page/BagGrid';
import type { CastleGemstoneCtrl } from '#game/legacy/gems/CastleGemstoneCtrl';
import type { OlderGem } from '#game/legacy/gems/OlderGem';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { ProtoUtil } from '#main/legacy/protocol/ProtoUtil';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { EQUIP_SLOTS, EquipType } from '#main/player/equipment/EquipConst';
import { BaseView } from '#main/ui/BaseView';

/**
 * One place for each gem that a rework can take; the numbers are part of the node names.
 */
const PLACES = [1, 2, 3, 4, 5];

/** Pushes after which the bag may hold other gems. */
const CHANGES = [protocol_id.MSG_LOGIC_NOTIFY_ITEM_DATA, protocol_id.MSG_LOGIC_SYNC_ITEMS] as const;

/** The gem workshop: the chosen gems above, the bag below. */
export class CastleGemstoneView extends BaseView {
  private ctrl: CastleGemstoneCtrl;
  private bag: BagGrid<OlderGem>;
  private places: Node[];

  setCtrl(ctrl: CastleGemstoneCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    const { ctrl } = this;
    this.places = PLACES.map((n) => this.part(`Jewels_${n}`).find('GemstoneItem')!);
    this.bag = new BagGrid(this.part('ScrollJewel'), 'Common/GemstoneItem', (cell, gem) =>
      showGem(cell, gem, EViewType.Four),
    );
    this.setLabelStr(this.part('title').find('Label'), textByKey('castle_gemstone_tips_1'));
    this.bindButtons();
    this.listen(Core.message, 'event_begin_gemstone', (_event, key) => ctrl.choose(Number(key)));
    // This message carries its key inside an array, unlike the one above, hence the extra
    // brackets.
    this.listen(Core.message, 'event_unBegin_gemstone', (_event, [key]) => ctrl.withdraw(Number(key)));
    this.listen(Core.message, 'event_update_gemstoneRate', (_event, count) =>
      this.showRate(ctrl.rateOf(count)),
    );
    for (const change of CHANGES)
      this.listen(Core.message, ProtoUtil.eventName(change), () => ctrl.updateGemstones());
    // The chosen gems are used up.
    this.listen(Core.message, ProtoUtil.eventName(protocol_id.MSG_LOGIC_JEWEL_REWORK), () =>
      ctrl.resetData(),
    );
  }

  override onEnable(): void {
    this.ctrl.updateGemstones();
  }

  /**
   * Closing or hiding the screen gives up the choice, so the next visit starts with empty places
   * and the full bag.
   */
  override onDisable(): void {
    this.ctrl.resetData();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  showBag(gems: readonly OlderGem[]): void {
    this.bag.show(gems);
  }

  /**
   * Gems fill the places from the left. With three gems, places 1 to 3 are drawn and 4 and 5 are
   * hidden.
   */
  showChoice(gems: readonly OlderGem[]): void {
    for (const [i, place] of this.places.entries()) {
      place.active = i < gems.length;
      if (place.active) showGem(place, gems[i], EViewType.Five);
    }
  }

  /**
   * A rate of 0 leaves the label blank. Three gems give "45%" unless the table sets another rate.
   */
  private showRate(rate: number): void {
    this.setLabelStr(this.part('LabelNum'), rate ? `${rate}%` : '');
  }

  private bindButtons(): void {
    const { ctrl } = this;
    const filters = this.part('btnNode');
    // Choosing a slot closes the filter menu, changes the picture on the button and has the bag
    // listed again.
    const filterBy = (slot: number) => {
      filters.active = false;
      showPicture(this.part('Arrow'), '', slot ? `equipmentPos/equip_pos_${slot}` : 'equip_img_5');
      ctrl.setFilter(slot);
    };
    // The first tap opens the menu; a second one, while it is open, removes the filter.
    BtnUtil.btnTween(this.part('BtnAll'), () => {
      if (filters.active) filterBy(EquipType.None);
      else filters.active = true;
    });
    for (const slot of EQUIP_SLOTS) BtnUtil.btnTween(this.part(`Btn_${slot}`), () => filterBy(slot));
    BtnUtil.btnClick(this.part('MaskBg'), () => this.setNodeActive(filters, false));
    BtnUtil.btnTween(this.part('BtnWenhao'), () =>
      openRuleTips(textByKey('castle_gemstone_tips_1'), textByKey('castle_gemstone_tips_4')),
    );
    BtnUtil.btnTween(this.part('BtnHecheng'), () => ctrl.reqMerger());
    BtnUtil.btnTween(this.part('BtnClose'), () => this.close());
  }

  /**
   * The assertion lets a wrong name through the type check, so a mistake shows only when the node
   * is used.
   */
  private part(name: string): Node {
    return this.node.find(name)!;
  }
}
