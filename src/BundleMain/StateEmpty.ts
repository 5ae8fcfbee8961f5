import type { MainStateCtrl } from '#boot/MainStateCtrl';
import { SteppedState } from '#boot/SteppedState';

/** Idle state after boot has finished. */
export class StateEmpty extends SteppedState<MainStateCtrl> {}
