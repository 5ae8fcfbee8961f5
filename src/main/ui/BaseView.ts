import { MBaseView } from '#main/ui/MBaseView';

/** The name under which most views extend the base. */
export class BaseView extends MBaseView {}
