export class CEnemyCtrl {}
