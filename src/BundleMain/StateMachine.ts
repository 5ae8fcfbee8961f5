/** One phase of the game flow, from launch to the city and from the city to a battle and back. */
export interface State {
  stateBegin(): void;
  stateUpdate(dt: number): void;
  stateEnd(): void;
}

/** Runs one state at a time. A state change takes effect on the next frame. */
export class StateMachine {
  private state: State | undefined;
  private begun = false;

  setState(state: State): void {
    this.begun = false;
    this.state?.stateEnd();
    this.state = state;
  }

  stateUpdate(dt: number): void {
    if (!this.begun && this.state) {
      this.begun = true;
      this.state.stateBegin();
    }
    this.state?.stateUpdate(dt);
  }
}
