/*
 * Reads a command and its argument from two boxes and runs them. A name in the command table comes
 * first, then the names of the grant runs, and anything else is taken as the id of a thing to
 * grant. The runs outlast a tap, so they are stopped with the component.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { EditBox } from '#engine/widgets/EditBox';
import { commands, grantThing } from '#game/gm/console/commands';
import { GrantRuns } from '#game/gm/console/GrantRuns';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** The developers' console in the wish tree's screen: a command, its argument, and examples to tap. */
export class GmConsoleCmpt extends Component {
  panel: Node;
  testItemEdit: EditBox;
  testItemCountEdit: EditBox;
  private readonly runs = new GrantRuns(this);

  override onDestroy(): void {
    this.runs.stop();
  }

  onSwitch(): void {
    this.panel.active = !this.panel.active;
  }

  /** Fills in an example without running it. */
  onExample(_touch: Touch, example: string): void {
    // An example of one word empties the argument, and words after the second are dropped.
    [this.testItemEdit.string, this.testItemCountEdit.string = ''] = example.split(' ');
  }

  gmItem(): void {
    const command = this.testItemEdit.string;
    const argument = this.testItemCountEdit.string;
    const run = commands.get(command);
    if (run) run(argument);
    else if (command === 'biandage' || command === 'bianerge') this.runs.grantOwn();
    else if (command === 'bianergeBatch') this.grantEach(argument);
    else if (command) {
      // An empty count is sent as 1 and shown in the box.
      this.testItemCountEdit.string = argument || '1';
      grantThing(command, this.testItemCountEdit.string);
    }
  }

  private grantEach(argument: string): void {
    // "a, b;a" gives a and b: the set drops repeats, and the filter drops the empty text beside a
    // leading or trailing separator.
    const accounts = new Set(argument.split(/[\s,，;；]+/).filter(Boolean));
    if (accounts.size > 0) this.runs.grantEach([...accounts]);
    else TipsMgr.show('console_noAccounts');
  }
}
