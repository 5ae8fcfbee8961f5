/** The login server's address and version information. Set once at startup. */
export class ServerConfig {
  static gameVersion = '';
  static test = '';
  static officialUrl = '';
  static auditUrl = '';
  static isAudit = false;
  static wxAdUnitId01 = '';
  static wxAdUnitId02 = '';
  static develop = '';
  /** Base URL for all startup and login requests. */
  static serverUrl = '';
  /** Version of the static data. */
  static configVersion = 0;
}
