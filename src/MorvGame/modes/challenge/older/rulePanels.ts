// No layout carries these: the modes' rules are shown by the shared rule panel.
import { Component } from '#engine/Component';
import type { Label } from '#engine/widgets/Label';
import type { CodeTextKey } from '#main/lang/TextKey';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { textByKey } from '#main/lang/textByKey';

const MOST_PARAGRAPHS = 16;

class RulePanel extends Component {
  title: Label;
  content: Label;

  protected show(title: CodeTextKey, ruleId: string): void {
    const paragraph = (_: unknown, i: number) =>
      TranslateConfigs.GetTranslateString(`Rule:text:${ruleId}_${i + 1}`);
    this.title.string = textByKey(title);
    this.content.string = Array.from({ length: MOST_PARAGRAPHS }, paragraph).filter(Boolean).join('\n');
  }
}

export class AbyssChallengeRule extends RulePanel {
  override onLoad(): void {
    this.show('challenge_abyss_rule_title', 'AbyssRule1');
  }
}

export class BossChallengeRule extends RulePanel {
  /** 1 for the phantom's rules, anything else for the team raid's. */
  type = 1;

  override onLoad(): void {
    if (this.type === 1) this.show('phantom_rule_title', 'phatom');
    else this.show('teamraid_rule_title', 'TeamRaid1');
  }
}
