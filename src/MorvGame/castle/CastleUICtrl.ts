/*
 * Keeps the castle page's view for callers outside it, and handles the message about a researched
 * skill by storing the new level and announcing it. The page registers itself through `setView`,
 * so until then there is no node.
 */
import type { Node } from '#engine/Node';
import type { CastleUI } from '#game/castle/CastleUI';
import { EEventName } from '#main/core/events/EEventName';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { features } from '#main/core/features';
import { Singleton } from '#main/core/Singleton';
import { Protocol } from '#main/legacy/protocol/Protocol';
import type { protocol_id } from '#main/legacy/protocol/protocol_id';
import { EUIName } from '#main/ui/UIConst';

const SKILL_RESEARCHED: protocol_id.MSG_LOGIC_USER_SKILL_RESEARCH = 11016;

/** The main screen's handle on the castle page. */
export class CastleUICtrl extends Singleton<CastleUICtrl>() {
  readonly uiName = EUIName.Castle;
  private view: CastleUI | undefined;

  /**
   * The handler is in place only once the singleton has been created.
   */
  constructor() {
    super();
    Protocol[SKILL_RESEARCHED] = onSkillResearched;
  }

  get node(): Node | undefined {
    return this.view?.node;
  }

  setView(view: CastleUI): void {
    this.view = view;
    view.setCtrl(this);
  }

  /**
   * Does nothing if the page hasn't been loaded yet.
   */
  hide(): void {
    if (this.node) this.node.active = false;
  }

  // Nothing calls the members below

  hasView(): boolean {
    return !!this.view?.isValid;
  }
}

/**
 * A body of `['7', '3']` becomes the numbers 7 and 3, so entry 7 of the levels is set to 3.
 * Anything but an array is ignored.
 */
function onSkillResearched(body: unknown): void {
  console.log('技能秘研 ===', body);
  if (!Array.isArray(body)) return;
  const [skillId, level] = body.map(Number);
  const levels = features.templateHub.base?.getSkillDataVec();
  // Without the level table nothing is stored, but the event still goes out.
  if (levels) levels[skillId] = level;
  EventDispatcher.emit(EEventName.event_skill_level_up, skillId);
}
