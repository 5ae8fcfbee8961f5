/** One stretch of the way from the launch to the city, or from the city to a battle and back. */
export interface State {
  stateBegin(): void;
  stateUpdate(dt: number): void;
  stateEnd(): void;
}

/** Runs one state at a time. A new state begins with the machine's next frame. */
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
