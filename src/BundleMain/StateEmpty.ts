import type { MainStateCtrl } from '#boot/MainStateCtrl';
import { SteppedState } from '#boot/SteppedState';

/** The boot has nothing more to do. */
export class StateEmpty extends SteppedState<MainStateCtrl> {}
