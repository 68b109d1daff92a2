import { Directive } from '@angular/core';

/** Images load when they are about to be seen. */
@Directive({ selector: 'img', host: { loading: 'lazy' } })
export class LazyImageDirective {}
