export enum TabType {
  HAVE = 'have',
  HAVE_NOT = 'have_not',
}
