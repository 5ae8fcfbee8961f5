export class CombatAreaCtrl {}
