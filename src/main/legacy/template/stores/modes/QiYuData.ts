export default class QiYuData {}
