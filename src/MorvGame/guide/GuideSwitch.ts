export class GuideSwitch {
  /** Off for automatic players, so that no guide is loaded at the login. */
  static guidesEnabled = true;
  static workshopGuideEnabled = false;
  /** Above 0, a step that has been showing for this many seconds ends its guide as done. */
  static guideAutoCloseSec = 0;
}
