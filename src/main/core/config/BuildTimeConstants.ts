/*
 * Logs the build flags, sorted by name, one per line, whenever an instance is constructed.
 */
import { buildFlags } from '#engine/system';

/** Logs the build settings. */
export class BuildTimeConstants {
  constructor() {
    const names = Object.keys(buildFlags).sort();
    // The longest name sets the width, so the colons line up.
    const width = Math.max(...names.map((name) => name.length));
    const lines = names.map((name) => `\n${this.padStart(name, width, ' ')} : ${buildFlags[name]}`);
    console.log(`[BuildTimeConstants>constructor]>>${lines.join(',')}`);
  }

  padStart(text: string, width: number, fill = '0'): string {
    return text.padStart(width, fill);
  }
}
