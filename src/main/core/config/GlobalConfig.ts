/** Build constants used by a few features. */
export const GlobalConfig = {
  /** Only editor builds let errors in response handlers propagate. */
  IsInEditor: false,
  plat: { debug: 'debug', huawei: 'huawei' } as Readonly<Record<string, string>>,
  plaform: 'Debug',
};
