import type { AgreementUI } from '#game/states/AgreementUI';

/** Agreement types. Each value is the text key of the title. */
export enum AgreementType {
  USER_AGREEMENT = 'Agreement_tips_1',
  PRIVACY_POLICY = 'Agreement_tips_2',
  CHILDREN = 'Agreement_tips_3',
  AGE_RATING = 'Agreement_tips_4',
}

/** Content of an agreement dialog. */
export class AgreementModel {
  constructor(
    readonly openType: AgreementType,
    readonly content: string,
  ) {}
}

/**
 * Controls an agreement dialog. Usage: set the model, add the view to the dialog's node, then set the view.
 */
export class AgreementCtrl {
  private _view: AgreementUI | undefined;
  private _model: AgreementModel | undefined;

  setView(view: AgreementUI): void {
    this._view = view;
    view.setCtrl(this);
  }

  setModel(type: AgreementType, content = ''): void {
    this._model = new AgreementModel(type, content);
  }

  viewOnStart(): void {
    if (this._model) this._view?.init(this._model.openType, this._model.content);
  }

  viewOnDestroy(): void {
    this._view = undefined;
  }

  close(): void {
    this._view?.close();
  }
}
