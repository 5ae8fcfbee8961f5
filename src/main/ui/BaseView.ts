import { MBaseView } from '#main/ui/MBaseView';

/** Alias of `MBaseView` that most views extend. */
export class BaseView extends MBaseView {}
