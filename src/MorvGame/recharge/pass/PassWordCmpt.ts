/*
 * Shows the battle pass with its rows, remaining days and reset state, and leads to the reset.
 * `start` draws the data at hand with `show2`, then fetches anew; the reply comes back through
 * `show`, which draws again and starts the shine on the reset button if it is visible.
 * `resetState` decides the description, the button's visibility and what a tap on it does.
 */
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { ROW_PITCH } from '#game/recharge/offerLists';
import { PassPanel } from '#game/recharge/pass/PassPanel';
import {
  currentPass,
  PAID_TRACKS,
  type PaidTrack,
  priceRow,
  resetState,
} from '#game/recharge/pass/passState';
import { Badge, INSIDE } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { GameMgr } from '#game/social/GameMgr';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { battlePassConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

const SHINE_EVERY = 5;
const DESCRIPTIONS = { none: 'stamina', accumulating: 'Accumulated', ready: 'ResetNow' } as const;

/** The battle pass on a screen of its own, which also resets a finished pass. Its callback follows the closing. */
export class PassWordCmpt extends PassPanel {
  rebate: RichText;
  days: Label;
  description: Label;
  resetNode: Node;
  shine: FrameAnimation;
  red: Node;

  protected readonly rowPitch = ROW_PITCH.screen;
  /**
   * Set once and not cleared, so that later calls of `show` don't add another repeating timer.
   */
  private isShining = false;

  override start(): void {
    this.listen(Core.message, 'close_activity_layer', this.doClose);
    this.show2();
    this.refetch();
  }

  /** Draws the rows and the header. The table's last row is no level: it only says when the pass can be reset. */
  show2(): void {
    const pass = currentPass();
    // A reply can arrive after the screen has closed, and `refetch` doesn't check for that itself.
    if (!this.isValid || !pass) return;
    const state = resetState(pass);
    redPoint.addRed(Badge.BattlePass, this.red, false, INSIDE);
    this.showPass(pass, [...battlePassConfig.getALL().keys()].slice(0, -1));
    // Names the highest return among the paid tracks.
    this.rebate.string = textByIndex(Caption.passReturn, Math.max(...PAID_TRACKS.map(valueOf)));
    // Only full days count: two and a half days left show 2, and a pass past its end shows 0
    // instead of a negative number.
    this.days.string = String(Math.floor(Math.max(0, pass.endTime - GameTime.Now) / DAY));
    this.description.string = lang.format(DESCRIPTIONS[state]);
    // The line over the bar says the same.
    this.description.node.active = state !== 'none';
    // The button is visible in both the 'accumulating' and the 'ready' state, so `onTapReset` has
    // to tell them apart.
    this.resetNode.active = state !== 'none';
  }

  show(): void {
    this.show2();
    // `show2` may have returned early on a closed screen, so validity is tested again before the
    // nodes are touched.
    if (!this.isValid || !this.resetNode.active || this.isShining) return;
    this.isShining = this.shine.node.active = true;
    this.shine.play();
    this.schedule(() => this.shine.play(), SHINE_EVERY);
  }

  onTapReset(): void {
    const pass = currentPass();
    // Three answers in order: a pass still accumulating gives a notice, rewards that can still be
    // received give another, and only then does the reset panel open.
    if (pass && resetState(pass) === 'accumulating') TipsMgr.show('Accumulated');
    else if (GameMgr.Instance.getCanReceive()) TipsMgr.show('dqyjl');
    else openPanel(UIe.Prefab.zltips, null, { onDone: this.show, owner: this });
  }

  override doClose(): void {
    super.doClose();
    this.fun?.call(this.target);
  }
}

/**
 * A track without a price row counts as 0, which keeps the maximum a number.
 */
const valueOf = (track: PaidTrack): number => priceRow(track)?.drValue ?? 0;
