export const LogType = { Net: 1, Model: 2, Business: 4, View: 8, Config: 16, Trace: 32 } as const;

const TITLES: Readonly<Record<number, string>> = {
  [LogType.Net]: '网络日志',
  [LogType.Model]: '数据日志',
  [LogType.Business]: '业务日志',
  [LogType.View]: '视图日志',
  [LogType.Config]: '配置日志',
  [LogType.Trace]: '标准日志',
};

/** Console logging with tag, timestamp and caller. Output can be filtered by tag. */
export class Logger {
  private static tags = 0;

  static init(): void {
    Logger.tags = Object.values(LogType).reduce((mask, tag) => mask | tag, 0);
  }

  static isOpen(tag: number): boolean {
    return (Logger.tags & tag) !== 0;
  }

  static start(label = 'Time'): void {
    console.time(label);
  }

  static end(label = 'Time'): void {
    console.timeEnd(label);
  }

  static table(data: unknown, columns?: string[]): void {
    if (Logger.isOpen(LogType.Trace)) console.table(data, columns);
  }

  // `stack` relies on a fixed call depth: each method below adds exactly one stack frame.

  static logConfig(...values: unknown[]): void {
    Logger.gray(LogType.Config, ...values);
  }

  static orange(tag: number, ...values: unknown[]): void {
    Logger.print(tag, 'color:#ee7700;', ...values);
  }

  static violet(tag: number, ...values: unknown[]): void {
    Logger.print(tag, 'color:Violet;', ...values);
  }

  static blue(tag: number, ...values: unknown[]): void {
    Logger.print(tag, 'color:#3a5fcd;', ...values);
  }

  static green(tag: number, ...values: unknown[]): void {
    Logger.print(tag, 'color:green;', ...values);
  }

  static gray(tag: number, ...values: unknown[]): void {
    Logger.print(tag, 'color:gray;', ...values);
  }

  static print(tag: number, colour: string, ...values: unknown[]): void {
    if (!Logger.isOpen(tag)) return;
    const [first, ...rest] = values;
    console.log(`%c${Logger.getDateString()}[${TITLES[tag]}]${Logger.stack(5)}:%o`, colour, first, ...rest);
  }

  /**
   * Returns "[Class->method]" or "[file]" for the caller `depth` frames up, or "" if the stack trace lacks
   * it.
   */
  static stack(depth: number): string {
    const lines = (new Error().stack ?? '').split('\n');
    if (lines.length <= depth + 1) return '';
    const [name, ...rest] = lines[depth].slice(7).split(' ');
    const location = rest.at(-1);
    if (!location) return '';
    const parts = name.split('.');
    if (parts.length === 2) return `[${parts[0]}->${parts[1]}]`;
    return `[${location.slice(location.lastIndexOf('/') + 1, location.lastIndexOf('.'))}]`;
  }

  /** The time of day, such as "[09:05:03]". */
  static getDateString(): string {
    const now = new Date();
    const fields = [now.getHours(), now.getMinutes(), now.getSeconds()];
    return `[${fields.map((field) => String(field).padStart(2, '0')).join(':')}]`;
  }

  // Nothing calls the members below

  static trace(...values: unknown[]): void {
    if (Logger.isOpen(LogType.Trace)) console.log(`%c${Logger.getDateString()}`, 'color:#000000;', ...values);
  }

  /** An omitted or zero mask leaves the enabled tags unchanged. */
  static setTags(mask = 0): void {
    if (mask) Logger.tags = mask;
  }

  static logNet(...values: unknown[]): void {
    Logger.orange(LogType.Net, ...values);
  }

  static logModel(...values: unknown[]): void {
    Logger.violet(LogType.Model, ...values);
  }

  static logBusiness(...values: unknown[]): void {
    Logger.blue(LogType.Business, ...values);
  }

  static logView(...values: unknown[]): void {
    Logger.green(LogType.View, ...values);
  }
}

Logger.init();

export { Logger as logger };
