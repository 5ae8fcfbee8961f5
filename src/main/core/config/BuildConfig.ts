/** The region that a build serves. */
export enum EnumBuildType {
  CN,
  JP,
  TW,
  KR,
  EN,
}

export class BuildConfig {
  static BuildType: EnumBuildType = EnumBuildType.CN;
}
