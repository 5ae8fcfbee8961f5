export default class DataMgr {}
