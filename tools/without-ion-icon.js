// Takes the place of Ionic's icon element in builds (angular.json). Our icons are a font, and the element
// would stay in the first load even unused: 21 kB.
export function defineCustomElement() {
  throw new Error('This app has no <ion-icon>: use the icon font.');
}
