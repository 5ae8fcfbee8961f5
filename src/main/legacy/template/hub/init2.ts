import type { Stores } from '#main/legacy/template/hub/fillHub';

type Hub = init2 & Stores;

/** The older template's data stores, which reach each other through it. `fillHub` creates them. */
export default class init2 {
  private static instance: Hub | undefined;

  readonly RecruitData = null;

  static getInstance(): Hub {
    init2.instance ??= new init2() as Hub;
    return init2.instance;
  }
}
