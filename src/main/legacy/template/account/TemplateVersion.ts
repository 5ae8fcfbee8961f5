/** The version of the older template. */
export class TemplateVersion {
  static version = 0;
}
