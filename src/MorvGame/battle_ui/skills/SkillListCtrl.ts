export class SkillListCtrl {}
