import type { PlayerGuide } from '#game/guide/PlayerGuide';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';
import type { GuideExcelData } from '#main/tables/guide/GuideExcelData';

const TASK_GUIDE = 1;

const doneKey = (guideId: string) => `Guide_${SPlayer.Inst.id}_${guideId}`;

export function isGuideDone(guideId: string): boolean {
  return Core.storage.get(doneKey(guideId)) === '1';
}

/** A guide and its progress in this session. */
export class GuideData {
  readonly id: string;
  /** The anchors that have registered, by ascending step. */
  steps: PlayerGuide[] = [];
  /** The step that started last. It stays set after the guide stops. */
  currStep: PlayerGuide | undefined;

  constructor(readonly excelData: GuideExcelData) {
    this.id = String(excelData.id);
  }

  /** A task guide runs again whenever a task's "go" asks for it. */
  get isTask(): boolean {
    return this.excelData.type === TASK_GUIDE;
  }

  /** The anchor takes over from an earlier one of its step, whose screen may be gone or reused. */
  addStep(anchor: PlayerGuide): void {
    const known = this.steps.find((step) => step.recordStepId === anchor.recordStepId);
    if (known) anchor.isFinish = known.isFinish;
    this.steps = [...this.steps.filter((step) => step !== known), anchor];
    this.steps.sort((a, b) => a.recordStepId - b.recordStepId);
  }

  storeDone(): void {
    Core.storage.set(doneKey(this.id), '1');
  }
}
