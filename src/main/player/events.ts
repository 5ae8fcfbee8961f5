export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Asks the skill system to read the record again. */
    OnMorvSkillSystemInitSkillData: [];
    /** The badges of the castle and equipment buttons may have changed. */
    EquipCastleBtn: [];
    EquipRootBtn: [];
    UpdateSkinSkill: [];
    update_CE: [power: number];
    update_CERed: [];
  }
}
