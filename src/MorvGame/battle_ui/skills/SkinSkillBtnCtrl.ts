export class SkinSkillBtnCtrl {}
