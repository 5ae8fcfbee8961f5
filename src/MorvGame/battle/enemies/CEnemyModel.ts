export class CEnemyModel {}
