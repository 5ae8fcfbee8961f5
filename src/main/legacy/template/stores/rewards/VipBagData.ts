import { nothing, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  /** By bag. */
  readonly m_hasBagDoneList: readonly boolean[] = [];
}

/** The older template's VIP bags, which are never taken. */
export default class VipBagData extends withAnswers(Fields, [nothing, 'init setBagDone']) {
  hasBagDone(id: number): boolean {
    return this.m_hasBagDoneList[id] ?? false;
  }
}
