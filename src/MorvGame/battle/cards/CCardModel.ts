export class CCardModel {}
