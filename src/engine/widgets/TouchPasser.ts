import { Component } from '#engine/Component';
import { stage } from '#engine/Stage';

/** For a time, touches go to what its node covers, as if the node and its children weren't there. */
export class TouchPasser extends Component {
  /** In the stage's time. */
  end = 0;

  get isPassing(): boolean {
    return stage.time < this.end;
  }
}
