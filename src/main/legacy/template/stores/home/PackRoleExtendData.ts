export class PackRoleExtendData {}
