/*
 * Draws the days of the sign-in from the record in `TaskMgr` and the config table, and sends the
 * player's sign. `showPanel` redraws everything from that record: at the start, on the message and
 * after a sign. The panel keeps no copy of the progress.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { DayState, FourteenSignItem, FourteenSignItemType } from '#game/activity/signIn/FourteenSignItem';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { fourteenSignConfig } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

export const WIDE_DAYS: readonly number[] = [7, 14];

/** The newcomer's sign-in. It shows the record that the entry button has fetched. */
export class FourteenSignTaskCmpt extends UICmpt {
  cells: Node;
  timeLabel: Label;
  signBtn: Node;
  /** Takes the button's place while nothing can be signed. */
  signedNote: Node;

  /** The message follows every fetch, such as that of a new day. */
  override onEnable(): void {
    this.listen(Core.message, 'MainUILeftUpdateBtnShow', this.showPanel);
  }

  override start(): void {
    this.showPanel();
  }

  override update(): void {
    this.timeLabel.string = TaskMgr.Instance.getActivit2Time();
  }

  showPanel(): void {
    // Without a record both numbers are 0, so every day is locked.
    const { signNum = 0, loginNum = 0 } = TaskMgr.Instance.FourteenSign ?? {};
    const rows = fourteenSignConfig.GetArrConfig();
    // With `signNum` 3 and `loginNum` 5, days 1 to 3 are signed, 4 and 5 can be signed, and 6 is
    // locked.
    const stateOf = (day: number) => {
      if (day <= signNum) return DayState.signed;
      return day <= loginNum ? DayState.signable : DayState.locked;
    };
    for (const { _id, rewards, show } of rows) {
      const day = Number(_id);
      // Cells are found by name, and a row without a cell is skipped.
      const cell = this.cells.getChildByName(`fourteenSingItem${day}`)?.getComponent(FourteenSignItem);
      cell?.setTitle(lang.format('fourteenSingTitle', day));
      cell?.setItems(rewards, show);
      // Must follow `setItems`, because `setType` counts the children of the item list to place
      // the second stamp.
      cell?.setType(
        WIDE_DAYS.includes(day) ? FourteenSignItemType.Wide : FourteenSignItemType.Normal,
        stateOf(day),
      );
    }
    this.signBtn.active = rows.some(({ _id }) => stateOf(Number(_id)) === DayState.signable);
    // Stays hidden before the first sign and after the last.
    this.signedNote.active = !this.signBtn.active && signNum > 0 && signNum < rows.length;
  }

  onSignIn(): void {
    TaskMgr.Instance.sendFourteenSign(() => {
      // The panel may be gone when the answer comes, but the badge needs its update anyway.
      if (this.isValid) this.showPanel();
      redPoint.update38();
    });
  }

  showRule(): void {
    openPanel(UIe.Prefab.rule, 'NewPlayerSignIn');
  }
}
