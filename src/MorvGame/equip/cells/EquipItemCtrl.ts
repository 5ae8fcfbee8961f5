/** Drives an equipment cell. */
export class EquipItemCtrl {}
