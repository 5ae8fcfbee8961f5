export default class PetData {}
