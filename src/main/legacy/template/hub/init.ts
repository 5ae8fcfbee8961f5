/** The older template's interface services, which this game doesn't have. */
export default class init {
  private static registry: init | undefined;

  readonly UIManager = null;
  readonly UIFrame = null;
  readonly Dialog = null;
  readonly CommonTip = null;
  readonly Timer = null;

  static get instance(): init {
    init.registry ??= new init();
    return init.registry;
  }
}
