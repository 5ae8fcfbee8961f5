export class CSkillModel {}
