/** The workshop and the patrol. */
export class FactoryMgr {}
