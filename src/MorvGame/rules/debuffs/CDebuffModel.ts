export class CDebuffModel {}
