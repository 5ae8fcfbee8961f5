// Runs before every test file: pins the date, mutes the log and fails a test on an unexpected `console.error`.
// `LOG=1 npx vitest run ...` prints the log too; `console.info` is always printed.
import { afterAll, afterEach } from 'vitest';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { captureLog, checkLog } from '#tests/log';
import { pinDate } from '#tests/pinDate';

pinDate();

// Tests of the guides switch them on.
GuideSwitch.guidesEnabled = false;

captureLog({ alsoPrint: !!process.env.LOG });
afterEach(checkLog);
afterAll(checkLog);
