export type Properties = Record<string, unknown>;

export interface AnalyticsOptions {
  appId: string;
  /** The receiver's address. */
  url: string;
  /** Prints every report to the console. */
  isLogged: boolean;
  /** For a client that can also report through the native app. */
  isNative: boolean;
}

/** Delivers reports to the analytics service. It reports nothing by itself. */
export interface AnalyticsClient {
  start(options: AnalyticsOptions): void;
  /** Later reports belong to this account. "" for none. */
  setAccount(id: string): void;
  track(event: string, properties: Properties): void;
  /** Super properties are added to every later event. */
  setSuperProperties(properties: Properties): void;
  clearSuperProperties(): void;
  /** Overwrites properties of the player's profile. */
  setUser(properties: Properties): void;
  /** A property that the profile already has keeps its value. */
  setUserOnce(properties: Properties): void;
  /** Increases numbers in the profile. */
  addToUser(properties: Properties): void;
}

const nothing = () => {};

/** For runtimes that send no analytics. */
export const silentClient: AnalyticsClient = {
  start: nothing,
  setAccount: nothing,
  track: nothing,
  setSuperProperties: nothing,
  clearSuperProperties: nothing,
  setUser: nothing,
  setUserOnce: nothing,
  addToUser: nothing,
};
