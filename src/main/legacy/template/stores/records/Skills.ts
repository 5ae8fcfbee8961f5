import { nothing, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  readonly _mapSkills: undefined;
  readonly _listSkills: undefined;
}

/** The older template's skills, which stay empty. */
export class Skills extends withAnswers(
  Fields,
  [nothing, 'init'],
  [() => ({}), 'getAllSkillMap'],
  [(): unknown[] => [], 'getAllSkillList'],
) {}
