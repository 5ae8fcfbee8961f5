export class CCardCtrl {}
