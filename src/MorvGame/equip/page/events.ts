export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    UpdateEquipUIAttack: [change: { oldAttack: number }];
    /** The equipment page's tab changed; true on the lineup tab. */
    equip_changepanel: [isLineup: boolean];
    updateWearEquipResult: [slot: number | undefined];
    Update_Top_Attack: [];
    /** The upgrade panel closed. */
    UpdateEquipRed2: [];
    Update_GemTable_Red: [];
    UpdateItemsInBag: [];
    /** A task asks for the gem tab. */
    chagegeGemstone: [];
    skinRedMessage: [];
    use_skin: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** A task asks for the gear tab. */
    gearAsked: [];
  }
}
