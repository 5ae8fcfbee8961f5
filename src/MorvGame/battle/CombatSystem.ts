export class CombatSystem {}
