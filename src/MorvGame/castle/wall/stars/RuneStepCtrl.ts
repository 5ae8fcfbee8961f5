/*
 * Runs an upgrade paid in wall runes, between a view that shows it and a subclass that knows what
 * is raised. setView() links both sides, and the view's start brings the first drawing. A tap
 * passes the repeat guard and the price check, then goes to send(); its success callback stores
 * the new level and redraws or closes. The level is never kept here, so the subclass's getter must
 * return the new one as soon as store() is done.
 */
import type { RuneStepView } from '#game/castle/wall/stars/RuneStepView';
import { haveOfNeed } from '#game/castle/wall/wallMarkup';
import { LAST_STAR, wallRunes } from '#game/castle/wall/wallRules';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { type Cost, canPay } from '#game/city/items/purse';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import type { CommandName } from '#main/net/contract';
import { isAwaiting } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { ExcelWallSkillUpgrade } from '#main/tables/wall/ExcelWallSkillUpgrade';

/** Raises something of the wall by one of five steps, for wall runes. */
export abstract class RuneStepCtrl {
  protected view: RuneStepView | undefined;
  /**
   * Must name the request that send() makes, or the guard in upgradeStar() won't notice a pending
   * one.
   */
  protected abstract readonly command: CommandName;

  protected abstract get level(): number;
  /** The icon's path in "PropIcon". */
  protected abstract get icon(): string;
  protected abstract describe(level: number): string;
  protected abstract send(onSuccess: () => void): void;
  /** Writes the new level to the player's record and announces it. */
  protected abstract store(level: number): void;

  setView(view: RuneStepView): void {
    this.view = view;
    view.setCtrl(this);
  }

  viewOnStart(): void {
    this.view?.showIcon(this.icon);
    this.updateData();
  }

  /**
   * A reply that comes after the screen is gone still stores the level; without a view, the
   * drawing calls do nothing.
   */
  viewOnDestroy(): void {
    this.view = undefined;
  }

  updateData(): void {
    const { level, view } = this;
    view?.showLevel(level);
    view?.showCost(haveOfNeed(this.price));
    view?.dimUpgrade(!canPay(this.price));
    view?.showDescriptions(this.describe(level), level < LAST_STAR ? this.describe(level + 1) : '');
  }

  upgradeStar(): void {
    if (isAwaiting(this.command)) return;
    if (!canPay(this.price)) {
      // The sources are a pop-up, which this screen's layer would cover.
      this.view?.close();
      ItemSourceHelper.showItemLack(Item.wallRunes);
      return;
    }
    this.send(() => {
      // The getter moves with the record: from star 4, store(5) makes the next line read 5 and
      // close the screen.
      this.store(this.level + 1);
      if (this.level >= LAST_STAR) this.view?.close();
      else this.updateData();
      playEffect(EmSoundConfig.S25);
    });
  }

  private get price(): Cost {
    // Rows are keyed by the level to reach, so star 2 reads row "3". A missing row gives a price
    // of 0.
    const row = ExcelWallSkillUpgrade.Inst.getExcelWallSkillUpgradeDataByKey(String(this.level + 1));
    return wallRunes(row?.consume ?? 0);
  }
}
