import { type Color, parseColor } from '#engine/color';

/** A piece of a rich text in one style. What is not set is as the whole text. */
export interface Run {
  text: string;
  color?: Color;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  outlineColor?: Color;
  outlineWidth?: number;
  /** Method that a tap calls, and the text it gets. */
  tap?: string;
  data?: string;
}

type Style = Omit<Run, 'text'>;

/** What a tag does to the style, from its attributes; the bare value of `<color=red>` is named "". */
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

const entities: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };

const token = /<(\/?)\s*([a-z]*)(?![a-z])([^<>]*)>|&(lt|gt|amp|quot|apos|nbsp);|\\n/gi;
const attribute = /([a-z]*)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/gi;

/**
 * Reads a text with tags and forgives what players and tables write: tags that are never closed, closed in
 * the wrong order, by "</>" or by "</c>", or that have no value. What is no tag stays as it stands.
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

/** Makes a text harmless that a player wrote. */
export function escapeMarkup(text: string): string {
  return text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
}

/** "</>" ends the last tag, "</c>" the last colour, and any other the last one of its name. */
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

/** Entities split a text into pieces that belong together. */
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
