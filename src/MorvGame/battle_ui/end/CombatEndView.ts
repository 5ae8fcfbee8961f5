/*
 * Shows how a battle ended: stars and wall health after a victory, advice and shortcuts to
 * stronger gear after a defeat, and records after a boss fight. openEndScreen supplies the model
 * and result, then onLoad binds the buttons, adapts the layout to the mode and lets the controller
 * call back into showResult, setAdCount and later showEffect. The order in onLoad matters, because
 * later steps read the active flags that earlier ones set or overwrite their texts.
 */
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { CombatModel } from '#game/battle/CombatModel';
import { AwardListView } from '#game/battle_ui/end/AwardListView';
import { CombatEndCtrl } from '#game/battle_ui/end/CombatEndCtrl';
import { giftAdvice } from '#game/battle_ui/end/freeHelp';
import { patrolIncomeText } from '#game/battle_ui/end/patrolIncome';
import { showResultForm } from '#game/battle_ui/end/resultForms';
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { canUpgradeSkill } from '#game/city/common/castleBadges';
import { hasBetterPiece } from '#game/city/common/equipBadges';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { anySlotWaits, ESlotAction } from '#game/equip/page/slotBadges';
import { pointAt } from '#game/guide/anchors';
import { playsVideos } from '#game/shop/ads';
import { Core } from '#main/core/Core';
import { CurrencyUtil } from '#main/core/util/CurrencyUtil';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { openScreen } from '#main/ui/openScreen';
import { PathView } from '#main/ui/PathView';
import { EUIName } from '#main/ui/UIConst';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** The wall health, in percent, that each star needs. */
const STAR_HEALTH = [0, 50, 100];

/** Leads from a lost battle to the equipment. */
const DEFEAT_GUIDE = '5002';

/** Whether the page behind each button of a lost battle has something that makes the player stronger. */
const GROWTH_CHECKS = {
  // The keys are button names under wybq/Layout; adviseGrowth uses them to find each button's Up
  // mark.
  btn1: () => anySlotWaits(ESlotAction.Upgrade) || hasBetterPiece(),
  btn2: () => [...Morv.skillSystem.getAllSkillData().values()].some(canUpgradeSkill),
  btn3: () => LogicFormula.canMergeGems(),
};

const LARGEST_BOSS = 1.6;

/** A raid pays many kinds of reward, and nothing stands below its panel. */
const RAID_EXTRA_HEIGHT = 330;

/**
 * The callback has to fill the controller before onLoad runs, because onLoad already reads the
 * model to choose the layout, and viewOnLoaded reads the result.
 */
export function openEndScreen(model: CombatModel | undefined, success: boolean): void {
  openScreen(UIID.CombatEndDialog, CombatEndView, ({ ctrl }) => {
    ctrl.setCombatModel(model);
    ctrl.setCombatResult(success);
  });
}

export class CombatEndView extends PathView {
  readonly ctrl = new CombatEndCtrl(this);

  get rootNode(): Node {
    return this.node;
  }

  override onLoad(): void {
    const { ctrl } = this;
    this.onTap('BtnDamage', () => ctrl.showStatistics());
    this.onTap('BtnDoubleFree', () => ctrl.doubleAward(() => this.setDubb()));
    this.onTap('BtnSure', () => ctrl.confirm());
    this.onTap('BtnSureF', () => ctrl.confirm());
    this.bindGrowthButtons();
    // Must come before viewOnLoaded: showResult opens the wybq panel only if the double button is
    // still active. Boss fights, raids and players whose highest passed level is 1 therefore get
    // neither the button nor the panel.
    if (!this.isCampaign || highestPassedLevel() === 1) this.setDubb();
    if (ctrl.model?.isTeamraid) this.extendRewardPanel();
    ctrl.setAwardListCtrl(this.child('PropsLayout').addComponent(AwardListView).ctrl);
    ctrl.viewOnLoaded();
    // Follows viewOnLoaded because it replaces texts that showResult has just written, such as the
    // advice and the wall health line.
    this.showBossRecord();
    Core.audio.stopMusic();
  }

