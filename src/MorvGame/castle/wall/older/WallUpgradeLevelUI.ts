/*
 * Shows the wall's present level beside the next one, with the price in stones. `initData` wires
 * the buttons, listens for `wall_upgrade` and draws once. The level-up itself belongs to the
 * callback, and the pop-up redraws when the event arrives.
 */
import { haveOfNeed } from '#game/castle/wall/wallMarkup';
import { levelRow, wallLevel, wallStones } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

/**
 * Fills the old side when the present level has no row, so that it reads 0 for both values.
 */
const NO_WALL = { id: '0', wallHP: 0, reduceDMG: 0 };

/** Compares the wall's level with the next. Idle until `initData`. */
export class WallUpgradeLevelUI extends BaseView {
  initData(onLevelUp: () => void): void {
    BtnUtil.btnClick(this.getNode('bg/BtnClose')!, () => this._close());
    BtnUtil.btnClick(this.getNode('bg/BtnStarUp')!, onLevelUp);
    this.listen(Core.message, EEventName.wall_upgrade, this.updateData);
    this.updateData();
  }

  updateData(): void {
    const next = levelRow(wallLevel() + 1);
    // No row above the present level means that there is nothing left to raise. This also closes
    // the pop-up after the upgrade to the last level.
    if (!next) {
      this._close();
      return;
    }
    this.showSide('old', levelRow(wallLevel()) ?? NO_WALL);
    this.showSide('cur', next);
    this.setRichTextStr(this.getNode('bg/moneyNode/money'), haveOfNeed(wallStones(next.consume)));
  }

  _close(): void {
    Core.gui.remove(UIID.WallUpgradeLevelUI);
  }

  private showSide(side: 'old' | 'cur', { id, wallHP, reduceDMG }: typeof NO_WALL): void {
    const content = `${textByKey('wall_tips_1')}${wallHP}\n${textByKey('wall_tips_2')}${reduceDMG}%`;
    this.setLabelStr(this.getNode(`bg/levelNode/${side}Label`), textByKey('castle_workshop_tips_8', id));
    this.setLabelStr(this.getNode(`bg/contentNode/${side}Content`), content);
  }
}
