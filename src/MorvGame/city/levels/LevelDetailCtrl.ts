/*
 * Fills the level detail window from the level tables and asks the server how many players got a
 * perfect pass. The level id has to be set before the view asks for its update. Texts, monsters
 * and drops are then pushed into the view, while the pass count follows when the request ends.
 * Closing destroys the monster icons before the window is removed.
 */
import { SpineIconCtrl } from '#game/battle/enemies/icon/SpineIconCtrl';
import type { LevelDetailView } from '#game/city/levels/LevelDetailView';
import { itemReward } from '#game/city/rewards/rewardCells';
import { BundleID } from '#main/core/assets/BundleID';
import { Core } from '#main/core/Core';
import { NumberUtil } from '#main/core/util/NumberUtil';
import { C2S } from '#main/net/C2S';
import { HttpCombatPerfectPassCount } from '#main/net/requests/HttpCombatPerfectPassCount';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { UIID } from '#main/ui/UIID';

/** Tells the player what waits in a level. */
export class LevelDetailCtrl {
  private _levelId = 0;
  /**
   * Owned by this ctrl: `closeSelf` has to destroy the icons made here.
   */
  private readonly _monsters: SpineIconCtrl[] = [];

  constructor(private readonly _view: LevelDetailView) {}

  setLevelId(level: number): void {
    this._levelId = level;
  }

  /**
   * An id without a table row, such as the initial 0 if it has none, leaves the view as it is.
   * Icons and drops are appended, so a second call would add them again.
   */
  updateView(): void {
    const row = ExcelMLevel.Inst.getDataById(this._levelId);
    if (!row) return;
    this._view.setLevel(row.id);
    this._view.setEnemyInfo(row.attValue, row.hpValue);
    this.getNumberOfPasses();
    for (const key of row.monsters) this.addMonster(key);
    for (const { id, num } of row.getAllReward(wavesOf(row.id))) {
      itemReward({ id, count: num }).createCell((cell) => this._view.addDrop(cell));
    }
  }

  private addMonster(key: string): void {
    const monster = ExcelMMonster.Inst.getDataById(key);
    // A monster key without a row is skipped, and the others are still listed.
    if (!monster) return;
    const icon = new SpineIconCtrl();
    icon.setNodeParent(this._view.enemyListRoot);
    icon.setSpineData(BundleID.Creature, `prefab/enemies/${monster.image}`);
    icon.setBeClickedInfo(key, true);
    icon.doShowSelf();
    this._monsters.push(icon);
  }

  getNumberOfPasses(): void {
    const level = this._levelId;
    // A missing entry arrives as NaN and a failed request as the default 0. Both are falsy, as is
    // a real count of 0, so each of them shows the estimate instead.
    const show = (count = 0) => this._view.setNumberOfPasses(count || estimatedPasses(level));
    C2S.c2h(
      HttpCombatPerfectPassCount.f(
        ({ jsonData }) => show(Number(jsonData.pveList?.[level]?.count)),
        () => show(),
      ),
    );
  }

  closeSelf(): void {
    // `splice(0)` empties the list while handing over its icons, so a repeated close can't destroy
    // one twice.
    for (const icon of this._monsters.splice(0)) icon.doDestroy();
    Core.gui.remove(UIID.LevelDetail);
  }
}

/** The first levels have fewer waves than the rest, and so fewer drops. */
const wavesOf = (level: number) => ExcelMLevelWave.Inst.getTotalWavesInLevel(level);

/** Stands in for a count that the server doesn't have. It grows with time, and slower for higher levels. */
export function estimatedPasses(level: number): number {
  // Keeps the estimate at 1 or more, so the window doesn't claim that nobody has passed.
  return Math.max(1, NumberUtil.getNumberThatIncreasesOverTime(0, level));
}
