/** The life of one debuff object. */
export enum EmDebuffState {
  Idle,
  /** Its view is being loaded or attached. */
  Waiting,
  Create,
  Working,
  Dead,
  WaitingDestroy,
  /** The battle has ended. */
  Release,
}
