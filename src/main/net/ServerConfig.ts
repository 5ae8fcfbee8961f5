/** Where the login server stands and what it said of versions. Filled once at start-up. */
export class ServerConfig {
  static gameVersion = '';
  static test = '';
  static officialUrl = '';
  static auditUrl = '';
  static isAudit = false;
  static wxAdUnitId01 = '';
  static wxAdUnitId02 = '';
  static develop = '';
  /** Base address of every start-up and login request. */
  static serverUrl = '';
  /** Version of the static data. */
  static configVersion = 0;
}
