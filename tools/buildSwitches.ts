import type { Plugin } from 'vite';

/** A file in the build that lists the switches and the platform it was built with. */
export const SWITCHES_FILE = 'switches.txt';

/** Puts the developers' tools into every client that this process builds or serves, and switches them on. */
export function turnOnDeveloperSwitches(): void {
  process.env.VITE_SWITCHES = [process.env.VITE_SWITCHES, 'IS_SHOW_GM', 'IS_DEBUG_DIALOG']
    .filter(Boolean)
    .join(',');
}

export function listSwitches(): string {
  const { VITE_SWITCHES = '', VITE_PLATFORM = '' } = process.env;
  return `${VITE_SWITCHES}\n${VITE_PLATFORM}`;
}

export function recordSwitches(): Plugin {
  return {
    name: 'record-switches',
    generateBundle() {
      this.emitFile({ type: 'asset', fileName: SWITCHES_FILE, source: listSwitches() });
    },
  };
}