  showResult(isVictory: boolean, wallHealth: number): void {
    showResultForm(this.node, isVictory);
    this.child('BtnSure').active = isVictory;
    this.child('BtnSureF').active = !isVictory;
    this.child('wybq').active = !isVictory && this.child('BtnDoubleFree').active;
    if (this.child('wybq').active) this.adviseGrowth();
    else if (this.isCampaign) this.write('FailForm/Advice', lang.format('end_upgradeSpells'));
    // With 60 percent health the first two stars light up, since 60 reaches 0 and 50 but not 100.
    STAR_HEALTH.forEach((needed, i) => {
      this.child(`VictoryForm/Stars/Stars_${i + 1}`).active = wallHealth >= needed;
    });
    this.write('VictoryForm/WallHealth', lang.format('end_wallHealth', wallHealth));
    // The comparison is strict: a player whose highest level equals Patrol_hour_Unlock does not
    // see the panel yet. It also takes a campaign victory with the wall at full health.
    const raisesIncome =
      UIMgrCmpt.Instance.maxPass && highestPassedLevel() > systemConfigs.Patrol_hour_Unlock;
    if (isVictory && wallHealth >= 100 && this.isCampaign && raisesIncome) this.showHourRewards();
  }

  showHourRewards(): void {
    const panel = this.child('hourRewards');
    panel.active = true;
    for (const { id, count } of systemConfigs.Patrol_hour_Reward) {
      const label = panel.getChildByPath(`${id}/lab`);
      // A reward whose id has no node in the panel is skipped.
      if (label) ViewUtil.setRichTextStr(label, patrolIncomeText(Number(count)));
    }
  }

  /** Slams the victory title onto its banner. */
  showEffect(isVictory: boolean): void {
    if (!isVictory) return;
    const title = this.child('ArtTitleVictory');
    const scale = (factor: number) => ({ scaleX: factor, scaleY: factor });
    title.active = true;
    // The title starts faint and is brought to full opacity by the second tween while the first
    // one changes its size.
    title.opacity = 76;
    tween(title)
      .to(0.03, scale(2))
      .to(0.07, scale(5))
      .to(0.04, scale(10))
      .to(0.07, scale(8))
      .to(0.04, scale(1))
      .call(() => {
        this.child('fx_shengli_004').active = true;
      })
      .start();
    // Runs beside the scale tween. Full opacity comes after 0.03 + 0.07 + 0.04 + 0.07 = 0.21
    // seconds, just before the title settles at scale 1 after 0.25 seconds and the effect node is
    // switched on.
    tween(title)
      .to(0.03, { opacity: 127 })
      .delay(0.07)
      .to(0.04, { opacity: 229 })
      .to(0.07, { opacity: 255 })
      .start();
  }

  setAdCount(count: number, limit: number): void {
    const prefix = textByKey(playsVideos() ? 'combat_card_ad_watch_count' : 'label_quick_sweep_remaining');
    // With 2 of 5 used this shows 3/5. A count above the limit shows 0 left, not a negative
    // number.
    this.write('BtnDoubleFree/DoubleNum', `${prefix}${Math.max(0, limit - count)}/${limit}`);
  }

  /** Hides the double button and centres the OK buttons. */
  setDubb(): void {
    this.child('BtnDoubleFree').active = false;
    // Both buttons move, because when onLoad calls this, showResult has not yet chosen which of
    // them is visible.
    this.child('BtnSure').x = 0;
    this.child('BtnSureF').x = 0;
  }

  private get isCampaign(): boolean {
    const { model } = this.ctrl;
    // Defined by exclusion: a guild battle, or a screen opened without a model, counts as campaign
    // too.
    return !(model?.isMorv || model?.isPhantom || model?.isTeamraid);
  }

  private extendRewardPanel(): void {
    // With centred anchors and y pointing up, growing by 330 and moving down by 165 keeps the top
    // edge in place and extends only the bottom.
    for (const node of [this.child('RewardPanel'), this.child('PropsLayout')]) {
      node.height += RAID_EXTRA_HEIGHT;
      node.y -= RAID_EXTRA_HEIGHT / 2;
    }
    this.child('PropsLayout/view').height += RAID_EXTRA_HEIGHT;
    // The viewport's top edge is now 165 further from its centre, so the content moves up by as
    // much to start at the top again.
    this.child('PropsLayout/view/content').y += RAID_EXTRA_HEIGHT / 2;
  }

