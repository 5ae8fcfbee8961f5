/*
 * Tests how the page's query selects the language and how texts are then loaded, filled in and
 * shown on widgets. Modules keep their state once imported, so run resets them and imports the
 * game anew under a stubbed location. Whatever else a test needs of that game must be imported
 * after run, or it would belong to another instance. show puts a widget on the stage of the
 * current run.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ready } from '#main/lang/TextKey';

/** A fresh run of the game whose page has this query. */
async function run(query: string) {
  vi.resetModules();
  // Stubbed before the imports, so that a module that reads the query while it loads sees this
  // one.
  vi.stubGlobal('location', { search: query, href: `http://game/${query}` });
  const { assets } = await import('#engine/assets');
  const { allTexts } = await import('#tests/lang/allTexts');
  const picture = (path: string) =>
    path.includes('售罄') ? { width: 10, height: 10, layers: [] } : undefined;
  // Installing does not load anything yet: a test calls initData or loadBundle itself and can
  // check the state before that.
  assets.install({
    resources: async () => ({ default: { json: { lang: allTexts } } }),
    ui: async () => ({ default: { picture } }),
  });
  const { lang } = await import('#main/lang/Language');
  return { lang, assets };
}

/** Adds a widget with these settings to a node on the stage. */
async function show<T extends object>(type: new () => T, settings: Partial<T>): Promise<T> {
  // Imported on each call, because a Node or stage from before the last reset would not be the one
  // the widget's module uses.
  const { Node } = await import('#engine/Node');
  const { stage } = await import('#engine/Stage');
  const node = new Node('label');
  // The settings are in place before the node joins the stage, so the widget already has them when
  // it loads.
  const widget = Object.assign(node.addComponent(type as never) as T, settings);
  stage.root.addChild(node);
  return widget;
}

afterEach(() => vi.unstubAllGlobals());

// Of these queries only the exact '?en' gives English. Another parameter beside it or capital
// letters lead to Chinese.
it.each([
  ['?en', 'en'],
  ['?en&debug=1', 'cn'],
  ['?lang=en', 'cn'],
  ['?EN', 'cn'],
  ['?', 'cn'],
  ['', 'cn'],
])('the query "%s" selects "%s"', async (query, code) => {
  expect((await run(query)).lang.currentLanguage).toBe(code);
});

describe('texts of an English run', () => {
  let lang: Awaited<ReturnType<typeof run>>['lang'];
  // Each test gets its own run, so texts that one test loads or adds are not there in the next.
  beforeEach(async () => {
    ({ lang } = await run('?en'));
  });

  it('are their keys until the texts are loaded', async () => {
    expect([lang.getValue('login'), lang.hasKey('login')]).toEqual(['login', false]);
    await lang.initData();
    expect([lang.getValue('login'), lang.hasKey('login')]).toEqual(['Login', true]);
    // Even with the texts loaded, a name that every object inherits is not mistaken for an entry.
    expect(lang.getValue(ready('constructor'))).toBe('constructor');
  });

  it('take in more texts, whether these arrive before or after the first', async () => {
    const { textByAnyKey } = await import('#main/lang/textByKey');
    // This text is added before initData and must survive it.
    lang.addTexts({ texts: { before: { en: 'Before' } }, codeTexts: {} });
    await lang.initData();
    lang.addTexts({
      texts: { after: { en: 'After' } },
      codeTexts: { count: { cn: '%d个', en: '%d pieces' } },
    });
    const shown = ['before', 'login', 'after'].map((key) => lang.format(ready(key)));
    expect([...shown, textByAnyKey('count', 2)]).toEqual(['Before', 'Login', 'After', '2 pieces']);
  });

  // The values may be a single value, an object or an array. '$&' is inserted literally, and a
  // placeholder without a value stays, as {b} does. With percent on, 0.25 becomes 25 and the
  // unmatched {x} becomes NaN. A form with bars picks the singular for 1 and the plural for 0 or
  // 5, where # stands for the number.
  it.each([
    ['level', 12, false, 'Stage 12'],
    ['{a} {b} {}', { a: "$& $'" }, false, "$& $' {b} {}"],
    ['{val}% {x}', 0.25, true, '25% NaN'],
    ['{0}-{1}', ['x', 'y'], false, 'x-y'],
    ['', 5, false, ''],
    ['{val} {val|day|days}', 1, false, '1 day'],
    ['{val|once|# times}', 5, false, '5 times'],
    ['{left} {left|day|days}', { left: 0 }, false, '0 days'],
    ['notGetDesc', 1, false, 'Comes with 1 random attribute.'],
    ['notGetDesc', '2-3', false, 'Comes with 2-3 random attributes.'],
    ['fsqianzhi', 1, false, 'Not enough room: your deck needs 1 more slot'],
  ])('"%s" filled with %j', async (key, values, percent, text) => {
    await lang.initData();
    expect(lang.format(ready(key), values, percent)).toBe(text);
  });

  it('fill code texts in order, also inside what was filled in', async () => {
    const { fillText, textByAnyKey, textByKey, textByIndex } = await import('#main/lang/textByKey');
    // Each value fills the first placeholder left, even one that came with an earlier value: '%s,
    // %d!' becomes '<%s>, %d!', then '<$1>, %d!', then '<$1>, 3!'.
    expect(fillText('%s, %d!', ['<%s>', '$1', 3])).toBe('<$1>, 3!');
    expect(textByIndex(290)).toBe('');
    // A missing key gives an empty text here, whereas lang.format returns the key.
    expect(textByAnyKey('no such key', 1)).toBe('');
    expect(textByKey('level_number', 7)).toBe('Stage 7');
  });
});

