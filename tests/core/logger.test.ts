/*
 * Checks the text and the filtering of Logger's tagged lines against a faked clock. The filter is
 * shared state, so Logger is initialised again after each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Logger, LogType } from '#main/core/Logger';
import { logged } from '#tests/log';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 9, 9, 5, 3) });
});

afterEach(() => {
  Logger.init();
  vi.useRealTimers();
});

class Shop {
  open(): void {
    Logger.logNet('open', { id: 1 });
  }
}

describe('tagged lines', () => {
  it('name the time, the tag and the caller', () => {
    new Shop().open();
    function plain() {
      Logger.logConfig('value');
    }
    plain();
    // A method is named by class and function, a plain function by its file.
    expect(logged('log')).toEqual([
      '%c[09:05:03][网络日志][Shop->open]:%o color:#ee7700; open { id: 1 }',
      expect.stringMatching(/\[09:05:03]\[配置日志]\[logger\.test.* color:gray; value$/),
    ]);
  });

  it('fall silent by tag, and 0 silences none', () => {
    Logger.setTags(LogType.Config);
    Logger.logNet(1);
    Logger.trace(2);
    Logger.logConfig(3);
    Logger.setTags(0);
    Logger.logConfig(4);
    // The last character of a line is the logged number, so 1 and 2 were silenced.
    expect(logged('log').map((line) => line.at(-1))).toEqual(['3', '4']);
  });
});
