import { CommonDoubleDialog } from '#game/city/dialogs/CommonDoubleDialog';
import { gemOrder, matchesGemFilter } from '#game/equip/gems/gemRules';
import type { CastleGemstoneView } from '#game/legacy/gems/CastleGemstoneView';
import { OlderGem } from '#game/legacy/gems/OlderGem';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { textByKey } from '#main/lang/textByKey';
import { CSGemRework } from '#main/legacy/protocol/requests';
import { type DefaultBlock, ExcelDefaultConfig } from '#main/legacy/template/tables/ExcelDefaultConfig';
import { C2S } from '#main/net/C2S';
import { EGemAttrType, EquipType } from '#main/player/equipment/EquipConst';
import { EGemstoneQuality } from '#main/player/items/quality';
import { Morv } from '#main/player/Morv';
import { ExcelGemstones } from '#main/tables/older/ExcelGemstones';

const FEWEST = 2;
const MOST = 5;

/** The chance of success in percent by the number of gems, unless the table sets it. */
const RATES = [0, 0, 30, 45, 60, 100];

/** Has the older server rework two to five gems of one slot and one quality into a better one. */
export class CastleGemstoneCtrl {
  private view: CastleGemstoneView | undefined;
  private slot: number = EquipType.None;
  /** The ids of the chosen gems, in order. */
  private gemstoneIDList: readonly number[] = [];

  setView(view: CastleGemstoneView): void {
    this.view = view;
    view.setCtrl(this);
  }

  viewOnDestroy(): void {
    this.view = undefined;
  }

  /** Shows the gems of one slot; 0 stands for all. */
  setFilter(slot: number): void {
    this.slot = slot;
    this.updateGemstones();
  }

  /** Lists the gems in the bag, without the chosen copies. */
  updateGemstones(): void {
    const gems = Morv.backpackSystem
      .getGemstonesList(true)
      .map((gem) => new OlderGem(gem, this.gemstoneIDList.filter((id) => id === gem.id).length))
      .filter((gem) => gem.count > 0 && matchesGemFilter(gem, this.slot, EGemAttrType.None));
    this.view?.showBag(gems.sort(gemOrder));
  }

  /** The chance of success in percent with this many gems; 0 for too few. */
  rateOf(count: number): number {
    const setting = `jewel_rework_num${count}` as keyof DefaultBlock;
    return ExcelDefaultConfig.Inst.getDefault()?.[setting] || RATES[count];
  }

  /** Whether a gem goes with the chosen ones. */
  checkCanMerger(id: number): boolean {
    const [gem, first] = [id, this.gemstoneIDList[0]].map((each) =>
      ExcelGemstones.Inst.getGemstoneDataByID(each),
    );
    if (!gem || gem.quality >= EGemstoneQuality.EGT_Gold) return false;
    return !first || (gem.equipPos === first.equipPos && gem.quality === first.quality);
  }

  choose(id: number): void {
    if (!this.checkCanMerger(id)) Core.gui.toast(textByKey('castle_gemstone_tips_2'));
    else if (this.gemstoneIDList.length < MOST) this.replaceChoice([...this.gemstoneIDList, id]);
  }

  withdraw(id: number): void {
    const withdrawn = this.gemstoneIDList.indexOf(id);
    this.replaceChoice(this.gemstoneIDList.filter((_, i) => i !== withdrawn));
  }

  resetData(): void {
    this.replaceChoice([]);
  }

  /** Asks first. The gems are sent in groups of the same id. */
  reqMerger(): void {
    const ids = [...new Set(this.gemstoneIDList)].flatMap((id) =>
      this.gemstoneIDList.filter((each) => each === id),
    );
    console.log('要合成的', ids);
    if (ids.length < FEWEST) {
      Core.gui.toast(textByKey('castle_gemstone_tips_3'));
      return;
    }
    CommonDoubleDialog.open((dialog) =>
      dialog.initLabel(textByKey('castle_gemstone_tips_5', this.rateOf(ids.length)), () => {
        console.log('宝石工艺开始合成', ids);
        C2S.c2s(CSGemRework.f(ids));
      }),
    );
  }

  private replaceChoice(ids: readonly number[]): void {
    this.gemstoneIDList = ids;
    this.view?.showChoice(ids.flatMap((id) => OlderGem.byId(id) ?? []));
    this.updateGemstones();
    Core.message.dispatchEvent(EEventName.event_update_gemstoneRate, ids.length);
  }
}
