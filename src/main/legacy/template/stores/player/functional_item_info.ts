export default class functional_item_info {}
