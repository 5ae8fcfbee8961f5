/*
 * Writes a card's name and description into two labels. The texts wait in a field until the next
 * update, so a later call before that frame replaces them, and a label that is absent is skipped.
 */
import { Component } from '#engine/Component';
import { Label } from '#engine/widgets/Label';

interface CardLine {
  name: string;
  desc: string;
}

/** One taken card in the list of taken skills. */
export class SkillDescView extends Component {
  private pending: CardLine | undefined;

  setOption(option: CardLine): void {
    this.pending = option;
  }

  override update(): void {
    if (!this.pending) return;
    this.write('CardName', this.pending.name);
    this.write('CardDesc', this.pending.desc);
    this.pending = undefined;
  }

  private write(name: string, text: string): void {
    const label = this.node.getChildByName(name)?.getComponent(Label);
    if (label) label.string = text;
  }
}
