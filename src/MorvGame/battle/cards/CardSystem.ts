export class CardSystem {}