// The label joins the stage before initData, so it shows its key first and must be rewritten when
// the texts arrive. A key set later that has no text is shown as it is.
it('a label that loads early is translated when the texts arrive', async () => {
  const { lang } = await run('');
  const { TranslateLabel } = await import('#main/lang/TranslateLabel');
  const label = await show(TranslateLabel, {
    string: 'level',
    param: '12',
    overflow: 'resize-height',
    fontSize: 30,
  });
  expect(label.string).toBe('level');
  await lang.initData();
  expect([label.string, label.lineHeight, label.fontFamily]).toEqual(['第12关', 36, '黑体']);
  label.text = ready('no key');
  expect(label.string).toBe('no key');
});

// A fixed text is replaced only if the whole string has an entry, so a full stop at the end keeps
// it Chinese. None of this needs initData. For a picture, the frame ending in _cn gives way to the
// one ending in _en.
it('an English run translates fixed Chinese texts and pictures of words as they load', async () => {
  const { assets } = await run('?en');
  const { Label } = await import('#engine/widgets/Label');
  const { RichText } = await import('#engine/widgets/RichText');
  const { Sprite } = await import('#engine/widgets/Sprite');
  const { SpriteFrame } = await import('#engine/Asset');
  expect((await show(Label, { string: '大厅' })).string).toBe('Hall');
  expect((await show(RichText, { string: '大厅' })).string).toBe('Hall');
  expect((await show(Label, { string: '大厅。' })).string).toBe('大厅。');
  await new Promise((done) => assets.loadBundle('ui', done));
  const frame = assets.take('ui', 'Text/售罄_cn', SpriteFrame);
  expect((await show(Sprite, { frame })).frame?.path).toBe('Text/售罄_en');
});

describe('texts of tables', () => {
  // The rows cover escaped line breaks, a text missing in either language, an empty column name
  // and a repeated id, of which the later row wins.
  const rows = [
    { id: 'Item:name:1', cn: '剑', en: 'Sword' },
    { id: 'Item:name:2', cn: '盾\\n\\r!', en: '' },
    { id: 'Item:name:3', cn: '', en: 'Bow' },
    { id: 'Item::4', cn: '旧', en: 'old' },
    { id: 'Item::4', cn: '新', en: 'new' },
  ];
  // The compact form lists the strings once. After its id, an index entry holds one position in
  // text for each language, in the order of langs, or null where there is none.
  const blocks = [
    {
      langs: ['cn', 'en'],
      text: ['剑', 'Sword'],
      index: [
        ['Item:name:1', 0, 1],
        ['Item:name:2', 0, null],
      ],
    },
  ];

  // English falls back to Chinese, but not the other way round: item 3 is 'Bow' in English and
  // undefined in Chinese. Both escapes, \n and \r, turn into a line break.
  it.each([
    ['?en', ['Sword', '盾\n\n!', 'Bow', 'new'], ['Sword', '剑']],
    ['', ['剑', '盾\n\n!', undefined, '新'], ['剑', '剑']],
  ])('with the query "%s"', async (query, plain, compact) => {
    await run(query);
    const { TranslateConfigs } = await import('#main/lang/TranslateConfigs');
    const text = (column: string, id: number) => TranslateConfigs.GetTranslateString('Item', column, id);
    expect(text('name', 1)).toBeUndefined();
    TranslateConfigs.Init({ translate: rows });
    expect([text('name', 1), text('name', 2), text('name', 3), text('', 4)]).toEqual(plain);
    // The second Init takes the place of the first, so item 2 changes from 盾 to 剑.
    TranslateConfigs.Init({ translate: blocks }, true);
    expect([text('name', 1), text('name', 2)]).toEqual(compact);
  });
});

// P30 counts only as a whole word and together with the brand, while the model code is enough
// alone and in lower case.
it.each([
  ['HUAWEI brand P30 x', true],
  ['HUAWEI P300', false],
  ['other P30', false],
  ['vog-l29', true],
  ['', false],
])('the device "%s" needs a font of the system: %s', async (device, needs) => {
  const { needsDefaultFont } = await import('#main/lang/device');
  expect(needsDefaultFont(device)).toBe(needs);
});

it('a phone is described by what its app knows, whatever part of that fails', async () => {
  vi.stubGlobal('nativeShell', {
    getDeviceModel: () => 'VOG-L29',
    getDeviceManufacturer() {
      throw new Error('not on this phone');
    },
    // Echoes all arguments but the first, so the expected text shows which properties were asked
    // for and in what order.
    callStaticMethod: (...call: string[]) => call.slice(1).join(':'),
  });
  const { deviceDescription } = await import('#main/lang/device');
  const properties = ['get:ro.product.model:', 'get:ro.product.brand:', 'get:ro.product.manufacturer:'];
  expect(deviceDescription()).toContain(['VOG-L29', ...properties].join(' '));
  vi.unstubAllGlobals();
});
