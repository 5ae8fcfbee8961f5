/** Fixed facts of the build that a few features ask for. */
export const GlobalConfig = {
  /** Only an editor lets faults in reply handling through. */
  IsInEditor: false,
  plat: { debug: 'debug', huawei: 'huawei' } as Readonly<Record<string, string>>,
  plaform: 'Debug',
};
