export class CSkillCtrl {}
