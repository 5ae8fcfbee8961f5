/** The actions of the stand-alone "become stronger" panel. None of them leads anywhere. */
export class BSCtrl {
  becomeStronger01(): void {}

  becomeStronger02(): void {}

  becomeStronger03(): void {}
}
