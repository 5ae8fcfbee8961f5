export default class PackRoleExtendData {}
