export class EnemyAffixCtrl {}
