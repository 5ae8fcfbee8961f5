export class CombatWall {}
