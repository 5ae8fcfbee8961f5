export class SkillShowCtrl {}
