export default class SaveRoadData {}
