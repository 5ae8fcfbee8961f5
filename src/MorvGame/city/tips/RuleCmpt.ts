/*
 * Builds a help page from the rule rows of one id and sizes its window to the text. `start` runs
 * the caller's `startFunc` before building the page, and `doClose` runs `closeFunc` after the
 * closing has begun.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { ruleConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

export interface RuleParams {
  ruleId: string;
  startFunc?(): void;
  closeFunc?(): void;
  /**
   * Becomes `this` in both callbacks.
   */
  owner?: unknown;
}

const TALL_RULES = ['phatom', 'AbyssRule1', 'TeamRaid1'];
const TALL_HEIGHT = 800;
const MAX_HEIGHT = 650;

/** A feature's help page, from the table "Rule". */
export class RuleCmpt extends UICmpt {
  declare _params: string | RuleParams;
  /** The scrolling window on `list`. */
  view: Node;
  list: Node;
  title: TranslateLabel;
  /** One paragraph. */
  info: Prefab;

  /**
   * Lets callers pass a bare id, which then has no callbacks.
   */
  private get rule(): RuleParams {
    return typeof this._params === 'string' ? { ruleId: this._params } : this._params;
  }

  override start(): void {
    const { startFunc, owner } = this.rule;
    startFunc?.call(owner);
    this.showStatic();
  }

  showStatic(): void {
    const { ruleId } = this.rule;
    // Clearing first lets `showStatic` run again without doubling paragraphs.
    this.list.destroyAllChildren();
    for (const { type, text = '' } of ruleConfigs.GetAllRule(ruleId)) {
      if (type === 'h') this.title.string = text;
      else if (type === 'p') this.addParagraph(text);
    }
    // Has to follow the loop, as it reads the list's height. A list of 400 gives 400, one of 900
    // is cut to 650 and scrolls.
    this.view.height = TALL_RULES.includes(ruleId) ? TALL_HEIGHT : Math.min(MAX_HEIGHT, this.list.height);
  }

  override doClose(): void {
    // Keeps `closeFunc` from running again when a closing page is closed once more.
    if (this.isClosing) return;
    const { closeFunc, owner } = this.rule;
    super.doClose();
    closeFunc?.call(owner);
  }

  private addParagraph(text: string): void {
    const paragraph = this.info.create();
    this.list.addChild(paragraph);
    paragraph.getComponentInChildren(Label)!.string = text;
  }
}
