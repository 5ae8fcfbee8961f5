import { Singleton } from '#main/core/Singleton';

/** App information provided by the native shell. */
export class Global extends Singleton<Global>() {
  uniqueIdentifier = '';
  versionCode = 0;
  versionName = '';
  appStartTime = 0;
  versionResources = '';
}
