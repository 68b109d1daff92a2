import { PRIMARY_OUTLET, Router } from '@angular/router';

/** An address of the app, without the token that a link has brought. */
export function withoutToken(router: Router, url: string): string {
  const tree = router.parseUrl(url);
  const { jwt: _jwt, ...queryParams } = tree.queryParams;
  tree.queryParams = queryParams;
  return router.serializeUrl(tree);
}

/** Where to go after a sign-in. Links name it too, so it brings no other user's token and doesn't end the session or begin another. */
export function addressAfterSignIn(router: Router, url: string): string {
  const [page] = router.parseUrl(url).root.children[PRIMARY_OUTLET]?.segments ?? [];
  return ['login', 'logout'].includes(page?.path) ? '/app' : withoutToken(router, url);
}
