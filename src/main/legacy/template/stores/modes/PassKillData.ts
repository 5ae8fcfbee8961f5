export default class PassKillData {}
