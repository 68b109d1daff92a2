import { Pipe, PipeTransform, inject } from '@angular/core';
import { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';

/** The address of a text message to a number. Its scheme is fixed, so nothing in the number can run. */
@Pipe({ name: 'safeSMSUrl' })
export class SafeSMSUrlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(phoneNumber: string): SafeResourceUrl {
    return this.sanitizer.bypassSecurityTrustResourceUrl(`sms://${phoneNumber}`);
  }
}
