import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { AvyBtnConfigs, type AvyType } from '#game/activity/entries/AvyType';
import { type EntryRule, entryRules, openEntry } from '#game/activity/entries/entryRules';
import type { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { RES, UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const MESSAGES = ['HttpCombatOverResponse', 'HttpCombatOverResponse2', 'MainUILeftUpdateBtnShow'] as const;
const EVENTS = [
  'inviteRedUpdate',
  'surveyRedUpdate',
  'gameCircleRedUpdate',
  'tslbRedUpdate',
  'WEAPON_GIFT',
  'updateGift',
  'newDay',
] as const;

const ownName = (name: string): string => (lang.currentLanguage === 'en' && lang.h[name]) || name;

/** One entry button of the city. Its kind's rule decides when it shows and what it opens. */
export class ActivityView extends Component {
  avyType: AvyType;
  sortIndex = 0;
  private icon: Node;
  private effect: Node;
  private badge: Node;
  private nameLabel: Label;

  private get rule(): EntryRule {
    return entryRules[this.avyType]!;
  }

  private get redId(): Badge | undefined {
    const id = AvyBtnConfigs[this.avyType]?.redId;
    return id ? (String(id) as Badge) : undefined;
  }

  /** Subscribes without `listen`, since a hidden button has to hear what shows it again. */
  override onLoad(): void {
    this.icon = this.node.getChildByName('icon')!;
    this.effect = this.icon.getChildByName('effect')!;
    this.badge = this.icon.getChildByName('RedPoint')!;
    this.nameLabel = this.node.getChildByName('nameLabel')!.getComponent(Label)!;
    this.effect.active = false;
    this.badge.active = false;
    for (const name of MESSAGES) Core.message.on(name, this.updateBtnShow, this);
    for (const name of EVENTS) gameEvents.on(name, this.updateBtnShow, this);
    gameEvents.on('customActivitiesFiled', this.test, this);
  }

  override start(): void {
    if (this.rule.remaining) this.schedule(this.updateCountdown, 1);
    this.updateView();
    this.updateBtnShow();
    this.btnTween();
  }

  override onDestroy(): void {
    for (const name of MESSAGES) Core.message.off(name, this.updateBtnShow, this);
    for (const name of EVENTS) gameEvents.off(name, this.updateBtnShow, this);
    gameEvents.off('customActivitiesFiled', this.test, this);
  }

  updateView(): void {
    const config = AvyBtnConfigs[this.avyType];
    if (!config) {
      console.error(`活动按钮类型(${this.avyType})错误，配置不存在`);
      return;
    }
    const { icon, effect, tranLabel, name } = config;
    RES.loadImgAsyncIcon(`activityIcon/${icon}`, this.icon.getComponent(Sprite));
    this.effect.active = effect;
    if (this.redId) redPoint.addRed(this.redId, this.badge);
    this.nameLabel.string = (tranLabel && textByIndex(tranLabel)) || ownName(name);
  }

  updateBtnShow(): void {
    this.test();
    this.rule.fetch?.(() => this.test(), this.node.active);
  }

  btnTween(): void {
    BtnUtil.btnTween(this.node, () => {
      openEntry(this.rule);
      this.updateRed();
    });
  }

  /** No entry is bound to this handler or the next two: the special offers show the funds and the pass. */
  fundBtnClick(): void {
    UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.fundMain);
    this.updateRed();
  }

  battlePassBtnClick(): void {
    UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.password);
    this.updateRed();
  }

  passwordBtnClick(): void {
    this.battlePassBtnClick();
  }

  /** Ends the dot that marks an entry as never opened. */
  updateRed(): void {
    if (this.redId) redPoint.markOpened(this.redId);
  }

  private test(): void {
    if (!this.isValid) return;
    const { rule, redId } = this;
    rule.prepare?.(this.node);
    this.node.active = rule.isShown();
    if (redId) redPoint.updateRed(redId);
    if (this.node.active) this.updateCountdown();
  }

  private updateCountdown(): void {
    const seconds = this.rule.remaining?.();
    if (seconds === undefined) return;
    if (seconds > 0) {
      this.nameLabel.string = GameTime.GetResidueTimeOfHMS(seconds);
    } else if (this.node.active) {
      this.node.active = false;
      this.rule.onExpired?.();
    }
  }
}
