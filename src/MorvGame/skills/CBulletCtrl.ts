export class CBulletCtrl {}
