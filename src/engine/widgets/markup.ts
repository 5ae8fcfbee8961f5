import { type Color, parseColor } from '#engine/color';

/** A run of rich text in one style. Unset fields inherit from the whole text. */
export interface Run {
  text: string;
  color?: Color;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  outlineColor?: Color;
  outlineWidth?: number;
  /** The method that a tap calls, and its parameter. */
  tap?: string;
  data?: string;
}

type Style = Omit<Run, 'text'>;

/** The style that each tag produces from its attributes. The bare value in `<color=red>` has the key "". */
const tags: Record<string, (attributes: Record<string, string>) => Style> = {
  color: (a) => ({ color: parseColor(a[''] ?? '') }),
  size: (a) => ({ size: Number.parseFloat(a[''] ?? '') || undefined }),
  outline: (a) => ({
    outlineColor: parseColor(a.color ?? a[''] ?? 'black') ?? '#000000',
    outlineWidth: Number.parseFloat(a.width ?? '') || 1,
  }),
  b: () => ({ bold: true }),
  i: () => ({ italic: true }),
  u: () => ({ underline: true }),
  on: (a) => ({ tap: a.click ?? a[''], data: a.param }),
};

const entities: Record<string, string> = {
  lt: '<',
  gt: '>',
  amp: '&',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  bsol: '\\',
};

const token = /<(\/?)\s*([a-z]*)(?![a-z])([^<>]*)>|&(lt|gt|amp|quot|apos|nbsp|bsol);|\\n/gi;
const attribute = /([a-z]*)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/gi;

/**
 * Parses markup leniently, since players and tables write it: tags may be unclosed, closed out of order,
 * closed by "</>" or "</c>", or lack a value. Anything that isn't a tag is kept as text.
 */
export function parseMarkup(source: string): Run[] {
  const runs: Run[] = [];
  const open: { name: string; style: Style }[] = [];
  let from = 0;
  const add = (text: string) => {
    if (text) runs.push(Object.assign({ text }, ...open.map(({ style }) => style)));
  };
  for (const match of source.matchAll(token)) {
    const [whole, slash, tagName = '', attributes = '', entity] = match;
    const name = tagName.toLowerCase();
    const known = Object.hasOwn(tags, name);
    const isClosing = slash === '/' && (known || name === '' || name === 'c');
    const isBreak = whole === '\\n' || name === 'br';
    if (!entity && !isBreak && !isClosing && !(known && !slash)) continue;
    add(source.slice(from, match.index));
    from = match.index + whole.length;
    if (entity) add(entities[entity.toLowerCase()]);
    else if (isBreak) add('\n');
    else if (isClosing) close(open, name);
    else open.push({ name, style: defined(tags[name](attributesOf(attributes))) });
  }
  add(source.slice(from));
  return joined(runs);
}

/** Escapes markup in player-written text. */
export function escapeMarkup(text: string): string {
  return text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;').replace(/\\/g, '&bsol;');
}

/** "</>" closes the last tag, "</c>" the last colour, and any other the last tag of that name. */
function close(open: { name: string }[], name: string): void {
  const wanted = name === 'c' ? 'color' : name;
  const at = wanted ? open.findLastIndex((tag) => tag.name === wanted) : open.length - 1;
  if (at >= 0) open.splice(at, 1);
}

function attributesOf(text: string): Record<string, string> {
  const found: Record<string, string> = {};
  for (const [, name, double, single, bare] of text.matchAll(attribute)) {
    found[name.toLowerCase()] = double ?? single ?? bare.replace(/\/$/, '');
  }
  return found;
}

/** A tag without a usable value changes nothing. */
function defined(style: Style): Style {
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
}

/** Merges adjacent runs of the same style, which entities split apart. */
function joined(runs: readonly Run[]): Run[] {
  const result: Run[] = [];
  for (const run of runs) {
    const last = result.at(-1);
    const same = last && JSON.stringify({ ...last, text: '' }) === JSON.stringify({ ...run, text: '' });
    if (same) last.text += run.text;
    else result.push({ ...run });
  }
  return result;
}
