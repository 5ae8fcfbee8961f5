// Runs before every test file: mutes the log and fails a test on an unexpected `console.error`.
// `LOG=1 npx vitest run ...` prints the log too; `console.info` is always printed.
import { afterAll, afterEach } from 'vitest';
import { captureLog, checkLog } from '#tests/log';

captureLog({ alsoPrint: !!process.env.LOG });
afterEach(checkLog);
afterAll(checkLog);
