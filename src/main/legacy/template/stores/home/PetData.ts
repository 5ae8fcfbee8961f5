/*
 * Holds a pet record that starts empty and has no setter here, so the getters answer undefined and
 * the setup methods drop what they are given.
 */
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  readonly m_petinfo: { m_iFollowID?: number; m_aPetsData?: Readonly<Record<number, unknown>> } = {};
}

/** The older template's pets, which stay empty. */
export default class PetData extends withAnswers(
  withAccessors(Fields, (store) => store.m_petinfo, { m_iFollowID: 'getFollowPet' }),
  [nothing, 'init setPetInfo setFollowPet'],
  [(): number[] => [], 'getOwnPetsID'],
  [() => ({}), 'getEquipedPetsID'],
) {
  /**
   * The optional chaining gives undefined while no pet table exists.
   */
  getPetServerData(id: number): unknown {
    return this.m_petinfo.m_aPetsData?.[id];
  }
}
