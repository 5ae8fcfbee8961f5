/*
 * Binds the buttons around the city, decides which of them show, and lays out a folding column and
 * a top strip of event entries. onLoad wires taps and badges and requests the entry prefab;
 * onEnable subscribes to events and refreshes the whole page. Setting, mail and notice taps go to
 * the SystemCtrl stored by setCtrl, while the others open their screens directly. The prefab
 * callback fills both lists, whose resize events lead to fitColumn and countStrip. The fold tween
 * and fitColumn share the fold object.
 */
import { gameEvents } from '#engine/EventBus';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { screen } from '#engine/screen';
import { Label } from '#engine/widgets/Label';
import { ScrollView } from '#engine/widgets/ScrollView';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { areTasksOpen } from '#game/city/gates/openEntries';
import type { SystemCtrl } from '#game/city/SystemCtrl';
import { markIfUnseen } from '#game/city/TabBadges';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { Badge } from '#game/redpoint/badges';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { RedPointModuleMgr } from '#game/redpoint/RedPointModuleMgr';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { openGuild } from '#game/social/guild/openGuild';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { features } from '#main/core/features';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { MBaseView } from '#main/ui/MBaseView';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/**
 * The keys are node names under RightBtns and the values are text keys, so renaming a node means
 * changing its key here and in the taps.
 */
const LABELS = { SettingBtn: 'label_setting', MailBtn: 'label_mail', NoticeBtn: 'label_notice' } as const;
const ACTIVITY_BUTTON = 'Common/btn/ActivityBtn';

const FOLD_SECONDS = 0.3;
const FOLDED_HEIGHT = 56;
const ENTRY_HEIGHT = 144;
/** What the column leaves free above itself, for its fold button and for the level list. */
const OTHER_HEIGHT = 1436;
const TOP_ENTRY_WIDTH = 150;
const PAUSE_SECONDS = 1;

const open = (key: string, layer: LayerType) => openPanel(key, null, layer);

/** The buttons around the city: system buttons on the right, event entries on the left and on top. */
export class SystemView extends MBaseView {
  /**
   * Set by the SystemCtrl constructor through setCtrl, which has to happen before the setting,
   * mail or notice button is tapped.
   */
  private ctrl: SystemCtrl;
  /** How far the left column is unfolded, from 0 to 1. */
  private readonly fold = { share: 1 };

  setCtrl(ctrl: SystemCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    for (const [name, key] of Object.entries(LABELS)) {
      this.button(name).getChildByName('Label')!.getComponent(Label)!.string = textByKey(key);
    }
    RedPointModuleMgr.Inst.addMailBtn(this.button('MailBtn'));
    RedPointModuleMgr.Inst.addRankBtn(this.button('rankBtn'));
    redPoint.addRed(Badge.Tasks, this.button('activityBtn').getChildByName('RedPoint'));
    redPoint.addRed(Badge.Guild, this.button('guildBtn').getChildByName('RedPoint'));
    BtnUtil.btnTween(this.getNode('LeftBtns/OpenBtn')!, () => this.toggleColumn());
    BtnUtil.btnTween(this.getNode('LeftBtns/MoreBtn')!, () =>
      scrollToOtherEnd(this.getNode('LeftBtns/Entries')!),
    );
    BtnUtil.btnTween(this.getNode('TopMoreBtn')!, () => scrollToOtherEnd(this.getNode('TopBtns')!));
    // The entries are added in a prefab callback, so the column is fitted again whenever its
    // content changes size.
    this.getNode('LeftBtns/Entries/view/content')!.on('resized', this.fitColumn, this);
    this.getNode('TopBtns/view/content')!.on('resized', this.countStrip, this);
    this.initAvyBtn();
    const taps = {
      // These arrows read this.ctrl at the time of the tap, so onLoad may run before setCtrl.
      SettingBtn: () => this.ctrl.openSetting(),
      MailBtn: () => this.ctrl.openMail(),
      NoticeBtn: () => this.ctrl.openNotice(),
      rankBtn: openRank,
      guildBtn: enterGuild,
      morvBtn: () => open(UIe.Prefab.morvmain, LayerType.UI),
      activityBtn: openTasks,
    };
    for (const [name, tap] of Object.entries(taps)) BtnUtil.btnTween(this.button(name), tap);
  }

  /** Levels are mostly cleared while the page is hidden, so it checks its buttons whenever it is shown. */
  override onEnable(): void {
    this.listen(Core.message, 'HttpCombatOverResponse', this.updateBtnShow);
    this.listen(Core.message, 'HttpCombatOverResponse2', this.updateBtnShow);
    this.listen(gameEvents, 'Morv_UPDATE', this.updateBtnShow);
    this.listen(gameEvents, 'Morv_UPDATE2', this.updateBtnShow);
    this.listen(gameEvents, 'newDay', this.updateBtnShow);
    this.listen(screen.events, 'design-change', this.fitColumn);
    this.listen(gameEvents, 'ITEM_MODIFIED', this.refreshBoard);
    this.refreshBoard();
    this.updateBtnShow();
    this.fitColumn();
  }

  updateBtnShow(): void {
    const hasTasks = areTasksOpen();
    // The left column also shows without open tasks, once the hundredevent_open level is passed or
    // the GM switch is on.
    const hasEvents = hasTasks || hasPassed(systemConfigs.hundredevent_open) || DebugSwitch.isShowGM;
    const shown = {
      rankBtn: isFeatureOpen(RedPointName.Rank),
      guildBtn: isFeatureOpen(RedPointName.Guild),
      morvBtn: MorvMgr.Instance.checkOpen(),
      activityBtn: hasTasks,
    };
    // The keys double as node names under RightBtns. Buttons missing from this record, such as
    // MailBtn, keep their state.
    for (const [name, isShown] of Object.entries(shown)) this.button(name).active = isShown;
    this.button('morvBtn').getChildByName('RedPoint')!.active = MorvMgr.Instance.checkRed();
    redPoint.updateRed(Badge.Tasks);
    redPoint.updateGuild();
    this.getNode('LeftBtns')!.active = hasEvents;
  }

