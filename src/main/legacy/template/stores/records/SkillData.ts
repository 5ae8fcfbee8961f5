import { nothing, withAnswers } from '#main/legacy/template/stores/methods';

/** A skill of the older template, which stays empty. */
export class SkillData extends withAnswers(class {}, [nothing, 'updateSkillIndex updateSkillLevel']) {
  constructor(..._skill: unknown[]) {
    super();
  }
}
