export default class BaseData {}
