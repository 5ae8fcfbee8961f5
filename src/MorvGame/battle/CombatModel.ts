export class CombatModel {}
