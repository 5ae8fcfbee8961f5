/** Operations that many screens share: badge rules, press tips and small dialogs. */
export class UIFunctionsEx {}
