/** The layers of the screen; the value is the name of the layer's node. */
export enum LayerType {
  Game = 'LayerGame',
  UI = 'LayerUI',
  PopUp = 'LayerPopUp',
  PopUp2 = 'LayerPopUp2',
  PopUp3 = 'LayerPopUp3',
  Dialog = 'LayerDialog',
  System = 'LayerSystem',
  Notify = 'LayerNotify',
  Guide = 'LayerGuide',
}
