export class EnemyListCtrl {}
