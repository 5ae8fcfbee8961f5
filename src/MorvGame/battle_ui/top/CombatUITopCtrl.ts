export class CombatUITopCtrl {}
