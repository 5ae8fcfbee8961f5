export class CombatUICtrl {}
