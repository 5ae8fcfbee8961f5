/*
 * Checks how the server is put on a machine or a network: whom it admits, what it prints, how it
 * stops and which settings it refuses. Admission is tested on a server inside the test process.
 * The rest runs the real scripts as child processes, steered through environment variables and
 * judged by their output and exit code.
 */
import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import { copyFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, it, onTestFinished } from 'vitest';
import { WebSocket } from 'ws';
import { STORE_FILE } from '#server/store/openRecords';
import { startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

/** What `npm start` runs once the client is built. */
const SERVE = [
  '--import',
  'tsx',
  '--input-type=module',
  '-e',
  `(await import('./tools/serve.ts')).serve()`,
  '--',
];

/**
 * The later entries win, so GAME_ variables from the tester's own shell do not leak in. Port 0
 * lets the system pick a free one, and each call gets a new data folder.
 */
const environment = (settings: object) => ({
  ...process.env,
  GAME_HOST: '',
  GAME_PORT: '0',
  GAME_DATA: temporaryFolder(),
  ...settings,
});

function opensSocket(port: number, headers: Record<string, string>): Promise<boolean> {
  const socket = new WebSocket(`ws://127.0.0.1:${port}/ws1`, { headers });
  // A refused upgrade arrives as an `error` event, so it becomes false instead of failing the
  // test.
  return new Promise((resolve) => socket.on('open', () => resolve(true)).on('error', () => resolve(false)));
}

it('on the network it admits only browsers that opened its link', async () => {
  const { links, port } = await startServer({ host: '0.0.0.0', developer: false });
  const here = `http://127.0.0.1:${port}`;
  // Only the path is taken from the link, as its host may be another address of this machine.
  const entrance = here + new URL(links[0]).pathname;
  // `manual` keeps `fetch` from following a redirect, so the status seen is that of the entrance
  // itself.
  expect((await fetch(`${entrance}x`, { redirect: 'manual' })).status).toBe(403);
  const page = await fetch(here, { headers: { Accept: 'text/html,*/*;q=0.8' } });
  expect([page.status, page.headers.get('Content-Type')]).toEqual([403, 'text/html; charset=utf-8']);
  expect(await page.text()).toMatch(/入口链接.*entry link/s);

  const welcome = await fetch(`${entrance}?en`, { redirect: 'manual' });
  expect(welcome.headers.get('Location')).toBe('/?en');
  // The part before the first semicolon is the name and value, which is all that a browser sends
  // back.
  const [Cookie] = welcome.headers.get('Set-Cookie')!.split(';');

  const cases: [Record<string, string>, boolean][] = [
    [{}, false],
    [{ Cookie: `${Cookie}x` }, false],
    [{ Cookie, Origin: 'https://elsewhere.example' }, false],
    [{ Cookie: `other=1; ${Cookie}`, Origin: here }, true],
  ];
  // The socket must follow the same rule as the login: the right cookie is needed, also when it
  // stands among others, and a foreign origin spoils it.
  for (const [headers, isAdmitted] of cases) {
    const login = await fetch(`${here}/login`, { method: 'POST', body: 'sdk=debug&sid=1&uid=ann', headers });
    expect(login.status).toBe(isAdmitted ? 200 : 403);
    expect(await opensSocket(port, headers)).toBe(isAdmitted);
  }
});

it.each([
  ['', /^http:\/\/127\.0\.0\.1:\d+\/$/],
  ['0.0.0.0', /^http:\/\/[\d.]+:\d+\/key\/[\w-]{16}$/],
])('with GAME_HOST "%s" it prints a Chinese and an English link', async (GAME_HOST, form) => {
  const child = spawn(process.execPath, SERVE, { env: environment({ GAME_HOST }) });
  onTestFinished(() => void child.kill());
  const [printed] = await once(child.stdout, 'data');
  const [chinese, english] = String(printed).match(/http\S+/g)!;
  expect(chinese).toMatch(form);
  expect(english).toBe(`${chinese}?en`);
});

/** It has no signals that a test could send. */
const isWindows = process.platform === 'win32';

it.skipIf(isWindows)('ended with Ctrl+C, it leaves one file that holds everything', async () => {
  const env = environment({});
  const child = spawn(process.execPath, SERVE, { env });
  onTestFinished(() => void child.kill('SIGKILL'));
  const [url] = String((await once(child.stdout, 'data'))[0]).match(/http\S+(?=\/)/)!;
  await TestPlayer.logIn({ url });
  // npm passes the signal on, so the server gets it twice.
  for (let i = 0; i < 2; i++) child.kill('SIGINT');
  // Code 0 and no signal mean that the process ended by itself; if a signal had killed it, the
  // code would be null.
  expect(await once(child, 'exit')).toEqual([0, null]);

  const dataFolder = temporaryFolder();
  // Only the store file is copied, so whatever had been left in a file beside it would be missing
  // here.
  copyFileSync(join(env.GAME_DATA, STORE_FILE), join(dataFolder, STORE_FILE));
  expect((await startServer({ dataFolder })).realms.get(1)!.find('ann')).toBeDefined();
});

function plainFile(): string {
  const file = join(temporaryFolder(), 'file');
  writeFileSync(file, '');
  return file;
}

const START = ['tools/start.mjs'];

// The values are functions, so that a port is occupied or a file written only when its own case
// runs.
it.each<[string, string, () => string | Promise<string>, string[]]>([
  ['GAME_PORT', 'is no number', () => 'eighty', START],
  ['GAME_PORT', 'is taken', async () => String((await startServer()).port), START],
  ['GAME_DATA', 'is a file', plainFile, START],
  ['GAME_HOST', "is another machine's", () => '203.0.113.77', START],
  ['GAME_HOST', 'opens developer mode to the network', () => '0.0.0.0', [...START, '--developer']],
  ['GAME_HOST', 'opens the sources to the network', () => '0.0.0.0', ['--import', 'tsx', 'tools/dev.ts']],
])('a %s that %s gets one line, and no build', async (variable, _, value, script) => {
  // No build has this switch, so a start that isn't refused at once would print that it builds the game.
  const env = environment({ [variable]: await value(), VITE_SWITCHES: 'NEW' });
  // `execFile` rejects on a non-zero exit code, with the output attached to the error. The dot
  // matches no line break, so the pattern allows exactly one line, ending in the variable's name.
  await expect(promisify(execFile)(process.execPath, script, { env })).rejects.toMatchObject({
    code: 1,
    stdout: '',
    stderr: expect.stringMatching(new RegExp(`^.+ ${variable}\\.\\n$`)),
  });
});
