export class CPlayerCtrl {}
