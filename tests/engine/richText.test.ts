/*
 * Checks how marked-up text is split into styled runs and how those runs are laid out in lines.
 * The parser tests compare plain data, while the layout tests read the fragments of a RichText.
 * One test goes on to tap a word and follows the call to a component method.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { Component } from '#engine/Component';
import { input } from '#engine/input';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { escapeMarkup, parseMarkup } from '#engine/widgets/markup';
import { RichText } from '#engine/widgets/RichText';
import { clearStage, run } from '#tests/engine/headless';

afterEach(clearStage);

describe('tags', () => {
  // Each row pairs a source with the runs expected from it. Colours end up as six lowercase hex
  // digits, whether given short, without the hash or by name. A closing tag with a name ends its
  // own style even when another was opened later, an empty one ends the latest, and one with
  // nothing to close is dropped. Unknown tags and stray signs stay as text.
  it.each([
    ['<color=#f00>a</color>b', [{ text: 'a', color: '#ff0000' }, { text: 'b' }]],
    ['<color=88CBFF>a</c>b', [{ text: 'a', color: '#88cbff' }, { text: 'b' }]],
    ['<color=green>a</>b', [{ text: 'a', color: '#00ff00' }, { text: 'b' }]],
    [
      '<outline color=black width=3>a<color=red>b</></>',
      [
        { text: 'a', outlineColor: '#000000', outlineWidth: 3 },
        { text: 'b', outlineColor: '#000000', outlineWidth: 3, color: '#ff0000' },
      ],
    ],
    ['<outline width=2 color=#19256a>a', [{ text: 'a', outlineColor: '#19256a', outlineWidth: 2 }]],
    ['(<color><color=#00ff00>5</color>)', [{ text: '(' }, { text: '5', color: '#00ff00' }, { text: ')' }]],
    [
      '<b>a<size=60>b</b>c</size>',
      [
        { text: 'a', bold: true },
        { text: 'b', bold: true, size: 60 },
        { text: 'c', size: 60 },
      ],
    ],
    ['1 < 2 <3 <unknown>x</unknown>', [{ text: '1 < 2 <3 <unknown>x</unknown>' }]],
    ['a<br/>b\\nc', [{ text: 'a\nb\nc' }]],
    ['<on click="onClicked" param="7">x</on>', [{ text: 'x', tap: 'onClicked', data: '7' }]],
    ['</></color>a', [{ text: 'a' }]],
  ])('reads %s', (source, runs) => {
    expect(parseMarkup(source)).toEqual(runs);
  });

  // The name holds both a tag and an entity, so the ampersand has to be escaped as well. Otherwise
  // the entity would come back as a bare sign.
  it('shows the text of a player as it was written', () => {
    const name = '<color=red>&lt;me&gt;</color>';
    expect(parseMarkup(`<color=blue>${escapeMarkup(name)}</color>`)).toEqual([
      { text: name, color: '#0000ff' },
    ]);
  });
});

it('breaks lines at its width and calls the method that a tapped word names', () => {
  class Relay extends Component {
    data = '';
    onClicked(_touch: unknown, data: string): void {
      this.data = data;
    }
  }
  const node = new Node('text');
  node.setPosition(500, 500);
  const relay = node.addComponent(Relay);
  const text = node.addComponent(RichText);
  text.fontSize = 20;
  text.bold = false;
  text.maxWidth = 200;
  // Ten characters of 20 fill the width of 200. Two more open the second line, so the tapped word
  // starts at x = 40 and y = 25.
  text.string = '甲乙丙丁戊己庚辛壬癸子丑<on click=onClicked param=9>寅卯</on>';
  stage.root.addChild(node);
  run(0.1);
  expect(node.height).toBe(50);
  const word = text.fragments.find((piece) => piece.tap)!;
  expect(word).toMatchObject({ text: '寅卯', x: 40, y: 25 });
  // Fragments count from the top left corner with y downwards, while the node counts from its
  // middle with y upwards. The 5 moves the point inside the word.
  const at = node.toWorld(word.x + 5 - node.width / 2, node.height / 2 - word.y - 5);
  input.touchStart(1, at.x, at.y);
  input.touchEnd(1, at.x, at.y);
  expect(relay.data).toBe('9');
});

// A closing mark may not start a line, even when it belongs to another run. In the first row five
// characters fill the 100, so the fifth moves down together with the comma.
it.each([
  ['甲乙丙<color=red>丁戊</color>，己', ['戊', '，己']],
  ['甲乙丙丁<color=red>65</color>%。', ['65', '%。']],
])('keeps the sign after a highlighted word on its line: %s', (string, secondLine) => {
  const text = new Node().addComponent(RichText);
  text.fontSize = 20;
  text.maxWidth = 100;
  text.string = string;
  expect(text.fragments.filter(({ y }) => y > 0).map((piece) => piece.text)).toEqual(secondLine);
});

it('keeps Chinese punctuation on the line of the number before it', () => {
  const text = new Node().addComponent(RichText);
  text.fontSize = 20;
  text.maxWidth = 100;
  text.string = '甲乙丙丁5。';
  expect(text.fragments.filter(({ y }) => y > 0).map((piece) => piece.text)).toEqual(['5。']);
});
