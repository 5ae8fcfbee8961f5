import { inspect } from 'node:util';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { lang } from '#main/lang/Language';
import { TYPED_TEXTS } from './Hands';
import { pathOf } from './screens';

/** What the client logs when the monkey loses a post. Nothing else breaks the connection. */
const LOSS = /^\w+ (Error: )?network error/;
const BROKEN = /NaN|undefined|\bnull\b|\[object |Infinity/;
const NEGATIVE = /^[x×]?-\d+(\/|$)/;
/** These texts show a difference. */
const DIFFERENCE = /\/worse\/|^FloatingDigital\/|\/ProgressBar\/Loss$/;
/** In these fields of the player's record -1 means "never". */
const OPEN_ENDED = /\.endTime$/;

/** Notes what must never happen, whatever a player taps. */
export class Watch {
  private readonly faults: string[] = [];
  private readonly fine = new Set<string>(TYPED_TEXTS);

  /** Errors count as faults from now on. The rest of the log is dropped, since printing it takes longer than playing. */
  constructor() {
    console.log = console.warn = () => {};
    console.error = (...values: unknown[]) => this.note(values.map(describe).join(' '));
    process.on('uncaughtException', (error) => this.note(`Uncaught: ${describe(error)}`));
    process.on('unhandledRejection', (reason) => this.note(`Unhandled: ${describe(reason)}`));
  }

  note(fault: string): void {
    if (!LOSS.test(fault)) this.faults.push(fault);
  }

  /** Returns what was noted since the last call. */
  take(): string[] {
    return this.faults.splice(0);
  }

  readTexts(): void {
    for (const label of stage.root.getComponentsInChildren(Label)) this.read(label, String(label.string));
    for (const text of stage.root.getComponentsInChildren(RichText)) this.read(text, text.plainText);
  }

  checkCounts(part: object, path = 'record'): void {
    for (const [key, value] of Object.entries(part)) {
      const place = `${path}.${key}`;
      if (typeof value === 'object' && value) this.checkCounts(value, place);
      else if (typeof value === 'number' && !(value >= 0) && !OPEN_ENDED.test(place))
        this.note(`${place} is ${value}`);
    }
  }

  private read({ node }: Label | RichText, text: string): void {
    if (this.fine.has(text) || !node.isLive) return;
    const isKey = /[a-z]{2}/.test(text) && lang.hasKey(text) && lang.format(text) !== text;
    const isNegative = NEGATIVE.test(text);
    if (isNegative && DIFFERENCE.test(pathOf(node))) return;
    if (isKey || isNegative || BROKEN.test(text)) this.note(`The text "${text}" on ${pathOf(node)}`);
    else this.fine.add(text);
  }
}

export function describe(value: unknown): string {
  if (value instanceof Error) return value.stack ?? value.message;
  return typeof value === 'string' ? value : inspect(value, { depth: 3, breakLength: Infinity });
}
