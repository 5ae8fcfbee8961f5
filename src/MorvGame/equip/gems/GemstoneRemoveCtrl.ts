/*
 * Runs a popup about one gem, whose buttons remove it from a socket, toggle its lock or confirm it
 * for the workshop. The view, data and mode have to be set before viewOnStart, which fills the
 * popup once. After that only the lock picture changes, through the gem's lock listener or the
 * reply to a toggle.
 */
import { gemLockFlag, toggleGemLock } from '#game/equip/cells/locks';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import type { GemstoneRemoveView } from '#game/equip/gems/GemstoneRemoveView';
import { removeGem } from '#game/equip/gems/gemOperations';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { EquipType } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { UIID } from '#main/ui/UIID';

/** Shows one gem, to remove it from its socket, lock it or confirm it as a choice. */
export class GemstoneRemoveCtrl {
  private view: GemstoneRemoveView;
  private gem: NewGemstoneModel | undefined;
  private slot: number = EquipType.None;
  private socket = 0;
  /**
   * Undefined gives the lock button, Four gives the confirm button, and other modes give neither.
   */
  private callerMode: EViewType | undefined;

  setView(view: GemstoneRemoveView): void {
    this.view = view;
  }

  /** `socket` is 0 for a gem that isn't inlaid. */
  setData(slot: number, gem: NewGemstoneModel | undefined, socket: number): void {
    this.slot = slot;
    this.socket = socket;
    this.gem = gem;
    // Call setData once per popup, since doDestroy detaches the listener only from the gem held
    // last.
    this.gem?.addLockListener(this.onGemstoneLockChanged, this);
  }

  setViewType(mode: EViewType | undefined): void {
    this.callerMode = mode;
  }

  viewOnStart(): void {
    const { view, gem, callerMode } = this;
    if (!gem) return;
    view.setGemstoneName(gem.name, gem.quality);
    view.setGemstoneDesc(gem.desc, gem.quality);
    view.setGemstoneIcon(gem.icon);
    view.updateSureBtnActive(callerMode === EViewType.Four);
    view.updateLockBtnActive(!callerMode);
    // A workshop candidate, with mode Four and socket 0, therefore gets the confirm button alone.
    view.updateRemoveBtnActive(this.socket > 0);
    this.onGemstoneLockChanged();
  }

  onGemstoneLockChanged(): void {
    if (this.gem) this.view.setGemstoneLock(!!gemLockFlag(this.gem.uid));
  }

  btnLockClick(): void {
    if (this.gem) toggleGemLock(this.gem.uid, () => this.onGemstoneLockChanged());
  }

  btnRemoveClick(): void {
    // The popup closes only once the removal has been answered, not on the touch.
    removeGem(this.slot, this.socket, () => this.closeSelf());
  }

  btnSureClick(): void {
    if (this.gem) Core.message.dispatchEvent(EEventName.event_begin_gemstone, this.gem.uid);
    this.closeSelf();
  }

  closeSelf(): void {
    // A reply may come after this popup has gone. Removal goes by UIID, so without the test it
    // could close a newer popup of the same kind.
    if (this.view.isValid) Core.gui.remove(UIID.EquipAttributeTipsUI);
  }

  doDestroy(): void {
    this.gem?.removeLockListener(this.onGemstoneLockChanged, this);
    // Turns a late lock callback into a no-op, so it doesn't touch the destroyed view.
    this.gem = undefined;
  }
}
