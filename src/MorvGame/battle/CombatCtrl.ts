export class CombatCtrl {}
