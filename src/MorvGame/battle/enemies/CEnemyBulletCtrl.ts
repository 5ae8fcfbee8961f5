export class CEnemyBulletCtrl {}
