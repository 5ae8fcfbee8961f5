/*
 * Draws a skill as a book with its lock, level and upgrade progress, and reports taps to whoever
 * called `init`. `init` stores the data and sets the fixed pictures, then `updateSkillInfo` works
 * out the lock and the model before the parts that depend on them are drawn. Events later repeat
 * all of that or just the progress, always from the stored fields.
 */
import { gameEvents } from '#engine/EventBus';
import { widgetOf } from '#engine/layout';
import { Sprite } from '#engine/widgets/Sprite';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { coverOf, seriesOf } from '#game/castle/book/skillKinds';
import { canUpgradeSkill, markBookOpened } from '#game/city/common/castleBadges';
import { disableAnchor, pointAt } from '#game/guide/anchors';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { RedPointEventName } from '#game/redpoint/RedPointConst';
import { EmSkillGroup } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import type { SkillModel } from '#main/player/skills/SkillModel';
import { isAtTopLevel, skillIsUnlocked, upgradeCost } from '#main/player/skills/skillGrowth';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import type { MSkillUnlockExcelData } from '#main/tables/skills/MSkillUnlockExcelData';
import { MBaseView } from '#main/ui/MBaseView';

type OnTap = (info: MSkillUnlockExcelData, isUnlocked: boolean) => void;

export const UPGRADE_GUIDE = '1005';
const ANCHOR_DELAY = 0.5;
const FADED_WHEN_LOCKED = ['bgBtn/bg', 'bgBtn/icon', 'skillIcon'];

/** One skill's book. Lists recycle it: `init` resets everything that it shows. */
export class BookNode extends MBaseView {
  /**
   * Refreshed by `updateSkillInfo`, and passed on with each tap.
   */
  isUnlocked = false;
  private info: MSkillUnlockExcelData | undefined;
  /**
   * May be missing, for instance for a locked skill. `updateSkillInfo` looks it up once the skill
   * is unlocked.
   */
  private model: SkillModel | undefined;
  private onTap: OnTap | undefined;
  /**
   * If false, the bar and its numbers stay hidden even for an unlocked skill.
   */
  private wantsBar = true;

  /**
   * Level-ups, book taps and badge events touch only the progress. `UpdateBookList` redraws the
   * lock as well, and a new skill record also drops the model.
   */
  override onLoad(): void {
    this.setBtnCallBack(this, this.getNode('bgBtn')!, () => this.onTapBook());
    this.listen(Core.message, 'event_skill_level_up', this.showProgress);
    this.listen(Core.message, 'clickBookNode', this.showProgress);
    this.listen(Core.message, RedPointEventName.EquipCastleBtn, this.showProgress);
    this.listen(gameEvents, 'UpdateBookList', this.updateSkillInfo);
    this.listen(Core.message, 'OnMorvSkillSystemInitSkillData', this.onNewRecord);
  }

  /**
   * The fields must be set before `updateSkillInfo` reads them. A book without `onTap` never gets
   * the guide's anchor.
   */
  init(info: MSkillUnlockExcelData, model?: SkillModel, onTap?: OnTap, wantsBar = true): void {
    this.info = info;
    this.model = model;
    this.onTap = onTap;
    this.wantsBar = wantsBar;
    const id = info.unlockSkills;
    showSkillIcon(this.getNode('skillIcon')!, id);
    ViewUtil.setSprite(this.getNode('bgBtn/icon')!, 'ui', `Book/icon${seriesOf(id)}`);
    ViewUtil.setSprite(this.getNode('bgBtn/bg')!, 'ui', `Book/card${coverOf(id)}`);
    this.setLabelStr(this.getNode('skillName'), ExcelMSkills.Inst.getSkillById(id)!.skillName);
    this.setNodeActive(this.getNode('use'), LineupMgr.Instance.getUseBySkillId(id));
    this.updateSkillInfo();
  }

  /**
   * Only swaps the model; the caller has to redraw with `updateSkillInfo`.
   */
  updateSkillData(model: SkillModel | undefined): void {
    this.model = model;
  }

  updateSkillInfo(): void {
    const { info } = this;
    // Events can reach a book before `init` has given it a skill.
    if (!info) return;
    this.isUnlocked = skillIsUnlocked(info.level);
    // Keeps a model that is already there and looks one up only if it is missing. This comes
    // before the drawing steps, which all read `model` and `isUnlocked`.
    if (this.isUnlocked) this.model ??= Morv.skillSystem.getSkillDataById(info.unlockSkills);
    this.showLock(info.level);
    this.showProgress();
    this.placeAnchor(info.unlockSkills);
  }

  /** A new record replaces the skills' models. */
  private onNewRecord(): void {
    // Without this reset, `??=` in `updateSkillInfo` would hold on to the old model.
    this.updateSkillData(undefined);
    this.updateSkillInfo();
  }

  private showLock(unlockLevel: number): void {
    const { isUnlocked } = this;
    this.setNodeActive(this.getNode('lockNode'), !isUnlocked);
    this.setLabelStr(
      this.getNode('lockNode/tips'),
      isUnlocked ? '' : textByKey('castle_book_tips_2', unlockLevel),
    );
    for (const path of FADED_WHEN_LOCKED) widgetOf(this.getNode(path)!, Sprite).grayscale = !isUnlocked;
    for (const path of ['skillLV', 'seal']) this.setNodeActive(this.getNode(path), isUnlocked);
    // An unlocked skill without a model shows level 0.
    this.setLabelStr(this.getNode('skillLV'), this.model?.level ?? 0);
  }

  private showProgress(): void {
    const { model, isReady } = this;
    for (const path of ['studyTrack', 'studyBar', 'barValue'])
      this.setNodeActive(this.getNode(path), !!model && this.isUnlocked && this.wantsBar);
    for (const path of ['up', 'aura']) this.setNodeActive(this.getNode(path), isReady);
    // The bar and its numbers have just been hidden in this case, so their old contents don't
    // show.
    if (!model) return;
    const { curNum, needNum } = upgradeCost(model);
    const isMax = isAtTopLevel(model.id, model.level);
    const bar = this.getNode('studyBar')!;
    // With 30 of 50 the bar stands at 0.6, and with 70 of 50 it is full. At the top level it is
    // full whatever the count. A cost of 0 counts as met, so there is no division by zero.
    this.setBar(bar, isMax || curNum >= needNum ? 1 : curNum / needNum);
    ViewUtil.setSprite(bar, 'ui', `Book/bar${isReady ? 1 : 0}`);
    this.setLabelStr(
      this.getNode('barValue'),
      isMax ? 'Max' : `${Utils.propertyNumberToString(curNum)}/${needNum}`,
    );
  }

  /** Whether the player can pay for the next level. */
  private get isReady(): boolean {
    return this.isUnlocked && canUpgradeSkill(this.model);
  }

  /** The guide points at the first skill until it has been upgraded once. */
  private placeAnchor(skillId: number): void {
    // Since the book is recycled, the anchor is taken away explicitly; otherwise it would stay on
    // a row that now shows another skill. A missing model counts as level 0.
    const area = this.getNode('bgBtn')!;
    if (this.onTap && skillId === EmSkillGroup.ArcaneMissiles && !this.model?.level)
      pointAt(area, UPGRADE_GUIDE, 1, ANCHOR_DELAY);
    else disableAnchor(area, UPGRADE_GUIDE);
  }

  private onTapBook(): void {
    const { info, model } = this;
    if (!info) return;
    this.onTap?.(info, this.isUnlocked);
    // Only a book whose upgrade is affordable is marked, together with its level.
    if (model && this.isReady) markBookOpened(model.id, model.level);
  }
}
