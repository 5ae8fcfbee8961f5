export default class sign_in_info {}
