export class CombatUIRightCtrl {}
