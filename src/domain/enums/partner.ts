export enum PartnerType {
  LINKED = 'LINKED',
  KNOWN = 'KNOWN',
  VIRTUAL = 'VIRTUAL',
}
