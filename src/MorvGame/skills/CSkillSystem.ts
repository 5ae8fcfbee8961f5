export class CSkillSystem {}
