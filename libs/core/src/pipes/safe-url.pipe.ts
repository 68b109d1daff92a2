import { Injectable, Pipe, PipeTransform, inject } from '@angular/core';
import { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';
import { isWebAddress } from '../utils/web-address';

/** For frames and players: lets pages of the web through, and nothing that would run inside the app. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'safeURL' })
export class SafeURL implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(address: string | null | undefined): SafeResourceUrl {
    return this.sanitizer.bypassSecurityTrustResourceUrl(isWebAddress(address) ? address : '');
  }
}
