export class CDebuffCtrl {}
