export class CBulletModel {}
