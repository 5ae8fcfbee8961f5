/** The life of one debuff object. */
export enum EmDebuffState {
  Idle,
  /** Its view is being loaded or attached. */
  Waiting,
  Create,
  Working,
  Dead,
  WaitingDestroy,
  /** Gone from the battle. */
  Release,
}