  private bindGrowthButtons(): void {
    const { Equipment_Icon_Unlock, Gem_System_Unlock } = systemConfigs;
    const buttons = [
      { name: 'btn1', level: Equipment_Icon_Unlock, page: EUIName.Equip, tab: EChooseCellType.Equip },
      { name: 'btn2', level: 1, page: EUIName.Castle },
      { name: 'btn3', level: Gem_System_Unlock, page: EUIName.Equip, tab: EChooseCellType.Gemstone },
    ];
    // A button shows only once its level has been passed. btn2 names no tab, so leaveFor keeps the
    // stored one. The title goes away when no button is left to stand under it.
    for (const { name, level, page, tab } of buttons) {
      this.child(`wybq/Layout/${name}`).active = hasPassed(level);
      this.onTap(`wybq/Layout/${name}`, () => this.ctrl.leaveFor(page, tab));
    }
    pointAt(this.child('wybq/Layout/btn1'), DEFEAT_GUIDE);
    this.child('wybq/Title').active = buttons.some(({ level }) => hasPassed(level));
  }

  /** Marks the pages that can make the player stronger now. Gifts that wait in the city come first. */
  private adviseGrowth(): void {
    const marks = Object.entries(GROWTH_CHECKS).map(([name, canGrow]) => {
      const mark = this.child(`wybq/Layout/${name}/Up`);
      mark.active = canGrow();
      // An arrow on a hidden button does not count, since the player could not follow it. This
      // relies on bindGrowthButtons having set the buttons' active flags already.
      return mark.active && mark.parent!.active;
    });
    // Gift advice wins if there is any. Otherwise one visible arrow is enough for the hint to
    // follow it, and with none the advice text is left alone.
    const advice = giftAdvice() ?? (marks.includes(true) && 'end_followArrows');
    if (advice) this.write('FailForm/Advice', lang.format(advice));
  }

  private showBossRecord(): void {
    const { model } = this.ctrl;
    // Returns for every other mode, and also when there is no model.
    if (!model?.isMorv && !model?.isPhantom) return;
    const { maxLevel = 0, maxHp = 0 } = model.getBossRecord() ?? {};
    // No time left means the boss outlasted the player, so the defeat form talks of time instead
    // of a fallen wall and swaps its shield for an hourglass.
    if (model.battleDuration <= 0) {
      this.write('FailForm/Verdict', lang.format('end_timeUp'));
      this.write('FailForm/Advice', lang.format('end_beatItsLevels'));
      this.child('FailForm/Shield').active = false;
      this.child('FailForm/Hourglass').active = true;
    }
    // Its line of bosses goes on for ever, so nobody wins.
    if (model.isMorv) this.write('ArtTitleVictory', lang.format('end_runOver'));
    // With no level beaten, the wall health line from showResult stays.
    if (maxLevel > 0) this.write('VictoryForm/WallHealth', lang.format('end_levelsBeaten', maxLevel));
    ViewUtil.setLabelStr(this.node.find('Heading')!, lang.format('end_result'));
    this.write('BtnSure/Label', lang.format('end_continue'));
    this.child('PropsLayout/Layout').active = true;
    this.child('PropsLayout/Layout/ClaimHint').active = maxLevel > 0;
    this.write('PropsLayout/Layout/Label1', textByKey('combat_end_1') + maxLevel);
    this.write(
      'PropsLayout/Layout/Label2',
      textByKey('combat_end_2') + CurrencyUtil.numberToThousandCN(Math.floor(maxHp)),
    );
    const boss = model.getBoss();
    // Only the name and the figure need a boss; the record texts above are written without one.
    if (!boss) return;
    this.write('PropsLayout/Layout/BossName', boss.name);
    showFigure(this.child('PropsLayout/Layout/BossStand'), boss.image, LARGEST_BOSS);
  }

  private onTap(path: string, handler: () => void): void {
    BtnUtil.btnTween(this.child(path), handler);
  }
}
