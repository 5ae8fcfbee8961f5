/*
 * Keeps a city button in step with its config row, which is looked up by `avyType` and so has to
 * be set before `start`. A trigger runs `updateBtnShow`, which first tests with what is known and
 * then lets the row fetch more and test again. `test` is what shows the button, while a timer that
 * runs every second moves the countdown and notices an entry that has ended. A tap opens the entry
 * and clears its dot.
 */
import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { type AvyBtnConfig, AvyBtnConfigs, openEntry } from '#game/activity/entries/AvyBtnConfigs';
import type { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { RES, UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/**
 * These are heard on `Core.message`, the names below on `gameEvents`. Subscribing and
 * unsubscribing walk the same two lists, so a name added here is also released.
 */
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

/** One entry button of the city. Its row in `AvyBtnConfigs` says when it shows and what it opens. */
export class ActivityView extends Component {
  /** A key of `AvyBtnConfigs`. */
  avyType: string;
  sortIndex = 0;
  private icon: Node;
  private effect: Node;
  private badge: Node;
  private nameLabel: Label;

  private get config(): AvyBtnConfig {
    return AvyBtnConfigs[this.avyType];
  }

  private get redId(): Badge | undefined {
    return this.config.button?.redId;
  }

  /** Subscribes without `listen`, since a hidden button has to hear what shows it again. */
  override onLoad(): void {
    // The node needs children with exactly these names, since nothing below checks for a missing
    // one.
    this.icon = this.node.getChildByName('icon')!;
    this.effect = this.icon.getChildByName('effect')!;
    this.badge = this.icon.getChildByName('RedPoint')!;
    this.nameLabel = this.node.getChildByName('nameLabel')!.getComponent(Label)!;
    this.effect.active = false;
    this.badge.active = false;
    for (const name of MESSAGES) Core.message.on(name, this.updateBtnShow, this);
    for (const name of EVENTS) gameEvents.on(name, this.updateBtnShow, this);
    // Runs `test` and not `updateBtnShow`: the fetch of a scheduled entry reloads the events, and
    // their filing sends this event, so a hidden button would ask for them again.
    gameEvents.on('customActivitiesFiled', this.test, this);
  }

  override start(): void {
    this.schedule(this.followTime, 1);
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
    const { button } = this.config;
    if (!button) {
      console.error(`活动按钮类型(${this.avyType})错误，配置不存在`);
      return;
    }
    const { name, icon, effect = false } = button;
    RES.loadImgAsyncIcon(`activityIcon/${icon}`, this.icon.getComponent(Sprite));
    this.effect.active = effect;
    if (this.redId) redPoint.addRed(this.redId, this.badge);
    // A name can be a key of either kind, so the language table is asked first.
    this.nameLabel.string = lang.hasKey(name) ? lang.format(name) : textByKey(name);
  }

  updateBtnShow(): void {
    this.test();
    // Passes the state that `test` has just set, so that a row can skip the fetch while its button
    // shows.
    this.config.fetch?.(() => this.test(), this.node.active);
  }

  btnTween(): void {
    BtnUtil.btnTween(this.node, () => {
      openEntry(this.config);
      this.updateRed();
    });
  }

  /** Ends the dot that marks an entry as never opened. */
  updateRed(): void {
    if (this.redId) redPoint.markOpened(this.redId);
  }

  private test(): void {
    // A fetch can call back after the button has been destroyed.
    if (!this.isValid) return;
    const { config, redId } = this;
    // Comes before `isShown`, which may depend on what it prepares.
    config.prepare?.(this.node);
    this.node.active = config.isShown();
    if (redId) redPoint.updateRed(redId);
    // Sets the time at once instead of a second later. It can also hide the button again if no
    // time is left.
    if (this.node.active) this.updateCountdown();
  }

  /** No event tells when an offer ends. */
  private followTime(): void {
    this.updateCountdown();
    // A button can be hidden from here but not brought back: that is left to the triggers.
    if (!this.config.isShown()) this.test();
  }

  private updateCountdown(): void {
    const seconds = this.config.remaining?.();
    // An entry without a countdown keeps its name.
    if (seconds === undefined) return;
    if (seconds > 0) {
      this.nameLabel.string = GameTime.GetResidueTimeOfHMS(seconds);
    } else if (this.node.active) {
      // Hiding the button also keeps `onExpired` from running again on the next tick, as this
      // branch needs an active node.
      this.node.active = false;
      this.config.onExpired?.();
    }
  }

  // Nothing calls the members below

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
}
