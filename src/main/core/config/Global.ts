import { Singleton } from '#main/core/Singleton';

/** What the native shell could tell about the app. */
export class Global extends Singleton<Global>() {
  uniqueIdentifier = '';
  versionCode = 0;
  versionName = '';
  appStartTime = 0;
  versionResources = '';
}
