export class EnemySystem {}
