/**
 * An empty class that holds no data and adds no methods.
 */
export default class WuShenDataMgr {}