  /** Waits until the player pauses, since taps queue behind the fetch. */
  private refreshBoard(): void {
    this.scheduleOnce(fetchBoard, PAUSE_SECONDS);
  }

  initAvyBtn(): void {
    const entries = features.activityEntries;
    PoolSystem.Inst.getPrefab(BundleID.MorvBundle, ACTIVITY_BUTTON, (error, prefab) => {
      if (!prefab) console.error(error);
      // The callback may come after the view is gone, so it stops before touching any nodes. A
      // missing prefab is logged and leaves both lists without entries.
      if (!prefab || !this.isValid) return;
      // toSorted returns a new array, so the registry's own list keeps its order. Children are
      // appended by ascending sortIndex, which sets the order within each of the two lists.
      for (const entry of entries.list().toSorted((a, b) => a.sortIndex - b.sortIndex)) {
        const button = prefab.create();
        entries.addView(button, entry);
        this.getNode(`${entry.onTop ? 'TopBtns' : 'LeftBtns/Entries'}/view/content`)!.addChild(button);
      }
    });
  }

  /**
   * Any share above 0 folds the column, even in mid-animation: a tap at 0.4 heads for 0, and a tap
   * at exactly 0 unfolds it. Each step of the tween refits the column.
   */
  private toggleColumn(): void {
    tween(this.fold)
      .to(FOLD_SECONDS, { share: this.fold.share > 0 ? 0 : 1 }, { onUpdate: () => this.fitColumn() })
      .start();
  }

  /** The column is as long as its entries, so that its fold button follows the last one. */
  private fitColumn(): void {
    // Tween updates and resize events also end up here, possibly after the view has been
    // destroyed.
    if (!this.isValid) return;
    const { share } = this.fold;
    const column = this.getNode('LeftBtns')!;
    const entries = column.getChildByPath('Entries/view/content')!;
    // The list is switched off once fully folded, and comes back with the first step of unfolding.
    column.getChildByName('Entries')!.active = share > 0;
    const room = this.roomForEntries;
    // With a screen height of 2000 the room is 432. Five entries of 144 take 720, so the unfolded
    // column is 56 + 432 = 488 high, and at a share of 0.5 it is 56 + 216 = 272.
    column.height = FOLDED_HEIGHT + Math.min(entries.height, room) * share;
    column.getChildByPath('OpenBtn/icon')!.angle = 180 * (1 - share);
    const outOfView = Math.round((entries.height - room) / ENTRY_HEIGHT);
    // The counter stays hidden until the column is completely unfolded. In the example above it
    // shows (720 - 432) / 144 = 2; with two entries the result is -1, which hides it.
    showCount(column.getChildByName('MoreBtn')!, share === 1 ? outOfView : 0);
  }

  /** More entries scroll, and a button beside them counts those out of view. */
  private get roomForEntries(): number {
    // Rounds down to whole entries so that none is cut off at the edge: (2000 - 1436) / 144 is
    // about 3.9, which gives 3 * 144 = 432.
    return Math.floor((screen.height - OTHER_HEIGHT) / ENTRY_HEIGHT) * ENTRY_HEIGHT;
  }

  private countStrip(): void {
    if (!this.isValid) return;
    // The furthest scroll offset equals the width that doesn't fit. At 320 the strip counts 320 /
    // 150, rounded to 2 entries.
    const { x } = this.getNode('TopBtns')!.getComponent(ScrollView)!.getMaxScrollOffset();
    showCount(this.getNode('TopMoreBtn')!, Math.round(x / TOP_ENTRY_WIDTH));
  }

  private button(name: string): Node {
    return this.getNode(`RightBtns/${name}`)!;
  }
}

/** Scrolls to the end that is further away. */
function scrollToOtherEnd(list: Node): void {
  const view = list.getComponent(ScrollView)!;
  // The same function serves the vertical column and the horizontal strip, so the axis is taken
  // from the scroll view itself.
  const axis = view.horizontal ? 'x' : 'y';
  const end = view.getMaxScrollOffset()[axis];
  // With an end of 288, an offset of 100 scrolls on to 288, while 144 or more scrolls back to 0.
  const isInFirstHalf = view.getScrollOffset()[axis] < end / 2;
  view.scrollToOffset({ [axis]: isInFirstHalf ? end : 0 }, FOLD_SECONDS);
}

/**
 * Zero or a negative count hides the button, so callers needn't clamp their result.
 */
function showCount(button: Node, outOfView: number): void {
  button.active = outOfView > 0;
  button.getChildByName('count')!.getComponent(Label)!.string = lang.format('city_more', {
    count: outOfView,
  });
}

function openRank(): void {
  open(UIe.Prefab.rankMain, LayerType.PopUp);
  markIfUnseen(RedPointName.Rank);
}

function enterGuild(): void {
  GuildMgr.Instance.red3000 = true;
  openGuild();
}

const fetchBoard = () => TaskMgr.Instance.refreshBoard();

function openTasks(): void {
  open(UIe.Prefab.activityTaskUI, LayerType.UI);
  // Updates the Tasks badge's opened state after the panel has been requested.
  redPoint.markOpened(Badge.Tasks);
}
